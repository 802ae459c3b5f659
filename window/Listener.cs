using System.Numerics;
using Orvelund.Engine;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Orvelund.Window;

/// <summary>Hears mouse, fingers and keys, and tells the game once a frame what has come since the last one.</summary>
sealed class Listener
{
    static readonly (KeyboardKey Key, char Letter)[] writing =
    [
        (KeyboardKey.Backspace, Input.Erase), (KeyboardKey.Enter, Input.Enter), (KeyboardKey.KpEnter, Input.Enter), (KeyboardKey.Delete, Input.Delete),
        (KeyboardKey.Left, Input.Left), (KeyboardKey.Right, Input.Right), (KeyboardKey.Home, Input.Home), (KeyboardKey.End, Input.End)
    ];
    readonly Input heard = new();                          // since the last frame
    bool held;                                             // the left button, as last heard
    readonly Queue<(bool Down, Vector2 At)> clicks = [];                 // what it did since the last frame, and where: a slow one can hold more than one click
    public bool Turn;                                      // a key asks for full screen, or back

    public Listener()
    {
        try { Presses.Begin(); } catch (DllNotFoundException) { }        // then only clicks shorter than a frame are lost
    }

    /// <summary>Called as often as there is time: a click shorter than a frame must not fall between two of them.</summary>
    public void Listen()
    {
        PollInputEvents();
        if (!Presses.AreAhead) HearButton();
        heard.Close |= WindowShouldClose();                // raylib tells it once
        heard.Wheel += GetMouseWheelMove();
        heard.Back |= IsKeyDown(KeyboardKey.Escape);
        for (int key; (key = GetKeyPressed()) != 0;)
            if (key < (int)KeyboardKey.Escape) HearLetter();             // raylib keeps letters apart from keys: so they come in the order in which they were pressed
            else if (key == (int)KeyboardKey.Escape) heard.Back = true;
            else if (key == (int)KeyboardKey.F11 || key == (int)KeyboardKey.Enter && (IsKeyDown(KeyboardKey.LeftAlt) || IsKeyDown(KeyboardKey.RightAlt))) Turn = true;
            else if (Letter(key) is not '\0' and var letter) heard.Typed.Add(letter);
            else heard.OtherKey |= key < (int)KeyboardKey.LeftShift;     // Shift and its like are held to change another one
        while (HearLetter()) { }                           // keys that are held, and what no single key writes
        foreach (var (key, letter) in writing) if (IsKeyPressedRepeat(key)) heard.Typed.Add(letter);
    }
    void HearButton()
    {
        var place = GetMousePosition();
        while (Presses.Heard.TryDequeue(out var at))
        {
            Hold(false, place);
            Hold(true, place = at);                        // a click that is over already ends where it began: the pointer may have gone on
        }
        Hold(IsMouseButtonDown(MouseButton.Left), place);
    }
    static char Letter(int key) => Array.Find(writing, k => (int)k.Key == key).Letter;         // apart, so that its lambda costs nothing above
    void Hold(bool down, Vector2 at) { if (down != held) clicks.Enqueue((held = down, at)); }
    bool HearLetter()
    {
        int letter = GetCharPressed();
        if (letter is > 0 and <= char.MaxValue) heard.Typed.Add((char)letter);         // the game's fonts have no others
        return letter != 0;
    }

    public void Tell(Input input)
    {
        (input.Back, input.OtherKey, input.Close, input.Wheel) = (heard.Back, heard.OtherKey, heard.Close, heard.Wheel);
        (heard.Back, heard.OtherKey, heard.Close, heard.Wheel) = (false, false, false, 0);
        input.Typed.Clear();
        input.Typed.AddRange(heard.Typed);
        heard.Typed.Clear();
        input.Held.Clear();
        for (var key = KeyboardKey.A; key <= KeyboardKey.Z; key++) if (IsKeyDown(key)) input.Held.Add((char)key);
        (input.Width, input.Height) = (Math.Max(1, GetRenderWidth()), Math.Max(1, GetRenderHeight()));
        if (!clicks.TryDequeue(out var click)) click = (input.Down, GetMousePosition());       // each press and each release has a frame of its own
        (input.Down, var pointer) = click;
        float scale = (float)input.Width / Math.Max(1, GetScreenWidth());    // a Mac draws two pixels for each step of the pointer
        Vector2 Turned(Vector2 place) => new((int)(place.X * scale), input.Height - (int)(place.Y * scale));       // raylib counts from the top
        input.Pointer = Turned(pointer);
        input.Others.Clear();
        for (int i = 1; i < GetTouchPointCount(); i++) input.Others.Add((GetTouchPointId(i), Turned(GetTouchPosition(i))));      // the first one is the mouse
    }
}
