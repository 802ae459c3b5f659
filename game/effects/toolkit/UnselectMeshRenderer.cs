/*
 * Adds the near parts of mesh that are in view and made of RoomVertex to the picture, with mat and
 * the node's world transform.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Draws the solid parts of a model once more with another material.</summary>
public sealed partial class UnselectMeshRenderer : Component, IDraw, IPainted
{
    public Model mesh = null!;
    public Material mat = null!;
    public IEnumerable<Material> Materials => [mat];

    public void OnDraw(Picture picture, View view)
    {
        ref readonly var world = ref Node.World;
        // The last argument is the part's highest Z relative to the eye: 5 - 20 + 1 = -14.
        foreach (var part in mesh.Near)
            if (part.Mesh is Mesh<RoomVertex> && view.Sees(part.Mesh.Min + world.Translation, part.Mesh.Max + world.Translation))
                picture.Add(part.Mesh, mat, world, Vector4.One, world.Translation.Z - view.Eye.Z + part.Mesh.Max.Z);
    }
}
