using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Orvelund.Window;

/// <summary>Sixty pictures a second or a few more, so that each stays on the screen for as many of its beats as the others.</summary>
public sealed unsafe class Pace
{
    readonly Action listen;
    double beat;                                           // seconds
    int beats = 1;                                         // for each picture
    bool isKept = true;                                    // the driver sees to that; else we count from the last one
    long last = Stopwatch.GetTimestamp();

    /// <param name="hertz">beats of the screen a second</param>
    /// <param name="listen">done again and again while it waits</param>
    public Pace(int hertz, Action listen)
    {
        this.listen = listen;
        Follow(hertz);
    }

    /// <summary>The window may stand on another screen now, or its screen have another beat.</summary>
    public void Follow(int hertz)
    {
        hertz = Math.Max(60, hertz);                       // a slower one holds the game back by itself, and some tell nothing
        beat = 1.0 / hertz;
        int now = hertz / 59;                              // some systems call 119.88 beats 119
        if (now != beats) isKept = Keep(beats = now);
    }

    /// <summary>Waits until the next picture is due. Call it when the last one has just been shown.</summary>
    /// <returns>seconds since the last call</returns>
    public double Next()
    {
        long shown = Stopwatch.GetTimestamp();
        double drawn = Math.Max(1, Math.Round(Stopwatch.GetElapsedTime(last, shown).TotalSeconds / beat));       // beats; who needs several to draw begins sooner
        while (true)
        {
            listen();
            // the screen keeps the time; a wait until the very beat would miss it now and then. Where it doesn't, this does
            double rest = 0.98 * beats * beat - Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (!isKept) rest = Math.Max(rest, (beats - drawn) * beat - Stopwatch.GetElapsedTime(shown).TotalSeconds);
            if (rest <= 0) break;
            Raylib_cs.Raylib.WaitTime(Math.Min(rest, 0.004));
        }
        double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
        last = Stopwatch.GetTimestamp();
        return passed;
    }

    /// <summary>Asks the driver to keep each picture for so many beats. Most take the next one before its time has come, so no wait of ours would find the beat.</summary>
    static bool Keep(int beats)
    {
        try
        {
            if (OperatingSystem.IsWindows())
            {
                var keep = wglGetProcAddress("wglSwapIntervalEXT");
                return (nint)keep is not (>= -1 and <= 3) && keep(beats) != 0;       // so some drivers say that they don't know it
            }
            nint display = OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0;
            if (display == 0 || Marshal.PtrToStringAnsi(glXQueryExtensionsString(display, 0))?.Contains("GLX_EXT_swap_control") != true) return false;
            glXGetProcAddressARB("glXSwapIntervalEXT")(display, glXGetCurrentDrawable(), beats);           // where it isn't known, X may end the game
            return true;
        }
        catch (DllNotFoundException) { return false; }
    }

    [DllImport("opengl32")] static extern delegate* unmanaged<int, int> wglGetProcAddress(string name);
    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDrawable();
    [DllImport("libGL.so.1")] static extern nint glXQueryExtensionsString(nint display, int screen);
    [DllImport("libGL.so.1")] static extern delegate* unmanaged<nint, nint, int, void> glXGetProcAddressARB(string name);
}
