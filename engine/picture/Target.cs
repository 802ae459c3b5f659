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

    public bool Flat;                                      // only whole pictures are filled into it, so it keeps no distances

    /// <summary>A copy of what was last drawn into it. Not while a picture is being made.</summary>
    public Texture Read(Host host) => new(Width, Height) { Pixels = host.Read(this) };
}

/// <summary>From 0 at the near end of the camera's sight to 1 at the far one, for shaders.</summary>
public sealed class Depth(Target of) : Texture { public readonly Target Of = of; }
