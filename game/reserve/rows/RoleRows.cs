/*
 * Holds rows for roles: their models, values, unlocking, and gains by level or score. The declared
 * order of the fields is the order of the bytes, so a new field that comes in the bytes must go
 * where they have it. Names and descriptions are filled in by LoadYYBText after the read.
 */
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

public sealed class RoleRecord : ByteRow
{
    public uint mRoleInfoID;
    [Wide(256)] public string mModelResPath = "", mDefaultEquipStr = "", mDefaultSkillStr = "";
    [Per(100)] public float mRoleScale;
    public uint mRoleUIImg;
}

public sealed class RoleInfoRecord : ByteRow
{
    public uint mRoleInfoID, YYBIDRoleName, mNorSkillID, mAttSkillID, mTextureName, mGoldPrice, mDiamondPrice, mHead, mItemId, mDefaultFashionID, mWeaponID;
    [Wide(64)] public string mSceneResName = "", mSceneModelPos = "";
    public uint mRoleUIImg;
    [Held] public string mRoleName = "";

    public override void LoadYYBText() => Translate(ref mRoleName, YYBIDRoleName);
}

public sealed class RolePropertyRecord : ByteRow
{
    public uint mRoleInfoID, mAttackMin, mAttackMax, mDefenseValue, mMaxLife;
    /// <summary>
    /// Per stands once but holds for all ten values of this declaration; a value with another scale
    /// needs its own.
    /// </summary>
    [Per(1000)]
    public float mDamage, mInjury, mCritical, mCriticalResistance, mCriticalmDamageResistance, mBloodSucking, mGiddy, mGiddyResistance, mBounce, mMoveSpeed;
}

public sealed class CreateRoleRecord : ByteRow
{
    public uint mDutyID, mNameYYBID, mDesYYBID;
    public byte mOpenMark;
    [Held] public string RoleName = "", DutyDes = "";

    /// <summary>
    /// Only 1 counts as open, so 0 and 2 are both closed.
    /// </summary>
    public bool IsOpened => mOpenMark == 1;
    public override void LoadYYBText()
    {
        Translate(ref RoleName, mNameYYBID);
        Translate(ref DutyDes, mDesYYBID);
    }
}

public sealed class SelectRoleRecord : ByteRow
{
    public uint mID, YYBIDName, YYBIDDes;
    public byte mIsOpen;
    [Wide(1024)] public string mSceneResName = "";
    [Wide(512)] public string mRoleResName = "";
    [Wide(256)] public string mSceneLeftPos = "", mSceneCenterPos = "", mSceneRightPos = "";
    public uint mRoleInfoID, mUnLockType;
    /// <summary>
    /// Has no Per, unlike the other float fields of these rows.
    /// </summary>
    public float mUnLockNeedNum;
    [Wide(512)] public string mShareName = "";
    [Held] public string mRoleName = "", mRoleDes = "";

    public override void LoadYYBText()
    {
        Translate(ref mRoleName, YYBIDName);
        Translate(ref mRoleDes, YYBIDDes);
    }
}

public sealed class UpgradeExpRecord : ByteRow
{
    /// <summary>
    /// RowStore.Find compares mRoleId alone and gives the first match, so when a role has several
    /// levels stored, go through RowStore.All and compare mLevel too.
    /// </summary>
    public uint mRoleId, mLevel, mExp;
    [Per(1000)] public float mAddAttack, mAddLife, mAddAttackSpeed;
}

public sealed class FightScoreRecord : ByteRow
{
    public uint mLevel, mScoreNumMin, mScoreNumMax;
    [Per(1000)] public float mAddAttack, mAddLife, mAddAttackSpeed, mAddMoveSpeed, mAddModelZoom;
    /// <summary>
    /// Stands apart as a whole number, outside the Per of the five gains above.
    /// </summary>
    public uint mAddVerticalVision;
}
