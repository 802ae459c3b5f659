using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Orvelund.Window;

/// <summary>
/// Presses of the left button, as the system tells them. raylib keeps only the button's last state, so a click
/// that ends before it looks would be lost, such as a tap on a touchpad.
/// </summary>
sealed unsafe class Presses
{
    const int RawPress = 15, AllMasters = 1, Generic = 35;

    [StructLayout(LayoutKind.Sequential)] struct Mask { public int Device, Length; public byte* Bits; }
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public byte* Data;
    }
    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(nint name);
    [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
    [DllImport("libX11.so.6")] static extern int XPending(nint display);
    [DllImport("libX11.so.6")] static extern int XNextEvent(nint display, Event* found);
    [DllImport("libX11.so.6")] static extern int XGetEventData(nint display, Event* found);
    [DllImport("libX11.so.6")] static extern void XFreeEventData(nint display, Event* found);
    [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
    [DllImport("libXi.so.6")] static extern int XIQueryVersion(nint display, int* major, int* minor);
    [DllImport("libXi.so.6")] static extern int XISelectEvents(nint display, nint window, Mask* masks, int count);

    const int MouseHook = 7, Removed = 0, LeftDown = 0x201;
    [DllImport("user32")] static extern nint SetWindowsHookExW(int kind, delegate* unmanaged[Stdcall]<int, nint, nint, nint> hook, nint module, uint thread);
    [DllImport("user32")] static extern nint CallNextHookEx(nint hook, int code, nint kind, nint data);
    [DllImport("user32")] static extern int UnhookWindowsHookEx(nint hook);
    [DllImport("kernel32")] static extern uint GetCurrentThreadId();

    [DllImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")] static extern uint CGEventSourceCounterForEventType(int source, uint kind);
    static uint Count() => CGEventSourceCounterForEventType(0, 1);       // of all presses of the left button in this session

    nint display, hook;
    static bool pressed;                                   // what Windows has told
    uint counted;                                          // what macOS had told at the last look

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Hear(int code, nint kind, nint data)
    {
        pressed |= code == Removed && kind == LeftDown;
        return CallNextHookEx(0, code, kind, data);
    }

    public Presses()
    {
        if (OperatingSystem.IsWindows()) hook = SetWindowsHookExW(MouseHook, &Hear, 0, GetCurrentThreadId());
        if (OperatingSystem.IsMacOS()) counted = Count();
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            if ((display = XOpenDisplay(0)) == 0) return;
            int major = 2, minor = 2;
            byte* bits = stackalloc byte[2] { 0, 1 << RawPress - 8 };
            var mask = new Mask { Device = AllMasters, Length = 2, Bits = bits };
            if (XIQueryVersion(display, &major, &minor) == 0) XISelectEvents(display, XDefaultRootWindow(display), &mask, 1); else Close();
        }
        catch (DllNotFoundException) { Close(); }
    }
    public void Close()
    {
        if (display != 0) XCloseDisplay(display);
        if (hook != 0) UnhookWindowsHookEx(hook);
        display = hook = 0;
    }

    /// <summary>Whether there was one since the last call, maybe outside the window.</summary>
    public bool Take()
    {
        bool left = pressed;
        pressed = false;
        if (OperatingSystem.IsMacOS()) left = counted != (counted = Count());
        Event found;
        while (display != 0 && XPending(display) > 0)
        {
            XNextEvent(display, &found);
            if (found.Type != Generic || XGetEventData(display, &found) == 0) continue;
            left |= found.Kind == RawPress && *(int*)(found.Data + 56) == 1;
            XFreeEventData(display, &found);
        }
        return left;
    }
}
