/*
 * Feeds the older skill system with a small set of rows and plays the server's part. Load sends
 * the rows through OlderRows as bytes and then lets SkillSystem load from them; Use needs that to
 * have happened, and a scene that holds the targets. Use starts one skill, and each attack message
 * the skill sends comes straight back as damage to the people it names, while the caller's list
 * collects the messages.
 */
using System.Numerics;
using Orvelund.Game;
using Orvelund.Game.ByteRows;
using static Orvelund.Net.UserMagicClientCmd;

namespace Orvelund.Tests;

/// <summary>Three older skills as the bytes of their rows, and a server that answers every hit.</summary>
static class OlderSkills
{
    /// <summary>
    /// These are the ids of the rows below, both wdID and mSkillCfgID.
    /// </summary>
    public const uint Sweep = 1, Charge = 2, Volley = 3;

    public static void Load()
    {
        OlderRows.Load(
            new SkillBaseRecord { wdID = 1, pstrName = "Sweep", wdAtkCount = 2, dwTarget = 1, wdFollowOwner = 1, dwLastTime = 900, wdRecoveryFramesTime = 400 },
            new SkillBaseRecord { wdID = 2, pstrName = "Charge", wdAtkCount = 1, dwTarget = 1, wdFollowOwner = 1, dwLastTime = 1200, dwPublicCD = 300 },
            new SkillBaseRecord { wdID = 3, pstrName = "Volley", wdAtkCount = 3, dwTarget = 1, wdFollowOwner = 1, dwLastTime = 1500, wInterruptSkill = 1 });
        // The last number of an event is the id of a row in one of the tables below. In Volley,
        // 200-2-3 to 650-2-6 name the effects 3 to 6, the four shots, with 150 between one and the
        // next.
        OlderRows.Load(
            new SkillConfigRecord { mSkillCfgID = 1, mSkillCfgEvts = "300-5-1;0-1-1;100-2-1;100-3-1" },
            new SkillConfigRecord { mSkillCfgID = 2, mSkillCfgEvts = "0-1-2;0-4-1;600-1-1;600-2-2" },
            new SkillConfigRecord { mSkillCfgID = 3, mSkillCfgEvts = "0-4-2;0-1-1;200-2-3;350-2-4;500-2-5;650-2-6" });
        OlderRows.Load(new SkillEvtAniRecord { mSkillAniID = 1, mSkillActionID = (uint)EAnimState.Attack, mSkillSpeed = 100 }, new SkillEvtAniRecord { mSkillAniID = 2, mSkillActionID = (uint)EAnimState.Run, mSkillSpeed = 100 });
        OlderRows.Load(new SkillEvtSoundRecord { mSkillSoundID = 1, mSkillSoundResID = 2001 });
        OlderRows.Load(new SkillEvtCtrlRecord { mSkillCtrlID = 1, mCtrlType = 2, mPara1 = 900, mPara2 = 1200, mPara3 = 120 }, new SkillEvtCtrlRecord { mSkillCtrlID = 2, mCtrlType = 4 });
        OlderRows.Load(new SkillEvtDamageRecord { mSkillDamageID = 1, mDamageRange = "3-350-140", mLoop = 1, mLoopTime = 200, mLoopCount = 1 });
        OlderRows.Load(
            new SkillEvtEffectRecord { mSkillEffectID = 1, mUseEffectID = 130 },
            new SkillEvtEffectRecord { mSkillEffectID = 2, mUseEffectID = 139 },
            Shot(3, 111, ETrailShape.EType_StraightLine, 1600, 0),
            Shot(4, 114, ETrailShape.EType_StraightLine, 1600, 4),
            Shot(5, 113, ETrailShape.EType_Parabola, 900, 0),
            Shot(6, 113, ETrailShape.EType_Parabola, 700, 356));
        SkillSystem.Instance.LoadAll();
    }

    /// <summary>
    /// The shots share shape, offset and reach and differ only in what is passed in.
    /// </summary>
    static SkillEvtEffectRecord Shot(uint id, uint effect, ETrailShape trail, uint speed, uint angle) => new()
    {
        mSkillEffectID = id,
        mUseEffectID = effect,
        mColliderShape = "2-60",
        mOffset = "50,0",
        mFlySpeed = speed,
        mFlyMaxDis = 700,
        mFlyAngle = angle,
        mTrail = (uint)trail,
        mIsDestoryOnInterrupt = 1
    };

    /// <summary>Begins the skill. Everybody whom the messages name is hurt; their numbers are kept.</summary>
    public static SkillInstance Use(FighterActor owner, uint skill, List<stAttackMagicClientCmd> heard)
    {
        var use = new SkillInstance();
        // The answer has to be in place before StartSkill, or messages sent at the start would
        // find nobody.
        use.PropSendCmd = message =>
        {
            if (message is not stAttackMagicClientCmd hit) return;
            // Noted before the damage, so the list has the message whatever the blow leads to.
            heard.Add(hit);
            foreach (var target in hit.dwTempIDList!) MainSceneSystem.Instance.GetCharacterByID(target.dwTempID)!.OnBeHit_CommonDamage(40, owner);
        };
        use.InitSkillData(owner, 1, SkillSystem.Instance.GetSkillCfgData(skill), SkillSystem.Instance.GetSkillRecordData(skill), true, Vector3.UnitX, 1);
        use.StartSkill();
        return use;
    }
}
