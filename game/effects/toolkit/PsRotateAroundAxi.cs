using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum FxSpace { World, Self }

/// <summary>Takes over the flight of the cut-outs on the same node: pushes them, draws them to a middle, swirls them round an axis.</summary>
public sealed class PsRotateAroundAxi : Component, ILate
{
    public bool UseEXForce, UseRotate, UseMergent;
    public FxSpace ForceSpace = FxSpace.Self, AxisSpace = FxSpace.Self, MergentSpace = FxSpace.Self;
    public MinMaxCurve ExForceX = new(1, 1), ExForceY = new(1, 1), ExForceZ = new(1, 1);   // units a second
    public Vector3 Axis = Vector3.UnitY, AxisOffect, MergentCenterOffect;
    public MinMaxCurve RotateSpeed = new(360, 360);                                        // half the degrees a second
    public MinMaxCurve Mergentspeed = new(1, 1);                                           // away from the middle; below zero towards it
    Paper MainSystem = null!;
    PaperStage stage = null!;

    protected override void OnStart() => (MainSystem, stage) = (Node.Get<Paper>()!, PaperStage.Of(App));

    public void OnLate()
    {
        if (MainSystem == null || !UseEXForce && !UseRotate && !UseMergent) return;
        foreach (ref var scrap in stage.Scraps)
        {
            if (scrap.Kind != MainSystem) continue;
            var from = scrap.At;
            scrap.At = _Motion(scrap);
            (scrap.Speed, scrap.Spin) = (Space.Direction(scrap.At - from) * 0.01f, default);         // tells only where it heads
        }
    }

    /// <summary>Where a point lies along an axis through the origin, counted from the axis' own end.</summary>
    public static float GetT(Vector3 axis, Vector3 point) => Vector3.Dot(axis, point - axis) / Vector3.Dot(axis, axis);
    public static Vector3 GetVVector(Vector3 axis, Vector3 point) => axis * (GetT(axis, point) + 1);

    Vector3 _Motion(in Scrap scrap)
    {
        uint seed = scrap.Seed;                            // so every draw is the same in each frame of one piece
        float Chance() { seed ^= seed << 13; seed ^= seed >> 17; seed ^= seed << 5; return seed / (float)uint.MaxValue; }
        float step = App.Clock.Step * MainSystem.Pace, life = 1 - scrap.Age / scrap.Life;
        bool local = MainSystem.Stay;
        var turn = Node.Rotation;
        var at = scrap.At;
        if (UseEXForce)
        {
            var force = new Vector3(ExForceX.Evaluate(life, Chance()), ExForceY.Evaluate(life, Chance()), ExForceZ.Evaluate(life, Chance()));
            at += Way(force, ForceSpace) * step;
        }
        if (UseMergent) at += Space.Direction(at - Middle(MergentCenterOffect, MergentSpace)) * (Mergentspeed.Evaluate(life, Chance()) * step);
        if (UseRotate)
        {
            var middle = Middle(AxisOffect, AxisSpace);
            float angle = 2 * RotateSpeed.Evaluate(life, Chance()) * Space.Degree * step;
            at = middle + Vector3.Transform(at - middle, Quaternion.CreateFromAxisAngle(Space.Direction(Way(Axis, AxisSpace)), angle));
        }
        return at;

        // Pieces that stay with their node fly in its place but not in its turn: paper always stands parallel to the picture.
        Vector3 Way(Vector3 way, FxSpace space) => space == FxSpace.Self ? Vector3.Transform(way, turn) : way;
        Vector3 Middle(Vector3 offset, FxSpace space) => Way(offset, space) + (local ? default : Node.Position);
    }
}
