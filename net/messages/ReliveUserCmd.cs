/*
 * Declares three messages about a character's death and return, each passing its number through
 * stReliveUserCmd to the family and each naming the character by dwUserTempID.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 12: death and return.</summary>
public static class ReliveUserCmd
{
    public class stReliveUserCmd(byte number = 0) : stNullClientCmd(RELIVE_CLIENT_CMD, number);

    public const byte MAINUSERDEATH_RELIVE_CLIENT = 1;
    [Received]
    public sealed class stMainUserDeathReliveClientCmd() : stReliveUserCmd(MAINUSERDEATH_RELIVE_CLIENT)
    {
        public uint dwUserTempID, deathType;
    }

    public const byte MAINUSERRELIVE_RELIVE_CLIENT = 2;
    [Received]
    public sealed class stMainUserReliveReliveClientCmd() : stReliveUserCmd(MAINUSERRELIVE_RELIVE_CLIENT)
    {
        public uint dwUserTempID, x, y;
    }

    public const byte OK_RELIVE_CLIENT = 3;
    /// <summary>
    /// No field has a direction mark of its own, so the same fields, cost and time included, belong
    /// to the message both ways.
    /// </summary>
    [Sent, Received]
    public sealed class stOKReliveClientCmd() : stReliveUserCmd(OK_RELIVE_CLIENT)
    {
        public uint dwUserTempID;
        public byte byType;
        public ushort reliveNum;
        public uint reliveTime;
        public byte byMoneyType;
        public uint reliveMoney;
    }
}
