using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Begins the flash of its node's material again and again. All that share the material flash together.</summary>
public sealed class FlashEffect : Component, IFrame
{
    public float _flashTime = 2;
    float _timer;

    protected override void OnStart() => ResetTime();
    public void ResetTime() { if (Node.Get<UnselectMeshRenderer>() is { } mesh) mesh.mat.Values["_startTime"] = new((float)App.Clock.Now); }

    public void OnFrame()
    {
        if ((_timer += App.Clock.Step) <= _flashTime) return;
        _timer -= _flashTime;
        ResetTime();
    }
}
