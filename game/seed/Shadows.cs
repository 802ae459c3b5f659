/*
 * Each draw refills one shared mesh with a flat quad for each visible person of the Ship on the
 * same node, then submits it in a single call.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>A soft round shadow under everybody, all in one mesh.</summary>
public sealed class Shadows : Component, IDraw
{
    const int Most = 128;
    public Material Material = null!;
    readonly Mesh<FlatVertex> mesh = new() { Vertices = new FlatVertex[Most * 4], Indices = Canvas.Quads(Most) };

    public void OnDraw(Picture picture, View view)
    {
        var ink = new Color(12, 14, 28, 200);
        int count = 0;
        foreach (var person in Node.Get<Ship>()!.People)
        {
            var at = person.Node.Position + new Vector3(0, 0.04f, 0);
            // The limit is tested before count++ moves on, so the span below stays within the 512
            // vertices; people past the 128th visible one get no shadow.
            if (count == Most || !view.Sees(at - new Vector3(0.6f), at + new Vector3(0.6f))) continue;
            var v = mesh.Vertices.AsSpan(count++ * 4, 4);
            v[0] = new(at + new Vector3(-0.6f, 0, -0.5f), new(-1, -1), ink); v[1] = new(at + new Vector3(0.6f, 0, -0.5f), new(1, -1), ink);
            v[2] = new(at + new Vector3(-0.6f, 0, 0.5f), new(-1, 1), ink); v[3] = new(at + new Vector3(0.6f, 0, 0.5f), new(1, 1), ink);
        }
        if (count == 0) return;
        mesh.Changed = count * 4;
        // Two visible people give 8 changed vertices and 12 indices, so quads left over from a
        // fuller frame are not drawn.
        picture.Add(mesh, Material, Matrix4x4.Identity, Vector4.One, 1, count * 6);
    }
}
