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
        foreach (var component in Node.Components)
        {
            if (component is UnselectMeshRenderer mesh) _Flash(mesh.mat);
            foreach (var part in ((component as Scenery)?.Model ?? (component as Figure)?.Model)?.Near ?? []) _Flash(part.Material);
        }
    }
    void _Flash(Material material) => material.Values["_startTime"] = new((float)App.Clock.Now);

    public void OnFrame()
    {
        if ((_timer += App.Clock.Step) <= _flashTime) return;
        _timer -= _flashTime;
        ResetTime();
    }
}
