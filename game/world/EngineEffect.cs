namespace Orvelund.Game;

/// <summary>The model of a visual effect.</summary>
public sealed class EngineEffect : EngineBase
{
    public void PlayEffect() { }
    public void SetCameraShakeEnable(bool isEnable) { }
}
