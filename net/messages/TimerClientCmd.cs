/*
 * Declares the messages by which client and server exchange game time, each passing its number
 * through stTimerClientCmd to the family.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 2: both sides agree on the time. All of it is in seconds.</summary>
public static class TimerClientCmd
{
    public class stTimerClientCmd(byte number = 0) : stNullClientCmd(TIME_CLIENT_CMD, number);

    public const byte GAMETIME_TIMER_CLIENT = 1;
    [Received] public sealed class stGameTimeTimerClientCmd() : stTimerClientCmd(GAMETIME_TIMER_CLIENT) { public ulong mGameSecTime; }

    public const byte USERGAMETIME_TIMER_CLIENT = 3;
    [Sent, Received]
    public sealed class stUserGameTimeTimerClientCmd() : stTimerClientCmd(USERGAMETIME_TIMER_CLIENT)
    {
        public uint mdwUserTempID;
        /// <summary>
        /// Seconds in 64 bits, as in stGameTimeTimerClientCmd, while mOnlineTime below has only 32.
        /// </summary>
        public ulong mGameSecTime;
    }

    public const byte ZERO_TIMER_CLIENT = 5;
    [Received] public sealed class stZeroTimerClientCmd() : stTimerClientCmd(ZERO_TIMER_CLIENT) { public uint mOnlineTime; }

    /// <summary>
    /// These three add no fields. The numbers interleave with those above, so 1 to 6 are all taken
    /// and the next free one is 7.
    /// </summary>
    public const byte REQUESTUSERGAMETIME_TIMER_CLIENT = 2, PING_TIMER_CLIENT = 4, UPDATE_T_CLIENT = 6;
    public sealed class stRequestUserGameTimeTimerClientCmd() : stTimerClientCmd(REQUESTUSERGAMETIME_TIMER_CLIENT);
    public sealed class stPingTimeTimerClientCmd() : stTimerClientCmd(PING_TIMER_CLIENT);
    public sealed class stUpdateTClientCmd() : stTimerClientCmd(UPDATE_T_CLIENT);
}
