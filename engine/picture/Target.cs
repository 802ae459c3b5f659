using SkiaSharp;

namespace Orvelund.Engine;

/// <summary>A picture to draw into.</summary>
public sealed class Target : Texture
{
    public readonly float Scale;                           // of the window; 0 means a size of its own
    Depth? depth;

    public Target(float scale) => Scale = scale;
    public Target(int width, int height) => (Width, Height) = (width, height);

    /// <summary>How far away each pixel is. The card keeps it only when somebody asks.</summary>
    public Depth Depth => depth ??= new(this);
    public bool IsDeep => depth != null;

    /// <summary>What was last drawn into it, as a file. Not while a picture is being made.</summary>
    /// <param name="solid">else what nothing was drawn on stays clear</param>
    public byte[] Png(Host host, bool solid = true)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, solid ? SKAlphaType.Opaque : SKAlphaType.Premul), host.Read(this));
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}

/// <summary>From 0 at the near end of the camera's sight to 1 at the far one, for shaders.</summary>
public sealed class Depth(Target of) : Texture { public readonly Target Of = of; }
