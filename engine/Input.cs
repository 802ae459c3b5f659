using System.Numerics;

namespace Orvelund.Engine;

public enum FingerPhase { Began, Moved, Still, Ended }
/// <param name="At">pixels from the lower left</param>
/// <param name="By">since the last frame</param>
public readonly record struct Finger(int Id, Vector2 At, Vector2 By, FingerPhase Phase);

/// <summary>What the player does, as it stands in this frame. Tests write it themselves.</summary>
public sealed class Input
{
    public int Width = 1280, Height = 720;                 // pixels
    public Vector2 Pointer;                                // pixels from the lower left
    public bool Down, Back, Close;                         // left button, Escape, the window's close button
    public bool OtherKey;                                  // one that means nothing in the game
    public float Wheel;
    public readonly List<char> Typed = [];                 // with the keys below
    public readonly HashSet<char> Held = [];               // capital letters whose keys are down
    public readonly List<(int Id, Vector2 At)> Others = [];              // further fingers, on screens that feel several

    List<Finger> fingers = [], before = [];
    /// <summary>
    /// All that touch the screen, in the order in which they came, and for one more frame those that have just left it.
    /// The pointer with its button down is number 0.
    /// </summary>
    public IReadOnlyList<Finger> Fingers => fingers;
    internal void Follow()
    {
        (fingers, before) = (before, fingers);
        fingers.Clear();
        foreach (var finger in before) if (finger.Phase != FingerPhase.Ended) fingers.Add(Follow(finger));
        if (Down) Begin(0, Pointer);
        foreach (var (id, at) in Others) Begin(id, at);
    }
    Finger Follow(in Finger was)
    {
        if (was.Id == 0 && Down) return Moved(was, Pointer);
        foreach (var (id, at) in Others) if (id == was.Id) return Moved(was, at);
        return was with { By = default, Phase = FingerPhase.Ended };
    }
    static Finger Moved(in Finger was, Vector2 at) => new(was.Id, at, at - was.At, at == was.At ? FingerPhase.Still : FingerPhase.Moved);
    void Begin(int id, Vector2 at)
    {
        foreach (var finger in fingers) if (finger.Id == id) return;
        fingers.Add(new(id, at, default, FingerPhase.Began));
    }

    /// <summary>Keys that mean something in a line of text, as letters that nobody can type.</summary>
    public const char Erase = '\b', Enter = '\r', Delete = '\x7f', Left = '\x1', Right = '\x2', Home = '\x3', End = '\x4';

    /// <summary>Pixels in one unit of the interface. The window always shows at least 1024 × 640 of them.</summary>
    public float Unit => MathF.Min(Height / 640f, Width / 1024f);
    /// <summary>Where it lies among boxes: units from the upper left.</summary>
    public Vector2 InUnits(Vector2 pixel) => new Vector2(pixel.X, Height - pixel.Y) / Unit;
}
