/*
 * Declares login messages as records whose attributes describe their fields; each passes its own
 * number, 1 or 17, down to stNullClientCmd beside family 1.
 */
namespace Orvelund.Net;

public sealed class stLoginZone : WireRecord
{
    public ushort mZoneID;
    [Wide(32)] public string mZoneName = "", mZoneIPAddr = "";
}

/// <summary>Family 1: how a player comes in.</summary>
public abstract class stLoginClientCmd(byte number) : stNullClientCmd(1, number);

[Sent, Received]
public sealed class stUserVerifyVerClientCmd() : stLoginClientCmd(1) { public uint mVersion = 1999; }

[Sent, Received]
public sealed class stLoginZoneListClientCmd() : stLoginClientCmd(17)
{
    public uint mVersion;
    /// <summary>
    /// Counted names this field as the length of mZoneList: 3 here goes with three zones.
    /// </summary>
    public ushort mZoneNum;
    [Received, Counted(nameof(mZoneNum), Absent = true)] public stLoginZone[]? mZoneList;
}
