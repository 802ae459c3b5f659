/*
 * Defines the pet and mount messages, the pet record they carry and the enums for their codes. A
 * message passes its number through stPetClientCmd, which joins it to PET_CLIENT_CMD for
 * stNullClientCmd. Only stDelPetPetClientCmd and stHorseChangeClientCmd bear a direction mark, and
 * the lists have no Counted link to their count fields.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 29: pets and mounts.</summary>
public static class PetClientCmd
{
    public sealed class stPetData
    {
        public uint mTempid, mId;
        public string mName = "";
        public byte mLv;
        public ulong mHp, mMaxhp;
        public uint mAtk, mNpcatt, mdef, mMdef;
        public ushort mAi;
        public uint mDeathTime;
        public petType mType;
        public uint mPetexp;
    }

    public class stPetClientCmd(byte number = 0) : stNullClientCmd(PET_CLIENT_CMD, number);

    public const byte SETAI_PET_CLIENT = 1, REQUESTDATA_PET_CLIENT = 2;
    public sealed class stSetAIPetClientCmd() : stPetClientCmd(SETAI_PET_CLIENT);
    public sealed class stRequestDataPetClientCmd() : stPetClientCmd(REQUESTDATA_PET_CLIENT) { public petType type; }

    public const byte REFRESHDATA_PET_CLIENT = 3;
    public sealed class stRefreshDataPetClientCmd() : stPetClientCmd(REFRESHDATA_PET_CLIENT)
    {
        public ushort mNum;
        public byte mType;
        /// <summary>
        /// Stays null until someone sets it, and nothing here ties it to mNum, so check for null
        /// before looping up to that number.
        /// </summary>
        public stPetData[]? info;
    }

    public const byte CHANGENAME_PET_CLIENT = 4, DELPET_PET_CLIENT = 6, SETTARGET_PET_CLIENT = 11;
    public sealed class stChangeNamePetClientCmd() : stPetClientCmd(CHANGENAME_PET_CLIENT) { public petType mType; public string mName = ""; }
    /// <summary>
    /// mType is a plain byte here, while the neighbouring messages declare it as petType, so
    /// comparing it with a member takes a cast.
    /// </summary>
    [Received] public sealed class stDelPetPetClientCmd() : stPetClientCmd(DELPET_PET_CLIENT) { public byte mType; public uint mId; }
    public sealed class stSetTargetPetClientCmd() : stPetClientCmd(SETTARGET_PET_CLIENT) { public petType mType; public uint mTargetType, mId; }

    public const byte HP_EXP_PET_CLIENT = 12;
    public sealed class stHpExpPetClientCmd() : stPetClientCmd(HP_EXP_PET_CLIENT)
    {
        public petType mType;
        public uint mId;
        public ulong mHp;
        public uint mExp;
    }

    public const byte HORSE_LIST_CLIENT = 21;
    /// <summary>
    /// The list can be null even though mNum reads 0, so testing the count alone is enough only if
    /// whoever fills the message sets both.
    /// </summary>
    public sealed class stHorseListClientCmd() : stPetClientCmd(HORSE_LIST_CLIENT) { public ushort mNum; public ushort[]? mInfo; }

    public const byte HORSE_CHANGE_CLIENT = 22;
    [Sent]
    public sealed class stHorseChangeClientCmd() : stPetClientCmd(HORSE_CHANGE_CLIENT)
    {
        public ushort mHorseID;
        public uint mUser;
        public ushort mMovespeed;
    }

    public const byte HORSE_UPGRADE_CLIENT = 23;
    public sealed class stHorseUpgradeClientCmd() : stPetClientCmd(HORSE_UPGRADE_CLIENT) { public byte mRet; public ushort mItemnum; }

    /// <summary>
    /// The byte base makes a petType field one byte wide. Values run from 0 to 7, and a fresh field
    /// reads as PET_TYPE_NOTPET.
    /// </summary>
    public enum petType : byte
    {
        PET_TYPE_NOTPET, PET_TYPE_RIDE, PET_TYPE_PET, PET_TYPE_SUMMON, PET_TYPE_TOTEM, PET_TYPE_GUARDNPC, PET_TYPE_SEMI, PET_TYPE_CARTOON
    }

    /// <summary>
    /// These are int values, but stPetData holds mAi as a ushort, so a cast is needed. PETAI_MAX is
    /// 6, the number of modes before it.
    /// </summary>
    public enum petAIMode
    {
        PETAI_MOVE_FOLLOW, PETAI_MOVE_STAND, PETAI_ATK_PUTUP, PETAI_ATK_ACTIVE, PETAI_ATK_PASSIVE, PETAI_ATK_NOATK, PETAI_MAX
    }

    /// <summary>
    /// eRefreshTypeNum is 3, the count of the real members, so a new kind belongs before it.
    /// </summary>
    public enum enumRefreshType { eSummonPet, ePetList, eDeathPet, eRefreshTypeNum }

    /// <summary>
    /// Zero is the failure here and 1 the success, so an mRet that was never set reads as an error.
    /// </summary>
    public enum eHorseUpgradeRet
    {
        eHorseUpgradeRet_err, eHorseUpgradeRet_succ, eHorseUpgradeRet_no_item, eHorseUpgradeRet_no_itemnum, eHorseUpgradeRet_maxlv
    }
}
