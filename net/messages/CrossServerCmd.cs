/*
 * Defines the messages of the arena: joining and leaving the queue, asking about one's standing,
 * and hearing of entry, opening and results. Each class passes its constant, 1 to 6, through
 * stAbattoirClientCmd to stNullClientCmd, together with the family number. Where a class bears
 * both Sent and Received, request and reply share one set of fields, so a handler has to know from
 * the direction which values count.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 54: the arena in which players of all servers meet.</summary>
public static class CrossServerCmd
{
    public class stAbattoirClientCmd(byte number = 0) : stNullClientCmd(ABATTOIR_CLIENT_CMD, number);

    public const byte JOIN_ABATTOIR_QUEUE_CLIENT = 1;
    [Sent, Received]
    public sealed class stJoinAbattoirQueueClientCmd() : stAbattoirClientCmd(JOIN_ABATTOIR_QUEUE_CLIENT)
    {
        public uint mJAQC_Score, mJAQC_Win, mJAQC_AvgTime;
        public byte mJAQC_Result;
    }

    public const byte QUIT_ABATTOIR_QUEUE_CLIENT = 2;
    public sealed class stQuitAbattoirQueueClientCmd() : stAbattoirClientCmd(QUIT_ABATTOIR_QUEUE_CLIENT);

    public const byte QUERY_ABATTOIR_INFO_CLIENT = 3;
    [Sent, Received]
    public sealed class stQueryAbattoirInfoClientCmd() : stAbattoirClientCmd(QUERY_ABATTOIR_INFO_CLIENT)
    {
        public uint mQAIC_Score, mQAIC_Win, mQAIC_EnterCount, mQAIC_BuyCount;
        public byte mQAIC_IsInQueue, mQAIC_IsOpen;
    }

    public const byte NOTICE_ABATTOIR_ENTER_CLIENT = 4;
    public sealed class stNoticeAbattoirEnterClientCmd() : stAbattoirClientCmd(NOTICE_ABATTOIR_ENTER_CLIENT);

    public const byte RESULT_ABATTOIR_FIGHT_CLIENT = 5;
    [Received]
    public sealed class stResultAbattoirFightClientCmd() : stAbattoirClientCmd(RESULT_ABATTOIR_FIGHT_CLIENT)
    {
        public byte mRAFC_IsWin;
        /// <summary>
        /// Signed, so a fight can also lower the score. Adding it to the uint mRAFC_CurScore gives
        /// a long in C#, and storing that in a uint again needs a cast.
        /// </summary>
        public int mRAFC_AddScore;
        public uint mRAFC_CurScore;
    }

    public const byte NOTICE_ABATTOIR_OPEN_CLIENT = 6;
    [Sent, Received]
    public sealed class stNoticeAbattoirOpenClientCmd() : stAbattoirClientCmd(NOTICE_ABATTOIR_OPEN_CLIENT)
    {
        public byte mNAOL_IsOpen;
    }

    /// <summary>
    /// ART_Succeed is 0, so a result byte that was never set reads as success.
    /// </summary>
    public enum AbattoirResultType { ART_Succeed, ART_LevelTooLow, ART_LevelTooHigh, ART_NotOpen }
}
