using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What a custom value of a shot changes: how solid the paper is, how far the scissors have come, how much it glows.</summary>
public enum AnimatEffectTarget { AET_NONE, AET_COLOR, AET_TEXCOORD1, AET_TEXCOORD2 }

/// <summary>A tool that draws a strip of paper: pairs of corners, from its head to its tail.</summary>
public abstract class PaperRibbon : FxPToolMain, IRibbon
{
    public Ink Ink = null!;
    public float Glow, Clear, Lift = 0.3f;                 // as of all paper: adds light, see-through, drawn nearer
    public bool CastShadow;                                // on the paper behind
    public Gradient ColorVarVertex;                        // along the strip; paper has the colours of its ink, so only the solidity counts
    public AnimatEffectTarget Custom1Effect, Custom2Effect;
    protected Vector3[] mVertexTemp = [];                  // two for each pair
    Shape paper = null!;
    Ink? shade;
    float solid = 1, cut, glow;

    public int Rank { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        glow = Glow;
        Rank = PaperStage.Of(App).NextRank();
        paper = App.Assets.Get<Shape>("strip") ?? new Shape();
        shade = App.Assets.Get<Ink>("night");
    }

    public override void CustomAnimation1(Vector4 value) => _Custom(Custom1Effect, value);
    public override void CustomAnimation2(Vector4 value) => _Custom(Custom2Effect, value);
    void _Custom(AnimatEffectTarget target, Vector4 value)
    {
        if (target == AnimatEffectTarget.AET_COLOR) solid = value.W;
        else if (target == AnimatEffectTarget.AET_TEXCOORD1) cut = value.X;
        else if (target == AnimatEffectTarget.AET_TEXCOORD2) glow = value.X;
    }

    protected void _DrawTheMesh() => PaperStage.Of(App).Add(this);

    /// <summary>Leads from the corners, which stand in the space of the ribbon, to the world.</summary>
    protected abstract Matrix4x4 Place { get; }

    public void Draw(PaperStage stage, Vector3 eye)
    {
        if (CastShadow && shade != null) _Strip(stage, eye, shade, cShadow, 0, 0.4f);
        _Strip(stage, eye, Ink, default, glow, 1);
    }
    static readonly Vector3 cShadow = new(0.12f, -0.16f, 0.1f);

    void _Strip(PaperStage stage, Vector3 eye, Ink ink, Vector3 shift, float glow, float share)
    {
        var place = Place;
        float u = paper.Uv.X + (paper.Uv.Z - paper.Uv.X) * 0.3f, w = paper.Uv.X + (paper.Uv.Z - paper.Uv.X) * 0.7f;      // its middle: the ends have a rim
        Vector3 a0 = default, b0 = default;
        int pairs = mVertexTemp.Length / 2;
        for (int i = 0; i < pairs; i++)
        {
            var (a, b) = (Nearer(mVertexTemp[i * 2]), Nearer(mVertexTemp[i * 2 + 1]));
            if (i > 0)
            {
                float shown = share * (1 - Clear) * solid * ColorVarVertex.At((i - 0.5f) / pairs).W;
                stage.Quad(b0, b, a0, a, new(u, paper.Uv.Y, w, paper.Uv.W), PaperStage.Look(ink, cut, glow, shown));
            }
            (a0, b0) = (a, b);
        }
        Vector3 Nearer(Vector3 corner)
        {
            var at = Vector3.Transform(corner, place) + shift;
            return eye + (at - eye) * (1 - Lift / Vector3.Distance(at, eye));
        }
    }
}
