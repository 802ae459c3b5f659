using System.Diagnostics;

namespace Orvelund.Window;

/// <summary>Sixty pictures a second or a few more, so that each stays on the screen for as many of its beats as the others.</summary>
/// <param name="hertz">beats of the screen a second</param>
/// <param name="listen">done again and again while it waits</param>
public sealed class Pace(int hertz, Action listen)
{
    readonly double beat = 1.0 / hertz;
    readonly int beats = Math.Max(1, hertz / 59);
    long last = Stopwatch.GetTimestamp();

    /// <summary>Waits until the next picture is due. Call it when the last one has just been shown, which was at a beat.</summary>
    /// <returns>seconds since the last call</returns>
    public double Next()
    {
        long shown = Stopwatch.GetTimestamp();
        while (true)
        {
            listen();
            // the screen keeps the time; a wait until the very beat would miss it now and then. Where it doesn't, the first part does
            double rest = Math.Max((beats - 0.04) * beat - Stopwatch.GetElapsedTime(last).TotalSeconds, (beats - 1) * beat - Stopwatch.GetElapsedTime(shown).TotalSeconds);
            if (rest <= 0) break;
            Raylib_cs.Raylib.WaitTime(Math.Min(rest, 0.004));
        }
        double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
        last = Stopwatch.GetTimestamp();
        return passed;
    }
}
