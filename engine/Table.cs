/*
 * Lays out rows through Flow, which serves two callers: Measure runs it without a canvas to learn
 * the size, Inside with one to show the children, so both follow the same arithmetic. A Width
 * other than 0 leaves measuring to Box.
 */
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>Places its active children one after another by their own sizes, in rows as tall as their tallest.</summary>
public sealed class Table : Box
{
    public float Gap;
    /// <summary>
    /// Counts active children only; must be at least 1, or Flow never gets past a row.
    /// </summary>
    public int Columns = 1000;

    protected internal override Vector2 Measure(in Area parent) => Width != 0 ? base.Measure(parent) : Flow(null, parent);
    protected override void Inside(Canvas canvas) => Flow(canvas, Area);

    Vector2 Flow(Canvas? canvas, in Area area)
    {
        var children = Node.Children;
        float y = 0, wide = 0;
        for (int i = 0, next; i < children.Length; i = next)
        {
            float x = 0, tall = 0;
            int n = 0;
            // The row's height must be known before anything is shown, since each child is centred
            // in it.
            for (next = i; next < children.Length && n < Columns; next++)
                if (children[next].Active) { tall = MathF.Max(tall, Size(children[next], area).Y); n++; }
            for (; i < next; i++)
            {
                if (!children[i].Active) continue;
                var size = Size(children[i], area);
                if (canvas != null) Show(children[i], canvas, area, new Area(area.X + x, area.Y + y + (tall - size.Y) / 2, size.X, size.Y));
                wide = MathF.Max(wide, x + size.X);
                x += size.X + Gap;
            }
            if (n > 0) y += tall + Gap;
        }
        // Takes back the gap after the last row; without active children the height stays 0.
        return new(wide, MathF.Max(0, y - Gap));
    }
    static Vector2 Size(Node node, in Area area) => node.Get<Box>()?.Measure(area) ?? new(area.Width, area.Height);
}
