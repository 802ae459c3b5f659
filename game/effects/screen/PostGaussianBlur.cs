namespace Orvelund.Game;

/// <summary>Blurs the whole picture: the ship behind a full screen.</summary>
public class PostGaussianBlur : PostEffectBase
{
    public float BlurRadius = 1;
    public int downSample = 2, iteration = 1;
}
