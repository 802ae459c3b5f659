/*
 * Runs the life of one effect: Play starts the gathered papers, tools and figures, Stop halts
 * them, and _Finish hides the node and tells whoever waits. GetComps fills the three lists that
 * Play, Stop and the playback speed walk, so it must run again after parts are added. Showing the
 * node starts a finished effect; hiding or destroying it leads to _Finish. Methods named in the
 * template are found by reflection and called through App.Routines.
 */
using System.Reflection;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum FxState { FS_None, FS_Playing, FS_Stoped, FS_Finshed }

/// <summary>
/// Root of every effect: plays, stops and finishes all that its template holds.
/// An effect that appears plays by itself; one that disappears has finished.
/// </summary>
public sealed class FxPMain : Component
{
    public bool BeLoop, ForceHideAnimator = true, UseOnEndAction;
    public float Duration = 2;                             // seconds that its maker had in mind; it ends when it is stopped
    public float FinishDelay = 1;                          // seconds from the stop of a looping effect to its end
    public string OnEndActionName = "", OnPlayFuncname = "", OnStopFuncname = "";
    public FxState State = FxState.FS_Finshed;
    public Action? FxFinishEvt, FxStartToSoundEvt, FxFinishToSoundEvt;
    public Component? OnPlayMsg, OnStopMsg;                // whose method is called; found by the name of the method
    public readonly List<Paper> particlesystems = [];
    public readonly List<FxPToolMain> fxptoolsystems = [];
    public readonly List<Figure> animators = [];
    float mPlaybackspeed = 1;

    public float PropPlaybackSpeed
    {
        get => mPlaybackspeed;
        // Papers and tools get at most 20, while _DelayFinish uses the raw value. Parts gathered
        // later keep their own speed until this is set again.
        set
        {
            mPlaybackspeed = value;
            foreach (var paper in particlesystems) paper.Pace = Math.Clamp(value, 0, 20);
            foreach (var tool in fxptoolsystems) tool.PlaybackSpeed = Math.Clamp(value, 0, 20);
        }
    }

    protected override void OnCreate()
    {
        GetComps();
        OnPlayMsg ??= _Who(Node, OnPlayFuncname);
        OnStopMsg ??= _Who(Node, OnStopFuncname);
    }
    protected override void OnShow() { if (State == FxState.FS_Finshed) Play(); }
    protected override void OnHide() => _Finish();
    protected override void OnDestroy() => _Finish();      // also one that nobody has seen: somebody may wait for its end

    /// <summary>Gathers what the template holds.</summary>
    public void GetComps()
    {
        particlesystems.Clear();
        fxptoolsystems.Clear();
        animators.Clear();
        _Gather(Node);
    }
    /// <summary>
    /// Goes on through a nested FxPMain, so the parts of that one are driven by both roots.
    /// </summary>
    void _Gather(Node node)
    {
        if (node.Get<Paper>() is { } paper) particlesystems.Add(paper);
        if (node.Get<FxPToolMain>() is { } tool) fxptoolsystems.Add(tool);
        if (node.Get<Figure>() is { } figure) animators.Add(figure);
        foreach (var child in node.Children) _Gather(child);
    }

    public void Play()
    {
        // Set before the node is switched on, so that OnShow finds the effect playing and doesn't
        // start it a second time.
        State = FxState.FS_Playing;
        // Drops a _DelayFinish left from an earlier Stop, which would otherwise end the new play.
        StopRoutines();
        Node.Active = true;
        foreach (var paper in particlesystems) paper.Play();
        foreach (var tool in fxptoolsystems) tool.Play();
        foreach (var figure in animators) { figure.Node.Active = true; figure.Play(figure.Begin, restart: true); }
        FxStartToSoundEvt?.Invoke();
        _Call(OnPlayMsg, OnPlayFuncname);
    }

    public void Stop()
    {
        State = FxState.FS_Stoped;
        foreach (var paper in particlesystems) paper.Stop();
        foreach (var tool in fxptoolsystems) tool.Stop();
        foreach (var figure in animators)
            if (ForceHideAnimator) figure.Node.Active = false;
            else if (UseOnEndAction) figure.Play(OnEndActionName);
        // Only a looping effect on an active node lingers; any other ends within this call.
        if (BeLoop && Node.Active) Run(_DelayFinish()); else _Finish();
    }

    public void FinishStrong() { if (State != FxState.FS_Finshed) _Finish(); }

    IEnumerator<Wait> _DelayFinish()
    {
        // At speed 2 a FinishDelay of 1 lasts half a second; at speed 0 it does not run down.
        for (float timer = 0; timer < FinishDelay; timer += App.Clock.Step * mPlaybackspeed) yield return Wait.EndOfFrame;
        _Finish();
    }

    void _Finish()
    {
        StopRoutines();
        State = FxState.FS_Finshed;
        Node.Active = false;
        // Emptied before it is invoked, so a handler serves one end only, and one added from
        // inside a handler is kept for the next end.
        var finish = FxFinishEvt;
        FxFinishEvt = null;
        finish?.Invoke();
        FxFinishToSoundEvt?.Invoke();
        if (OnStopMsg.Alive() && OnStopFuncname != "") OnStopMsg.Enabled = true;
        _Call(OnStopMsg, OnStopFuncname);
    }

    // ---- methods by their name
    static MethodInfo? _Method(Component on, string name) => on.GetType().GetMethod(name, Type.EmptyTypes);
    /// <summary>
    /// Looks for a public method without parameters. The node's own components come before its
    /// children, and the first match wins.
    /// </summary>
    static Component? _Who(Node node, string method)
    {
        if (method == "") return null;
        foreach (var component in node.Components) if (_Method(component, method) != null) return component;
        foreach (var child in node.Children) if (_Who(child, method) is { } found) return found;
        return null;
    }
    /// <summary>
    /// Started apart from the effect's own routines, so that the StopRoutines of a following Play
    /// doesn't cancel it.
    /// </summary>
    void _Call(Component? on, string method) { if (on.Alive() && method != "") App.Routines.Start(_CallSoon(on, method)); }
    static IEnumerator<Wait> _CallSoon(Component on, string method)
    {
        yield return default;
        // Checked again, as the receiver may have been destroyed during the wait.
        if (on.Alive()) _Method(on, method)?.Invoke(on, null);
    }
}
