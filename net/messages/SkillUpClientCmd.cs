/*
 * Declares the skill messages: the server lists skill groups with their levels, the client asks to
 * raise a group to a target level, and the server answers with a flag, group and level.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 8: skills grow.</summary>
public static class SkillUpClientCmd
{
    /// <summary>A group of skills and how far it has grown.</summary>
    public sealed class stSkillupInfo : WireRecord { public ushort mSkillGroupId, mSkillGroupLv; }

    public class stSkillUpClientCmd(byte number = 0) : stNullClientCmd(SKILLUP_CLIENT_CMD, number);

    public const byte SENDSKILLUP_S2C_CLENT = 1;
    [Received]
    public sealed class stSendSkillupS2CCmd() : stSkillUpClientCmd(SENDSKILLUP_S2C_CLENT)
    {
        public ushort mNum;
        /// <summary>
        /// Unlike most lists here it may be null, which Absent = true goes with, so check for null
        /// before looping over it.
        /// </summary>
        [Counted(nameof(mNum), Absent = true)] public stSkillupInfo[]? mskillUpinfos;
    }

    public const byte UPGRADESKILLUP_C2S_CLENT = 2;
    [Sent] public sealed class stUpgradeSkillupC2SCmd() : stSkillUpClientCmd(UPGRADESKILLUP_C2S_CLENT) { public ushort mGroupID, mTarGrouplv; }

    public const byte UPGRADESKILLUPRET_S2C_CLENT = 3;
    [Received]
    public sealed class stUpgradeSkillupRetS2CCmd() : stSkillUpClientCmd(UPGRADESKILLUPRET_S2C_CLENT)
    {
        public ushort mFlag, mGroupId, mGroupLv;
    }
}
