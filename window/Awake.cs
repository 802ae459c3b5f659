using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Orvelund.Window;

/// <summary>Keeps the screen on, also while a player only watches and touches nothing.</summary>
sealed class Awake
{
    const uint Continuous = 0x80000000, System = 1, Display = 2;
    const double Pause = 30;                               // seconds

    [DllImport("kernel32")] static extern uint SetThreadExecutionState(uint flags);
    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(nint name);
    [DllImport("libX11.so.6")] static extern int XResetScreenSaver(nint display);
    [DllImport("libX11.so.6")] static extern int XFlush(nint display);
    [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);

    nint display;
    long last = Stopwatch.GetTimestamp();

    public Awake()
    {
        try
        {
            if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(Continuous | System | Display);
            else if (OperatingSystem.IsMacOS()) Process.Start("caffeinate", $"-d -w {Environment.ProcessId}").Dispose();       // ends with the game
            else display = XOpenDisplay(0);
        }
        catch (Exception e) when (e is DllNotFoundException or Win32Exception) { }       // then it sleeps as always
    }

    /// <summary>An X server only forgets how long nobody has touched anything.</summary>
    public void Step()
    {
        if (display == 0 || Stopwatch.GetElapsedTime(last).TotalSeconds < Pause) return;
        last = Stopwatch.GetTimestamp();
        _ = XResetScreenSaver(display);
        _ = XFlush(display);
    }

    public void Close()
    {
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(Continuous);
        if (display != 0) _ = XCloseDisplay(display);
        display = 0;
    }
}
