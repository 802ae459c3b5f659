/*
 * Collects coloured lines until the next draw, which turns each into a thin quad facing the eye
 * and then drops those whose time is up. Boxes and spheres are broken into single lines that pass
 * through Add. One instance, made on first use by Of, holds the list and a mesh of fixed size,
 * which is refilled on each draw.
 */
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>Something that can show how it works in lines, to those who build the game.</summary>
public interface IGuides { void DrawGuides(Lines lines); }

/// <summary>Lines in the scene, before everything else, of the same width near and far. Only developers see them.</summary>
public sealed class Lines : Component, IDraw
{
    const int most = 16000;                                // a late ship needs a third of them
    readonly Mesh<FlatVertex> mesh = FlatVertex.Quads(most);
    readonly List<(Vector3 From, Vector3 To, Color Color, double Until)> lines = [];
    Material? material;

    public static Lines Of(App app) => app.Keep.Get<Lines>() ?? app.Keep.Add<Lines>();
    public int Count => lines.Count;

    /// <param name="seconds">0 for one picture</param>
    public void Add(Vector3 from, Vector3 to, Color color, float seconds = 0)
    {
        // Lines beyond the size of the mesh are dropped silently. With 0 seconds Until is already
        // reached at the next draw, which shows the line once and removes it.
        if (lines.Count < most) lines.Add((from, to, color, App.Clock.RealNow + seconds));
    }

    public void AddBox(Vector3 middle, Vector3 size, Color color)
    {
        for (int axis = 0; axis < 3; axis++)
            for (int edge = 0; edge < 4; edge++)
            {
                // Twelve edges: four along each axis, starting at its low side, while the two bits
                // of edge pick the sides on the other two. Axis 1 with edge 2 starts at (-1, -1,
                // 1) and runs up y.
                var corner = size / 2 * new Vector3(
                    axis == 0 || edge % 2 == 0 ? -1 : 1,
                    axis == 1 || edge / 2 == 0 ? -1 : 1,
                    axis == 2 || (axis == 0 ? edge % 2 : edge / 2) == 0 ? -1 : 1);
                Add(middle + corner, middle + corner + size * new Vector3(axis == 0 ? 1 : 0, axis == 1 ? 1 : 0, axis == 2 ? 1 : 0), color);
            }
    }

    /// <summary>Three circles.</summary>
    public void AddSphere(Vector3 middle, float radius, Color color)
    {
        const int parts = 32;
        foreach (var (a, b) in new[] { (Vector3.UnitX, Vector3.UnitY), (Vector3.UnitY, Vector3.UnitZ), (Vector3.UnitZ, Vector3.UnitX) })
            for (int i = 0; i < parts; i++) Add(Around(a, b, i), Around(a, b, i + 1), color);

        Vector3 Around(Vector3 a, Vector3 b, int i)
        {
            // The last i + 1 is 32, a whole turn, which closes the circle.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            return middle + (a * cos + b * sin) * radius;
        }
    }

    public void OnDraw(Picture picture, View view)
    {
        material ??= App.Assets.Get<Material>("line");
        // Without the material the lines stay in the list, and the next draw looks for it again.
        if (lines.Count == 0 || material == null) return;
        for (int i = 0; i < lines.Count; i++)
        {
            var (from, to, color, _) = lines[i];
            // Half the width, across both the line and the sight. It grows with the distance of
            // the From end: 0.012 at 10 units. A line pointing straight at the eye gets no width.
            var side = Space.Direction(Vector3.Cross(to - from, view.Eye - from)) * (Vector3.Distance(from, view.Eye) * 0.0012f);
            var v = mesh.Vertices.AsSpan(i * 4, 4);
            v[0] = new(from - side, default, color); v[1] = new(from + side, default, color);
            v[2] = new(to - side, default, color); v[3] = new(to + side, default, color);
        }
        mesh.Changed = lines.Count * 4;
        picture.Add(mesh, material, Matrix4x4.Identity, Vector4.One, 0, lines.Count * 6);
        // Only after the quads are written, or lines of one picture would vanish unseen.
        lines.RemoveAll(line => line.Until <= App.Clock.RealNow);
    }
}
