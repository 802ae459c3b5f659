using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shows the effects below its node again and again to those who make them, and lets them look closely.</summary>
public sealed class FXPToolMono : Component
{
    const float cStepScale = 0.1f;
    const double cStepTime = 0.2;                          // real seconds

    public float TimeScale = 1;                            // when a preview goes on
    public string CheckSaveName = "fx_", SavePath = "Resources/";
    readonly List<FxPMain> mKnown = [];                    // also effects that have ended, though they have switched themselves off
    double mTimenow;
    bool mStepstate, mPausestate;

    /// <summary>Seconds since everything began anew.</summary>
    public float PropTimer => (float)(App.Clock.Now - mTimenow);

    protected override void OnStart() => _Learn();
    /// <summary>Gives the clock back its speed: a paused preview has stopped it for all.</summary>
    protected override void OnHide() { if (mStepstate || mPausestate) (App.Clock.Scale, mStepstate, mPausestate) = (TimeScale, false, false); }

    /// <summary>A preview that stands still goes on; else all begins anew.</summary>
    public void Play()
    {
        if (mPausestate) { (App.Clock.Scale, mPausestate) = (TimeScale, false); return; }
        mTimenow = App.Clock.Now;
        _PlayFx();
        _PlayAnimations();
        _PlayDelay();
    }

    /// <summary>A little further in slow motion, then everything stands still.</summary>
    public void Step() { if (!mStepstate) Run(_Step()); }
    IEnumerator<Wait> _Step()
    {
        (mStepstate, App.Clock.Scale) = (true, cStepScale);
        yield return Wait.RealSeconds(cStepTime);
        (App.Clock.Scale, mStepstate, mPausestate) = (0, false, true);
    }

    void _Learn()
    {
        mKnown.RemoveAll(static fx => !fx.Alive());
        foreach (var fx in Node.All<FxPMain>()) if (!mKnown.Contains(fx)) mKnown.Add(fx);
    }
    void _PlayFx()
    {
        _Learn();
        foreach (var fx in mKnown.ToArray())
        {
            if (fx.Node.Parent?.Get<DelayActiveHelper>() != null) continue;              // plays it when its time has come
            fx.GetComps();
            fx.FinishStrong();
            fx.Play();
        }
    }
    void _PlayAnimations() { foreach (var figure in Node.All<Figure>()) figure.Play(figure.Begin, restart: true); }
    void _PlayDelay() { foreach (var helper in Node.All<DelayActiveHelper>()) helper.PlayDelayed(); }
    public void _PlayParticlesys() { foreach (var paper in Node.All<Paper>()) { paper.Stop(); paper.Play(); } }
    public void _PlayFXPToolMain() { foreach (var tool in Node.All<FxPToolMain>()) { tool.Stop(); tool.Play(); } }
}
