using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shrinks the picture, blurs it down and across, and enlarges it again.</summary>
public class PostGaussianBlur : PostEffectBase
{
    public Material blur = null!;                          // for its rounds; shader only copies, which costs a quarter
    public float BlurRadius = 1;
    public int downSample = 2, iteration = 1;              // sides halved so often; rounds
    public bool Sharp;                                     // somebody only talks over the ship: it stays clear and alive
    public override int Every => Sharp ? 1 : base.Every;
    Target a = null!, b = null!;
    Material? down, across, enlarge;

    protected override void OnCreate()
    {
        (a, b) = (new Target(1f / (1 << downSample)) { Flat = true }, new Target(1f / (1 << downSample)) { Flat = true });
        (down, across, enlarge) = (blur.Copy(a), blur.Copy(b), shader.Copy(a));
    }

    public override void Apply(Picture picture, Texture from, Target? to, bool fresh)
    {
        var shrink = GenerateMaterial(from);
        if (Sharp) { picture.Fill(to, shrink, Vector4.One); return; }
        if (Strength < 1) picture.Fill(to, shrink, Vector4.One);          // the clear picture shines through
        if (fresh)
        {
            (down!.Values["_offsets"], across!.Values["_offsets"]) = (new(0, BlurRadius, 0, 0), new(BlurRadius, 0, 0, 0));
            picture.Fill(a, shrink, Vector4.One);
            for (int i = 0; i < iteration; i++)
            {
                picture.Fill(b, down, Vector4.One);
                picture.Fill(a, across, Vector4.One);
            }
        }
        enlarge!.Blend = Strength < 1 ? Blend.Alpha : Blend.None;
        picture.Fill(to, enlarge, new(Strength));
    }
}
