using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An effect of models: they are seen, and figures among them move, only while it plays.</summary>
public sealed class ModelAnimInstance : EffectInstance, IFrame
{
    List<Figure> _animations = [];
    List<IPainted> _renderers = [];
    /// <summary>Seconds since it began.</summary>
    public float _startTimer { get; private set; }

    protected override void OnCreate() => (_animations, _renderers) = (Node.All<Figure>(), Node.All<IPainted>());

    public override void BeginEffect()
    {
        if (effectStarted) return;
        (effectStarted, _startTimer) = (true, 0);
        _SetVisible(true);
        foreach (var figure in _animations) figure.Play(figure.Begin, restart: true);
        foreach (var painted in _renderers) FlashEffect.Begin(painted);
    }
    public void OnFrame() { if (effectStarted) _startTimer += App.Clock.Step; }
    public override void FinishEffect(bool force)
    {
        (effectStarted, _startTimer) = (false, 0);
        _SetVisible(false);
    }
    /// <summary>What isn't seen stands still too.</summary>
    void _SetVisible(bool visible) { foreach (var painted in _renderers) ((Component)painted).Enabled = visible; }
}
