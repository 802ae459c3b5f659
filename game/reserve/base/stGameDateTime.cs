namespace Orvelund.Game;

/// <summary>A date and time of the calendar, as servers tell them.</summary>
public struct stGameDateTime()
{
    public uint tm_year = 1970, tm_mon = 1, tm_mday = 1, tm_hour, tm_min, tm_sec;

    public stGameDateTime(DateTime time) : this() =>
        (tm_year, tm_mon, tm_mday, tm_hour, tm_min, tm_sec) =
            ((uint)time.Year, (uint)time.Month, (uint)time.Day, (uint)time.Hour, (uint)time.Minute, (uint)time.Second);

    public readonly DateTime ToDateTime() => new((int)tm_year, (int)tm_mon, (int)tm_mday, (int)tm_hour, (int)tm_min, (int)tm_sec);
}
