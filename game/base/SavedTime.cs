namespace Orvelund.Game;

/// <summary>Time that passes while nobody plays, from stamps in the save.</summary>
public static class SavedTime
{
    /// <summary>
    /// Whole seconds since the stamp. Where the player has set the clock back, the stamp lies ahead:
    /// it becomes now, so that waiting never lasts longer than it should.
    /// </summary>
    public static long Since(ref long stamp)
    {
        long now = GameTimeSystem.GetCurTimestamp();
        if (stamp > now) stamp = now;
        return now - stamp;
    }
}
