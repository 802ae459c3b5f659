using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A step that changes the finished picture of the camera on the same node. Only the ship behind full screens gets them, and nobody sees whether that moves.</summary>
public abstract class PostEffectBase : Component, IEffect
{
    public Material shader = null!;
    public virtual int Every => 10;

    /// <param name="fresh">a new picture has come</param>
    public abstract void Apply(Picture picture, Texture from, Target? to, bool fresh);
}
