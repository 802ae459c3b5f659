namespace Orvelund.Engine;

/// <summary>Game time in steps that are always equal, for what must come out alike at every frame rate and speed. They begin when this is made.</summary>
public sealed class EvenSteps(Clock clock)
{
    const double length = 0.004;                           // whole milliseconds, for those are counted; so short that nobody sees one more in a frame
    double now = Math.Floor(clock.Now * 1000) / 1000 + 0.0005;           // between two of them, where no rounding takes one away

    /// <summary>Goes on to this moment. The clock shows each step meanwhile.</summary>
    /// <returns>seconds that are left over for the next frame</returns>
    public float Run(Action step)
    {
        var (frame, whole) = (clock.Now, clock.Step);
        try { for (clock.Step = (float)length; now + length <= frame; step()) clock.Now = now += length; }
        finally { (clock.Now, clock.Step) = (frame, whole); }
        return (float)(frame - now);
    }
}
