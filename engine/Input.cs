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
    public float Wheel;
    public readonly List<char> Typed = [];                 // with the keys below
    public readonly HashSet<char> Held = [];               // capital letters whose keys are down
    public readonly List<(int Id, Vector2 At)> Others = [];              // further fingers, on screens that feel several

    List<Finger> fingers = [], before = [];
    /// <summary>All that touch the screen, and for one more frame those that have just left it. The pointer with its button down is number 0.</summary>
    public IReadOnlyList<Finger> Fingers => fingers;
    internal void Follow()
    {
        (fingers, before) = (before, fingers);
        fingers.Clear();
        if (Down) Follow(0, Pointer);
        foreach (var (id, at) in Others) Follow(id, at);
        foreach (var finger in before) if (finger.Phase != FingerPhase.Ended && Find(fingers, finger.Id) == null) fingers.Add(finger with { By = default, Phase = FingerPhase.Ended });
    }
    void Follow(int id, Vector2 at) => fingers.Add(Find(before, id) is { Phase: not FingerPhase.Ended } was
        ? new(id, at, at - was.At, at == was.At ? FingerPhase.Still : FingerPhase.Moved) : new(id, at, default, FingerPhase.Began));
    static Finger? Find(List<Finger> fingers, int id)
    {
        foreach (var finger in fingers) if (finger.Id == id) return finger;
        return null;
    }

    /// <summary>Keys that mean something in a line of text, as letters that nobody can type.</summary>
    public const char Erase = '\b', Enter = '\r', Delete = '\x7f', Left = '\x1', Right = '\x2', Home = '\x3', End = '\x4';

    /// <summary>Pixels in one unit of the interface. The window always shows at least 1024 × 640 of them.</summary>
    public float Unit => MathF.Min(Height / 640f, Width / 1024f);
    /// <summary>Where it lies among boxes: units from the upper left.</summary>
    public Vector2 InUnits(Vector2 pixel) => new Vector2(pixel.X, Height - pixel.Y) / Unit;
}
