using System.Numerics;

namespace Orvelund.Engine;

/// <summary>
/// One mesh of a model. Its name says what it does: "glow" is light, "shade" a soft shadow, "doorL" and "doorR" slide,
/// "left" and "right" are walls; a <see cref="Engine.Motion"/> may follow.
/// </summary>
public sealed class Part
{
    public required string Name;
    public required Mesh Mesh;
    public required Material Material;
    public Motion Motion;
    public Vector4 Tint = Vector4.One;

    internal Part With(Vector4 air, Vector4 tint)
    {
        var material = Material;
        if (material.Values.ContainsKey("Air")) (material = material.Copy(null)).Values["Air"] = air;
        return new Part { Name = Name, Mesh = Mesh, Material = material, Motion = Motion, Tint = tint };
    }
}
public readonly record struct Joint(string Name, int Parent, Vector3 At, Vector3 Bind);            // parents come first; Bind from the feet

/// <summary>What a .glb file gives, with its far copy and its .json beside it.</summary>
public sealed class Model : Asset
{
    public Part[] Near = [], Far = [];
    public Joint[] Joints = [];                            // of a figure
    public string Style = "";                              // which clips it prefers
    public Clips? Clips;
    public float Leg = 1;
    public Post[] Posts = [];                              // working places of a room
    public Vector4[] Light = [];                           // on the walkway of a room, one value per unit of x: lamps rgb, sky
    public Vector4? Air, Figures;                          // of a place outside the ship: light from the sky, tint of the figures in it

    public readonly record struct Post(Vector3 Door, Vector3 At, bool Right);
    public int Joint(string name)                          // -1 without one
    {
        for (int i = 0; i < Joints.Length; i++) if (Joints[i].Name == name) return i;
        return -1;
    }
    public IEnumerable<Material> Materials => Near.Concat(Far).Select(part => part.Material).Distinct();
    public Part? Part(string name) => Array.Find(Near, p => p.Name == name);

    /// <summary>The same place under another light: the hour tints the sky and the painted boards, lamps stay bright.</summary>
    public Model At(Color hour) => new()
    {
        Name = Name,
        Air = Air * hour,
        Figures = Figures,
        Near = Array.ConvertAll(Near, p => p.With(Air!.Value * hour, char.IsDigit(p.Name[0]) ? hour : Vector4.One))
    };
}
