using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// One use of an older skill: it plays the events of its timeline, keeps the effects that it has called, finds whom they reach, and tells a server.
/// What a hit does to somebody is the server's answer. Reset it before its next use.
/// </summary>
public sealed partial class SkillInstance
{
    public const byte cINVALID_SKILL_INST_ID = 0;

    SkillRecordData? mSkillData;
    SkillConfigData? mSkillConfigData;
    Character? mSkillOwner;
    byte mCurInstID;
    bool mIsPlaying, mIsNfyToServer = true;
    int mCurSkillEvtIndex;
    float mPlayedTime;                                     // milliseconds
    float mSkillRange = 1, mSkillRechargeTime;             // share of the full range; seconds
    Vector3 mSkillDirection, mCastSkillPostion, mSpecifiedPostion;
    float mCastSkillEulerY, mSpecifiedEulerY;

    public byte PropCurSkillInstID => mCurInstID;
    public uint PropSkillRecordID => mSkillData?.GetID() ?? 0;
    public Character? PropOwner => mSkillOwner;
    public Vector3 PropSkillDir => mSkillDirection;
    public Vector3 PropSpecifiedPostion => mSpecifiedPostion;
    public float PropCurSkillRange => mSkillRange;
    /// <summary>The owner still has to recover.</summary>
    public bool PropIsInRecoveryFrames => mIsPlaying && mPlayedTime < mSkillData!.GetRecoveryFramesTime();
    public bool PropIsInPublicSkillCD => mIsPlaying && mPlayedTime < mSkillData!.GetPublicCDTime();
    public bool IsSkillInstEnd() => !mIsPlaying;

    /// <param name="isNfyToServer">hits are found and told</param>
    /// <param name="skillrange">how far the skill is thrown, as a share of its full range</param>
    /// <returns>whether there is everything that a use needs; else nothing has changed</returns>
    public bool InitSkillData(Character? skillOwner, byte instID, SkillConfigData? skillConfig, SkillRecordData? skilldata,
        bool isNfyToServer, Vector3 skilldir, float skillrange)
    {
        if (skillOwner == null || skillConfig == null || skilldata == null) return false;
        (mSkillOwner, mCurInstID, mSkillConfigData, mSkillData, mIsNfyToServer) = (skillOwner, instID, skillConfig, skilldata, isNfyToServer);
        mSkillDirection = Space.Direction(skilldir with { Y = 0 });
        mCastSkillPostion = skillOwner.GetAvatarObj.PropObjPos;
        (mAttackedCount, mSkillRechargeTime, mSkillRange) = (0, 0, Math.Clamp(skillrange, 0.01f, 1));
        if (isNfyToServer && skillOwner.IsMainRole() && !skilldata.IsSelectDirSkill()) mSkillDirection = _Ahead(skillOwner.GetAvatarObj.PropRotY);
        return true;
    }

    public void SetNotify(bool isNfyToServer) => mIsNfyToServer = isNfyToServer;
    public void SetSkillRechargeTime(uint milliseconds) => mSkillRechargeTime = milliseconds / 1000f;
    public uint GetSkillRechageTime() => (uint)(mSkillRechargeTime * 1000);
    /// <summary>Sets place and turn for skills that work at a place of their own.</summary>
    public void SetTriggerSkillData(Vector3 pos, float rotatey) => (mSpecifiedPostion, mSpecifiedEulerY) = (pos, rotatey);
    public void _ResetSpecifiedPostion(float maxrange)
    {
        if (mSkillOwner != null) mSpecifiedPostion = mSkillOwner.PropPosition + mSkillDirection * maxrange * mSkillRange;
    }

    public bool StartSkill()
    {
        if (mSkillOwner == null) return false;
        mIsPlaying = true;
        mCastSkillEulerY = mSkillOwner.GetAvatarObj.PropRotY;
        _UpdateSkillEvents();
        return true;
    }

    public void UpdateSkillInst()
    {
        if (!mIsPlaying) return;
        mPlayedTime += App.Current.Clock.Step * 1000;
        _UpdateSkillEvents();
        _UpdateCharge();
        _UpdateEffects();
        if (mCurSkillControlType == ESkillCtrlType.ESCT_Dartle && mSkillOwner!.IsDead()) _DartleStopDelegate();
        else if (mPlayedTime > mSkillData!.GetLastTime()) _EndSkill();
    }

    /// <summary>Jumps ahead, never back.</summary>
    public void SetCurSkillPlayedTime(uint value)
    {
        if (mSkillData == null || value > mSkillData.GetLastTime() || value <= mPlayedTime) return;
        mPlayedTime = value;
        _UpdateSkillEvents();
    }

    void _UpdateSkillEvents()
    {
        while (mCurSkillEvtIndex < mSkillConfigData!.GetEventCount()
            && mSkillConfigData.GetEvent(mCurSkillEvtIndex) is var evt && evt.GetStartTimePos() <= mPlayedTime)
        {
            mCurSkillEvtIndex++;
            _HandleSkillEvent(evt);
        }
    }

    // ---- the end
    void _EndSkill()
    {
        if (mCharge != null) _ChargeDelegate(false, null);
        (mIsPlaying, mCharge) = (false, null);
        ClearUsingSkill();
    }

    public void StopSkill()
    {
        _EndSkill();
        if (mSkillOwner?.IsDead() == false) mSkillOwner.PlayAnim(EAnimState.Run);
    }

    /// <summary>Drops the events that have not begun and ends the effects that can be broken off; the use itself goes on to its end.</summary>
    public void InterruptSkill()
    {
        if (mSkillData?.IsCanInterruptSkill() != true) return;
        mCurSkillEvtIndex = mSkillConfigData!.GetEventCount();
        _StopEffects(static evt => evt.PropCanInterruptEffect);
    }

    public void ClearUsingSkill() => _StopEffects(static _ => true);

    public void ResetInstData()
    {
        ClearUsingSkill();
        mAttackDic.Clear();
        mSendAttackCmd = new();
        (mSkillOwner, mSkillData, mSkillConfigData, mCharge, mCurSkillControlType) = (null, null, null, null, ESkillCtrlType.ESCT_None);
        (mCurInstID, mIsPlaying, mIsNfyToServer, mCurSkillEvtIndex, mAttackedCount) = (cINVALID_SKILL_INST_ID, false, true, 0, 0);
        (mPlayedTime, mSkillRange, mSkillRechargeTime, mCastSkillEulerY, mSpecifiedEulerY) = (0, 1, 0, 0, 0);
        mSkillDirection = mCastSkillPostion = mSpecifiedPostion = default;
    }

    static Vector3 _Ahead(float yaw) => new(MathF.Sin(yaw * Space.Degree), 0, MathF.Cos(yaw * Space.Degree));
}
