using System.Numerics;

namespace Orvelund.Engine;

/// <summary>One cut-out in the air.</summary>
public struct Scrap
{
    public Paper Kind;
    public Vector3 At, Speed;                              // in the world, or from its node when its kind stays there
    public Vector3 Turn, Spin;                             // radians, and radians a second: x and y tip it, z turns it in the picture
    public float Age, Life, Size, Side, Phase;             // Side -1 is mirrored; Phase is chance between 0 and 1
    public uint Seed;
    internal bool Free;                                    // its effect is gone

    public readonly Vector3 Place => Free || !Kind.Stay ? At : Kind.Node.Position + At;
}
