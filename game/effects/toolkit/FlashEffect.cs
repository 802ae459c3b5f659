using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Begins the flash of its node's materials again and again. All that share one of them flash together.</summary>
public sealed class FlashEffect : Component, IFrame
{
    public float _flashTime = 2;
    float _timer;

    protected override void OnStart() => ResetTime();
    public void ResetTime()
    {
        foreach (var component in Node.Components) if (component is IPainted painted) Begin(painted);
    }
    /// <summary>Tells the materials when their own time began.</summary>
    public static void Begin(IPainted painted)
    {
        foreach (var material in painted.Materials) material.Values["_startTime"] = new((float)App.Current.Clock.Now);
    }

    public void OnFrame()
    {
        if ((_timer += App.Clock.Step) <= _flashTime) return;
        _timer -= _flashTime;
        ResetTime();
    }
}
