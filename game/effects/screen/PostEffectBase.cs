using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A step that changes the finished picture of the camera on the same node.</summary>
public abstract class PostEffectBase : Component, IEffect
{
    public Material shader = null!;
    public int Pause = 10;                                 // frames until it needs a new picture: nobody sees whether the ship behind a full screen moves
    public float Strength = 1;                             // below 1 while the step comes or goes
    public virtual int Every => Pause;
    Material? _material;

    /// <summary>The step's own material, over the picture that it changes.</summary>
    protected Material GenerateMaterial(Texture from) => _material?.Texture == from ? _material : _material = shader.Copy(from);

    /// <param name="fresh">a new picture has come</param>
    public abstract void Apply(Picture picture, Texture from, Target? to, bool fresh);
}
