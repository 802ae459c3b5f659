using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Takes the steps out of edges where the processor draws; a graphics card does that by itself.</summary>
public class PostSmooth : PostEffectBase
{
    protected override void OnCreate() => Enabled = !App.Host.Smooth;
    public override int Every => IEffect.Any;              // the other steps know how often the picture changes

    public override void Apply(Picture picture, Texture from, Target? to, bool fresh)
    {
        if (!fresh && to != null) return;                  // it is still there
        picture.Fill(to, GenerateMaterial(from), Vector4.One);
    }
}
