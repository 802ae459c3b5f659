using System.Numerics;

namespace Orvelund.Engine;

/// <summary>What the player does, as it stands in this frame. Tests write it themselves.</summary>
public sealed class Input
{
    public int Width = 1280, Height = 720;                 // pixels
    public Vector2 Pointer;                                // pixels from the lower left
    public bool Down, Back, Close;                         // left button, Escape, the window's close button
    public float Wheel;
    public readonly List<char> Typed = [];                 // with the keys below

    /// <summary>Keys that mean something in a line of text, as letters that nobody can type.</summary>
    public const char Erase = '\b', Enter = '\r', Delete = '\x7f', Left = '\x1', Right = '\x2', Home = '\x3', End = '\x4';

    /// <summary>Pixels in one unit of the interface. The window always shows at least 1024 × 640 of them.</summary>
    public float Unit => MathF.Min(Height / 640f, Width / 1024f);
}
