using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Pictures;

/// <summary>Takes figures apart: what hangs on a bone is a thing of its own, such as a hat, a face or a wrench.</summary>
static class Cut
{
    static readonly Vector4[] still = [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ];

    /// <summary>Figures whose hands are empty.</summary>
    public static Model Without(Model model, params string[] bones)
    {
        var gone = Array.ConvertAll(bones, model.Joint);
        var mesh = (Mesh<FigureVertex>)model.Near[0].Mesh;
        return new Model
        {
            Near = [new Part { Name = "body", Material = model.Near[0].Material, Mesh = Keep(mesh, mesh.Vertices, i => !gone.Contains(mesh.Vertices[i].Bones.A)) }],
            Joints = model.Joints,
            Style = model.Style,
            Clips = model.Clips,
            Leg = model.Leg
        };
    }

    /// <summary>The part on some bones as it was carved: rolled round its own length, seen from the side, then turned in the picture.</summary>
    public static (Node Thing, float Size) Out(Model model, string bones, float turn, float roll, float yaw)
    {
        var wanted = Array.ConvertAll(bones.Split('+'), model.Joint);
        var mesh = (Mesh<FigureVertex>)model.Near[0].Mesh;
        float chin = -9;                                   // a long plait would push the face aside: it is cut there
        if (bones.StartsWith("Head")) chin = mesh.Vertices.Where(v => v.Bones.A == model.Joint("Head")).Min(v => v.At.Y);
        bool Mine(ushort i) => wanted.Contains(mesh.Vertices[i].Bones.A) && mesh.Vertices[i].At.Y >= chin;
        var used = mesh.Indices.Where(Mine).Select(i => mesh.Vertices[i].At).ToList();
        if (used.Count == 0) throw new InvalidDataException($"{model.Name} has nothing at {bones}");
        Vector3 low = used.Aggregate(Vector3.Min), high = used.Aggregate(Vector3.Max);

        // The models are carved with their front toward the viewer and x to the right.
        var way = Matrix4x4.CreateScale(-1, 1, 1) * Matrix4x4.CreateRotationZ(roll * Space.Degree) * Matrix4x4.CreateRotationY(yaw * Space.Degree)
            * Matrix4x4.CreateRotationZ(turn * Space.Degree) * Matrix4x4.CreateScale(1, 1, -1);
        var turned = Array.ConvertAll(mesh.Vertices, v => v with { At = Vector3.Transform(v.At - (low + high) / 2, way), Normal = Vector3.TransformNormal(v.Normal, way), Bones = default, Weights = new(255, 0, 0, 0) });
        var node = new Node(bones);
        node.Add<Piece>(piece => (piece.Mesh, piece.Material) = (Keep(mesh, turned, i => Mine((ushort)i)), model.Near[0].Material));
        return (node, (high - low).Length());
    }

    static Mesh<FigureVertex> Keep(Mesh<FigureVertex> mesh, FigureVertex[] vertices, Func<int, bool> wanted)
    {
        var kept = mesh.Indices.Chunk(3).Where(corner => corner.All(i => wanted(i))).SelectMany(corner => corner).ToArray();
        return new() { Vertices = vertices, Indices = kept, Min = mesh.Min, Max = mesh.Max };
    }

    sealed class Piece : Component, IDraw
    {
        public Mesh Mesh = null!;
        public Material Material = null!;
        public void OnDraw(Picture picture, View view) => picture.Add(Mesh, Material, Matrix4x4.Identity, Vector4.One * 1.12f, bones: still);
    }
}
