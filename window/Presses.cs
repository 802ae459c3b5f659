using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Orvelund.Window;

/// <summary>
/// Where the left button was pressed. raylib keeps only the button's last state, so a click that ends before it looks would be lost, such as a tap
/// on a touchpad. On each system a function of ours stands before the one that tells raylib of a press: it writes the place down and passes it on.
/// </summary>
static unsafe class Presses
{
    public static readonly Queue<Vector2> Heard = new();

    /// <summary>Called for each new window.</summary>
    public static void Begin()
    {
        Heard.Clear();
        if (OperatingSystem.IsWindows()) windows = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), WindowProcedure, &HearWindows);
        else if (OperatingSystem.IsMacOS()) mac = mac != null ? mac : Mac.Replace("GLFWContentView"u8, "mouseDown:"u8, &HearMac);       // once for all windows
        else if (glXGetCurrentDisplay() is not 0 and var shown)
        {
            linux = XESetWireToEvent(shown, ButtonPress, &HearLinux);
            display = shown;
        }
    }

    const int WindowProcedure = -4, LeftButtonDown = 0x201;
    static nint windows;
    [DllImport("user32")] static extern nint SetWindowLongPtrW(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> hear);
    [DllImport("user32")] static extern nint CallWindowProcW(nint next, nint window, uint kind, nint keys, nint place);
    [UnmanagedCallersOnly]
    static nint HearWindows(nint window, uint kind, nint keys, nint place)
    {
        if (kind == LeftButtonDown) Heard.Enqueue(new((short)place, (short)(place >> 16)));
        return CallWindowProcW(windows, window, kind, keys, place);
    }

    const int ButtonPress = 4;
    static nint display;
    /// <summary>The X server has told of something that raylib only learns of at its next look. If that is a press, both would count it.</summary>
    public static bool AreAhead => display != 0 && XQLength(display) > 0;
    [DllImport("libX11.so.6")] static extern int XQLength(nint display);
    static delegate* unmanaged<nint, nint, byte*, int> linux;
    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged<nint, nint, byte*, int> XESetWireToEvent(nint display, int kind, delegate* unmanaged<nint, nint, byte*, int> hear);
    [UnmanagedCallersOnly]
    static int HearLinux(nint display, nint made, byte* told)
    {
        // as the X server tells it: the button is the second byte, its place begins at the 25th
        if (told[1] == 1) Heard.Enqueue(new(*(short*)(told + 24), *(short*)(told + 26)));
        return linux(display, made, told);
    }

    static delegate* unmanaged<nint, nint, nint, void> mac;
    [UnmanagedCallersOnly]
    static void HearMac(nint view, nint name, nint told)
    {
        Mac.Tell(view, "mouseMoved:"u8, told);             // the click that brings the game to the front tells no place otherwise
        Heard.Enqueue(Raylib.GetMousePosition());
        mac(view, name, told);
    }
}
