namespace Orvelund.Game;

/// <summary>Brightness, saturation and contrast of the whole picture.</summary>
public class PostAdjustColor : PostEffectBase
{
    public float brightness = 1, contrast = 1, saturation = 1;
}
