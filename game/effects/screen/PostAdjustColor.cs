using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Brightness, saturation and contrast of the whole picture.</summary>
public class PostAdjustColor : PostEffectBase
{
    public float brightness = 1, contrast = 1, saturation = 1;
    Material? _material;

    public override void Apply(Picture picture, Texture from, Target? to, bool fresh)
    {
        if (!fresh && to != null) return;                  // it is still there
        if (_material?.Texture != from) _material = shader.Copy(from);
        (_material.Values["_Brightness"], _material.Values["_Saturation"], _material.Values["_Contrast"]) = (new(brightness), new(saturation), new(contrast));
        picture.Fill(to, _material, Vector4.One);
    }
}
