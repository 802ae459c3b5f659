/*
 * Writes a flat quad at the feet of each visible figure into one shared mesh and draws them
 * together. Figures must be added and removed through the instance that Of gives; the quads are
 * built anew for every view.
 */
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>A soft round shadow under every figure, all in one mesh. It comes with the first figure.</summary>
public sealed class Shadows : Component, IDraw
{
    const int most = 128;
    static readonly Color ink = new(12, 14, 28, 200);
    readonly Mesh<FlatVertex> mesh = FlatVertex.Quads(most);
    readonly List<Figure> figures = [];
    Material? material;

    public static Shadows Of(App app) => app.Keep.Get<Shadows>() ?? app.Keep.Add<Shadows>();
    public void Add(Figure figure) => figures.Add(figure);
    public void Remove(Figure figure) => figures.Remove(figure);

    public void OnDraw(Picture picture, View view)
    {
        int count = 0;
        foreach (var figure in figures)
        {
            var at = figure.Node.Position + new Vector3(0, 0.04f, 0);
            // Half the width: at scale 1 the shadow is 1.2 wide and, with the factor below, about
            // 1 deep.
            float wide = 0.6f * figure.Node.LocalScale.X;
            // Skipped figures must not raise count: the quads have to lie without gaps at the
            // start of the mesh, and at most 128 fit.
            if (!figure.Shadow || !figure.Running || count == most || !view.Sees(at - new Vector3(wide), at + new Vector3(wide))) continue;
            var v = mesh.Vertices.AsSpan(count++ * 4, 4);
            float deep = wide * 0.83f;
            v[0] = new(at + new Vector3(-wide, 0, -deep), new(-1, -1), ink); v[1] = new(at + new Vector3(wide, 0, -deep), new(1, -1), ink);
            v[2] = new(at + new Vector3(-wide, 0, deep), new(-1, 1), ink); v[3] = new(at + new Vector3(wide, 0, deep), new(1, 1), ink);
        }
        material ??= App.Assets.Get<Material>("smoke");
        if (count == 0 || material == null) return;
        mesh.Changed = count * 4;
        // The vertices already hold world positions, hence the identity matrix.
        picture.Add(mesh, material, Matrix4x4.Identity, Vector4.One, 1, count * 6);
    }
}
