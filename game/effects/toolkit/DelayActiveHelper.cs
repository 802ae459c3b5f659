/*
 * Starts the effects at and below a node after Delay, and stops them about Duretion seconds later.
 * PlayDelayed gathers them and ends those still playing, then starts _Play, which waits, plays,
 * waits again or steps through _MoveFlight, and stops. The routine works on the shared list, so a
 * new call stops the last routine before it refills the list.
 */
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
    Routine? mNext;                                        // without an owner: an effect on this very node is switched off until it plays

    public void PlayDelayed()
    {
        mNext?.Stop();
        mAllHasFxs.Clear();
        _InitFx(Node);
        mNext = App.Routines.Start(_Play());
    }
    protected override void OnDestroy() => mNext?.Stop();

    IEnumerator<Wait> _Play()
    {
        yield return Wait.Seconds(Delay);
        foreach (var fx in mAllHasFxs) fx.Play();
        if (!UseFlight) yield return Wait.Seconds(Duretion);
        for (var flight = UseFlight ? _MoveFlight() : null; flight?.MoveNext() == true;) yield return flight.Current;
        foreach (var fx in mAllHasFxs) fx.Stop();
    }

    void _InitFx(Node node)
    {
        if (node.Get<FxPMain>() is { } fx)
        {
            mAllHasFxs.Add(fx);
            fx.GetComps();
            // One that still plays is ended and hidden, so that it begins afresh after the delay.
            fx.FinishStrong();
        }
        foreach (var child in node.Children) _InitFx(child);
    }

    IEnumerator<Wait> _MoveFlight()
    {
        // Read only when the flight begins, after the delay: turning the node later no longer
        // bends the way.
        var (start, way) = (Node.Position, Vector3.TransformNormal(MotionDir, Node.World) * MoveDistance);
        var facing = Space.Look(way, Vector3.UnitY);
        for (float timer = 0; timer < 1;)
        {
            // With Duretion 2 and a step of 0.5 the timer grows by 0.25, a quarter of the way.
            timer += App.Clock.Step / Duretion;
            foreach (var fx in mAllHasFxs) (fx.Node.Position, fx.Node.Rotation) = (start + way * timer, facing);
            yield return Wait.EndOfFrame;
        }
    }
}
