/*
 * Lays out active children in rows, and one walk in Flow serves three callers. Measure wants the
 * size taken, Slot the place of one child, and Inside draws; sharing the walk keeps the three in
 * agreement.
 */
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>Places its active children one after another by their own sizes, in rows as tall as their tallest.</summary>
public sealed class Table : Box
{
    public float Gap;
    public int Columns = 1000;

    protected internal override Vector2 Measure(in Area parent) => Width != 0 ? base.Measure(parent) : Flow(null, null, parent).Size;
    protected override Area Slot(Node child, out bool exact) { exact = true; return Flow(null, child, Area); }
    protected override void Inside(Canvas canvas, in Area area) => Flow(canvas, null, area);

    /// <returns>the place of the wanted child; without one, all that is taken</returns>
    Area Flow(Canvas? canvas, Node? wanted, in Area area)
    {
        var children = Node.Children;
        float y = 0, wide = 0;
        for (int i = 0, next; i < children.Length; i = next)
        {
            float x = 0, tall = 0;
            int count = 0;
            // First pass over a row: it finds the tallest child, which the second pass needs for
            // centring. Inactive children are passed over without using up a column.
            for (next = i; next < children.Length && count < Columns; next++)
                if (children[next].Active) { tall = MathF.Max(tall, Size(children[next], area).Y); count++; }
            for (int k = i; k < next; k++)
            {
                if (!children[k].Active) continue;
                var size = Size(children[k], area);
                // With a Gap of 5, children of 30 by 10 and 20 by 20 land at 0,5 and 35,0; the
                // whole takes 55 by 20.
                var at = new Area(area.X + x, area.Y + y + (tall - size.Y) / 2, size.X, size.Y);
                if (children[k] == wanted) return at;
                if (canvas != null) Show(children[k], canvas, at, exact: true);
                wide = MathF.Max(wide, x + size.X);
                x += size.X + Gap;
            }
            if (count > 0) y += tall + Gap;
        }
        // The last row added a Gap that nothing follows.
        return area with { Width = wide, Height = MathF.Max(0, y - Gap) };
    }
    static Vector2 Size(Node node, in Area area) => node.Get<Box>()?.Measure(area) ?? new(area.Width, area.Height);
}
