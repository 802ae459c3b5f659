using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays the effects below its node after a while, and stops them, or lets them fly first.</summary>
public sealed class DelayActiveHelper : Component
{
    public float Delay, Duretion = 2;
    public bool UseFlight;
    public Vector3 MotionDir = Vector3.UnitZ;
    public float MoveDistance = 30;
    readonly List<FxPMain> mAllHasFxs = [];

    public void PlayDelayed()
    {
        StopRoutines();
        mAllHasFxs.Clear();
        _InitFx(Node);
        Later(Delay, _PlayFx);
    }

    void _InitFx(Node node)
    {
        if (node.Get<FxPMain>() is { } fx)
        {
            mAllHasFxs.Add(fx);
            fx.GetComps();
            fx.FinishStrong();
        }
        foreach (var child in node.Children) _InitFx(child);
    }

    void _PlayFx()
    {
        foreach (var fx in mAllHasFxs) fx.Play();
        if (UseFlight) Run(_MoveFlight()); else Later(Duretion, _StopFx);
    }
    void _StopFx() { foreach (var fx in mAllHasFxs) fx.Stop(); }

    IEnumerator<Wait> _MoveFlight()
    {
        var (start, way) = (Node.Position, Vector3.TransformNormal(MotionDir, Node.World) * MoveDistance);
        var facing = Space.Look(way, Vector3.UnitY);
        for (float timer = 0; timer < 1;)
        {
            timer += App.Clock.Step / Duretion;
            foreach (var fx in mAllHasFxs) (fx.Node.Position, fx.Node.Rotation) = (start + way * timer, facing);
            yield return Wait.EndOfFrame;
        }
        _StopFx();
    }
}
