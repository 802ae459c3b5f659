/*
 * Draws the picture through a material whose three values slide from 1, no change, to their
 * settings as Strength goes from 0 to 1.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Brightness, saturation and contrast of the whole picture.</summary>
public class PostAdjustColor : PostEffectBase
{
    public float brightness = 1, contrast = 1, saturation = 1;

    public override void Apply(Picture picture, Texture from, Target? to, bool fresh)
    {
        if (!fresh && to != null && Strength == 1) return; // it is still there
        var material = GenerateMaterial(from);
        (material.Values["_Brightness"], material.Values["_Saturation"], material.Values["_Contrast"]) = (Now(brightness), Now(saturation), Now(contrast));
        picture.Fill(to, material, Vector4.One);
        // A brightness of 1.4 at Strength 0.5 gives 1 + 0.4 * 0.5 = 1.2.
        Vector4 Now(float value) => new(float.Lerp(1, value, Strength));
    }
}
