using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shrinks the picture, blurs it down and across, and enlarges it again.</summary>
public class PostGaussianBlur : PostEffectBase
{
    public float BlurRadius = 1;
    public int downSample = 2, iteration = 1;              // sides halved so often; rounds
    Target a = null!, b = null!;
    Material? shrink, down, across, enlarge;

    protected override void OnCreate()
    {
        (a, b) = (new Target(1f / (1 << downSample)), new Target(1f / (1 << downSample)));
        (down, across, enlarge) = (shader.Copy(a), shader.Copy(b), shader.Copy(a));
        (down.Values["_offsets"], across.Values["_offsets"]) = (new(0, BlurRadius, 0, 0), new(BlurRadius, 0, 0, 0));
    }

    public override void Apply(Picture picture, Texture from, Target? to, bool fresh)
    {
        if (fresh)
        {
            if (shrink?.Texture != from) shrink = shader.Copy(from);
            picture.Fill(a, shrink, Vector4.One);
            for (int i = 0; i < iteration; i++)
            {
                picture.Fill(b, down!, Vector4.One);
                picture.Fill(a, across!, Vector4.One);
            }
        }
        picture.Fill(to, enlarge!, Vector4.One);
    }
}
