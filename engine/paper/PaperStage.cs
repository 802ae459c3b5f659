using System.Numerics;
using static System.MathF;

namespace Orvelund.Engine;

/// <summary>Something made of strips of paper that is drawn among the cut-outs in this frame.</summary>
public interface IRibbon
{
    Node Node { get; }
    int Rank { get; }
    void Draw(PaperStage stage, Vector3 eye);
}

/// <summary>
/// All cut-outs and ribbons of the game. They live here, not in their effect: when that is removed, what flies runs out by itself,
/// and what hung on it is snipped off. One mesh, one texture, one blend mode, one draw call.
/// </summary>
public sealed class PaperStage : Component, ILate, IDraw
{
    public const int Most = 768;
    const int Ribbons = 64, Quads = Most + 768;            // ribbons are made of many
    readonly Scrap[] scraps = new Scrap[Most];
    readonly ulong[] keys = new ulong[Most + Ribbons];
    readonly int[] order = new int[Most + Ribbons];
    readonly List<IRibbon> ribbons = [];
    readonly Random random = new(7);                       // never the game's: effects must not change dice
    readonly Mesh<FlatVertex> mesh = FlatVertex.Quads(Quads);
    Material? material;
    Node? scene;
    View view;
    long frame;
    int count, rank, drawn;

    public static PaperStage Of(App app) => app.Keep.Get<PaperStage>() ?? app.Keep.Add<PaperStage>();

    /// <summary>Everything in the air, for tools that move it.</summary>
    public Span<Scrap> Scraps => scraps.AsSpan(0, count);
    public int NextRank() => ++rank;
    protected override void OnCreate() => material = App.Assets.Get<Material>("paper");

    internal bool Sees(Vector3 at) => view.Width == 0 || view.Sees(at - new Vector3(4), at + new Vector3(4));

    /// <summary>Draws a ribbon, in this frame only.</summary>
    public void Add(IRibbon ribbon)
    {
        if (frame != App.Clock.Frame) { frame = App.Clock.Frame; ribbons.Clear(); }
        if (ribbons.Count < Ribbons) ribbons.Add(ribbon);
    }

    float Any(float vary) => 1 + vary * (random.NextSingle() * 2 - 1);

    internal void Add(Paper k, int number)
    {
        if (count == Most) return;
        float share = number >= 0 && k.Count > 1 ? (number + 0.5f) / k.Count : random.NextSingle();      // a burst is spread evenly: no holes, no clumps
        float loose = k.Spread > 0 && !k.Level ? (random.NextSingle() - 0.5f) * k.Spread / Math.Max(3, k.Count) * 0.7f : 0;
        float a = (k.Aim + (share - 0.5f) * k.Spread + loose) * Space.Degree;
        var way = k.Level ? new Vector3(Cos(a) * k.Side, 0, Sin(a)) : new Vector3(Cos(a) * k.Side, Sin(a), 0);
        var box = (new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) - new Vector3(0.5f)) * k.Area;
        float phase = random.NextSingle(), turn = (k.Angle + (random.NextSingle() - 0.5f) * k.Chance) * Space.Degree;
        scraps[count++] = new Scrap
        {
            Kind = k,
            At = (k.Stay ? default : k.Node.Position) + box + way * k.Ring,
            Speed = way * k.Speed * Any(k.Vary),
            Side = k.Side,
            Life = k.Life * Any(k.Vary * 0.6f),
            Size = k.Width * Any(k.Vary),
            Phase = phase,
            Seed = (uint)random.Next(1, int.MaxValue),
            Turn = k.StartTurn + new Vector3(k.Flip == 0 ? 0 : phase * Tau, 0, turn),
            Spin = new Vector3(k.Flip * Tau, k.Round * Tau, k.Spin * Space.Degree * (phase < 0.5f || k.Stay ? 1 : -1))
        };
    }

    /// <summary>The game removes an effect at once; what hung on it is cut off where it is, in a seventh of a second.</summary>
    internal void Release(Paper kind)
    {
        if (!kind.Stay) return;
        foreach (ref var s in Scraps)
            if (s.Kind == kind && !s.Free) (s.At, s.Age, s.Life, s.Speed, s.Free) = (s.Place, 0, 0.14f, default, true);
    }

    internal void Wipe(Paper kind) { foreach (ref var s in Scraps) if (s.Kind == kind) s.Life = 0; }

    public void OnLate()
    {
        if (scene != App.Scene) (scene, count) = (App.Scene, 0);         // nothing flies on into another place
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref var s = ref scraps[i];
            float step = App.Clock.Step * s.Kind.Pace;
            if ((s.Age += step) >= s.Life) continue;
            s.Speed *= Max(0, 1 - s.Kind.Drag * step * 8);
            s.Speed.Y -= s.Kind.Fall * step;
            s.At += s.Speed * step;
            s.Turn += s.Spin * step;
            scraps[kept++] = s;
        }
        Array.Clear(scraps, kept, count - kept);
        count = kept;
    }

    /// <summary>Writes all quads, far ones first; inside an effect the lines of its source are layers.</summary>
    public void OnDraw(Picture picture, View view)
    {
        this.view = view;
        int n = 0;
        for (int i = 0; i < count; i++) Put(scraps[i].Kind.Node, scraps[i].Kind.Rank, i, scraps[i].Kind.Queue);
        if (frame == App.Clock.Frame) for (int i = 0; i < ribbons.Count; i++) Put(ribbons[i].Node, ribbons[i].Rank, ~i);
        void Put(Node node, int rank, int what, int queue = Material.Blended)
        {
            keys[n] = (ulong)Math.Clamp(queue, 0, 0xFFF) << 52 | (ulong)Math.Clamp((40 - node.Position.Z) * 4, 0, 4000) << 40
                | (ulong)(uint)(rank & 0xFFFFFFF) << 12 | (uint)(what & 0xFFF);
            order[n++] = what;
        }
        keys.AsSpan(0, n).Sort(order.AsSpan(0, n));
        drawn = 0;
        for (int i = 0; i < n; i++) if (order[i] < 0) ribbons[~order[i]].Draw(this, view.Eye); else Draw(ref scraps[order[i]], view.Eye);
        if (drawn == 0 || material == null) return;
        mesh.Changed = drawn * 4;
        picture.Add(mesh, material, Matrix4x4.Identity, Vector4.One, 0, drawn * 6);      // after everything else that is blended
    }

    void Draw(ref Scrap s, Vector3 eye)
    {
        var k = s.Kind;
        float t = s.Age / s.Life, size = s.Size * (1 + (k.Grow - 1) * (1 - (1 - t) * (1 - t)));
        if (s.Age < k.Pop * 2 && !s.Free)                  // quick in, for a moment a little too large
            size *= s.Age < k.Pop ? 0.45f + 0.70f * s.Age / k.Pop : 1.15f - 0.15f * (s.Age - k.Pop) / k.Pop;
        var at = s.Place;
        if (k.Deep != 0) size *= 1 - k.Deep * (at.Z - k.Node.Position.Z);
        if (k.Sway != 0) at.X += Sin((s.Age * 0.8f + s.Phase) * Tau) * k.Sway;
        float turn = s.Turn.Z;
        if (k.Along && s.Speed.LengthSquared() > 1e-6f) turn += Atan2(s.Speed.Y, s.Speed.X * s.Side);
        var half = k.Stretch * size / 2;
        half.X *= Cos(s.Turn.Y);
        half.Y *= Cos(s.Turn.X);
        if (k.Flap != 0) half.Y *= 0.35f + 0.65f * Sin((s.Age * k.Flap + s.Phase) * Tau);
        var x = new Vector3(Cos(turn) * s.Side, Sin(turn), 0);
        var y = new Vector3(-x.Y * s.Side, x.X * s.Side, 0);
        if (k.Flat)                                        // lies on the floor, tipped a little towards the viewer
        {
            float tip = Min(0.42f, 0.3f / half.Y);
            (x, y) = (Vector3.UnitX, new(0, tip, Sqrt(1 - tip * tip)));
            at.Y += half.Y * tip;
        }
        if (k.Hinge) at += x * half.X;
        float cut = s.Free ? t : k.Cut < 1 ? Math.Clamp((t - k.Cut) / (1 - k.Cut), 0, 1) : 0, pale = k.Fade < 1 ? Math.Clamp((1 - t) / (1 - k.Fade), 0, 1) : 1;
        (x, y) = (x * half.X, y * half.Y);
        if (k.Lift != 0)                                   // nearer, yet of the same size on the screen
        {
            float m = 1 - k.Lift / Vector3.Distance(at, eye);
            (at, x, y) = (eye + (at - eye) * m, x * m, y * m);
        }
        Quad(at - x - y, at + x - y, at - x + y, at + x + y, k.Shape.Uv, Look(k.Ink, cut, k.Glow, (1 - k.Clear) * pale));
    }

    /// <summary>What the corners of a piece tell the shader instead of a colour.</summary>
    public static Color Look(Ink ink, float cut, float glow, float solid) => new((byte)ink.Number, (byte)(cut * 255), (byte)(glow * 255), (byte)(solid * 255));

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 uv, Color look)
    {
        if (drawn == Quads) return;
        var v = mesh.Vertices.AsSpan(drawn++ * 4, 4);
        v[0] = new(a, new(uv.X, uv.W), look); v[1] = new(b, new(uv.Z, uv.W), look);
        v[2] = new(c, new(uv.X, uv.Y), look); v[3] = new(d, new(uv.Z, uv.Y), look);
    }
}
