/*
 * Lays the base for research messages: stDevelopmentClinetCmd joins RESEARCH_CLIENT_CMD to a
 * message number, three constants supply such numbers, and a wire record holds three uint values.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 56: research.</summary>
public static class DevelopmentClinetCmd
{
    public const byte RESEARCH_TANKS_CLIENT = 1, RESEARCH_REQ_CLIENT = 2, RESEARCH_RET_CLIENT = 3;

    public sealed class stDevelopmentRember : WireRecord { public uint num, tankid, getLen; }

    public class stDevelopmentClinetCmd(byte number = 0) : stNullClientCmd(RESEARCH_CLIENT_CMD, number);
}
