using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>New cut-outs begin turned as the node is, and a little more as the burst goes on.</summary>
public sealed class PsWorldMeshLocalRotation : Component, IFrame
{
    public MinMaxCurve RotateX = new(0, 0), RotateY = new(0, 0), RotateZ = new(0, 0);       // degrees, over the time of the burst
    Paper mSystem = null!;
    EffectDice dice = null!;

    protected override void OnCreate() => (mSystem, dice) = (Node.Get<Paper>()!, App.Single<EffectDice>());
    protected override void OnShow() => OnFrame();

    public void OnFrame()
    {
        if (mSystem is not { Playing: true }) return;
        float t = EPCurve.Repeat(mSystem.Time / mSystem.Duration - 0.0001f, 1);
        var more = new Vector3(RotateX.Evaluate(t, dice.Next()), RotateY.Evaluate(t, dice.Next()), RotateZ.Evaluate(t, dice.Next()));
        mSystem.StartTurn = (Space.Angles(Node.Rotation) + more) * Space.Degree;
    }
}
