using System.Numerics;

namespace Orvelund.Engine;

/// <summary>
/// The particles of the game: paper cut-outs that fly or hang. All of them stand parallel to the picture, like everything on a paper stage.
/// Angles are degrees: 0 ahead of whoever carries the effect, 90 up.
/// </summary>
public sealed class Paper : Component, ILate
{
    public Shape Shape = null!;
    public Ink Ink = null!;
    public int Count = 1;                                  // at once
    public float Rate, Delay, For;                         // then so many a second, for so long (0: as long as the effect lives)
    public float Life = 0.35f, Width = 0.5f, Vary = 0.2f;  // seconds, units, share of chance in both
    public Vector2 Stretch = Vector2.One;
    public float Grow = 1, Pop = 0.07f;                    // size at the end; time of the quick entrance
    public float Cut = 0.5f, Fade = 1, Glow, Clear;        // share of life when the scissors start, when it pales; 1 = adds light; see-through
    public float Aim = 90, Spread = 360, Speed, Drag, Fall;              // Drag: share of the speed lost in an eighth of a second
    public Vector3 Area;                                   // box of the starting places: ahead, up, deep
    public float Ring;                                     // or this far out along the way
    public float Angle, Chance, Spin, Sway, Flip, Flap;    // angles; Chance turns at random; Flip tumbles, Flap beats wings, a second
    public float Round;                                    // turns a second about the upright, like the light of a lighthouse
    public bool Along, Flat, Hinge;                        // points where it flies; lies on the floor; turns about its left end
    public bool Stay, Level;                               // goes with its node; its ring lies level
    public float Deep;                                     // what comes nearer than the node looks so much larger a unit
    public float Lift = 0.45f;                             // drawn this much nearer, so that bodies do not cut it
    public int Queue = Material.Blended;                   // lies over all with less, however near they are

    PaperStage stage = null!;
    internal int Rank;                                     // later lines lie on top
    internal float Side = 1;
    float owed;
    bool begun;

    public float Pace { get; set; } = 1;                   // of its time
    public Vector3 StartTurn { get; set; }                 // of new pieces, in radians: x and y tip them, z turns them in the picture
    public float Time { get; private set; }                // since it began to play
    public float Duration => For > 0 ? Delay + For : Delay + Life;
    public bool Playing { get; private set; }

    protected override void OnCreate() { stage = PaperStage.Of(App); Rank = stage.NextRank(); }
    protected override void OnShow() => Play();
    protected override void OnHide() { Playing = false; stage.Release(this); }
    public void Play() => (Time, owed, begun, Playing) = (-Delay, 0, false, true);
    public void Stop() => Playing = false;                 // what is in the air runs out
    public void Wipe() => stage.Wipe(this);                // it is gone at once

    public void OnLate()
    {
        if (!Playing) return;
        float step = App.Clock.Step * Pace;
        Time += step;
        if (Time < 0) return;
        Side = Node.Forward.X < -0.01f ? -1 : 1;
        if (!begun)
        {
            begun = true;
            for (int i = 0; i < Count; i++) stage.Add(this, i);
            if (Count == 0) owed = 1;
        }
        if (Rate == 0 || For > 0 && Time > For || For == 0 && !stage.Sees(Node.Position)) return;        // nobody misses the steam of a room out of sight
        for (owed += Rate * step; owed >= 1; owed--) stage.Add(this, -1);
    }
}
