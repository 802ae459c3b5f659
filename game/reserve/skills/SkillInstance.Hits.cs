/*
 * Decides who is hit and builds the messages about it. Blows, charges and touching effects bring
 * in characters; GetAttackTarget narrows them by side and number, and SendSkillTriggerColliderCmd
 * fills a message from the template given to SetSendCmd. Hits through _DartleHitDelegate are also
 * counted in mAttackDic and mAttackedCount, so that they strike a person once per use; blows and
 * charges do not pass these counters. Messages leave through PropSendCmd.
 */
using System.Numerics;
using Orvelund.Net;
using static Orvelund.Net.UserMagicClientCmd;

namespace Orvelund.Game;

public enum ESkillEndType { ESET_Common, ESET_GiveUp, ESET_Interrupt, ESET_Cast }

// Who is hit, how often, and what a server hears of it.
partial class SkillInstance
{
    readonly Dictionary<Character, uint> mAttackDic = [];
    uint mAttackedCount;
    stAttackMagicClientCmd mSendAttackCmd = new();

    /// <summary>What every message about a hit begins with.</summary>
    public void SetSendCmd(stAttackMagicClientCmd template) => mSendAttackCmd = template;

    /// <summary>Those for whom the skill is, as many as it can hit at once.</summary>
    public List<Character> GetAttackTarget(List<Character> characters)
    {
        // Somebody without a team is never an enemy, but is a friend of an owner who has none
        // either; other target types take everybody.
        var meant = mSkillData!.GetTargetType() switch
        {
            EAttackTargetType.EType_Enemy => characters.FindAll(one => one.GetOwnTeam() is { } team && team == mSkillOwner!.GetOppositeTeam()),
            EAttackTargetType.EType_Friend => characters.FindAll(one => one.GetOwnTeam() == mSkillOwner!.GetOwnTeam()),
            _ => characters
        };
        int most = (int)mSkillData.GetAtkCount();
        // Keeps the order of the list: of five people and a count of 3, the first three remain.
        return meant.Count > most ? meant.GetRange(0, most) : meant;
    }

    bool _IsCanAttackNpc(Character who) => mAttackDic.GetValueOrDefault(who) == 0;
    /// <returns>whether that was the last hit of this use</returns>
    bool _UpdateAttackedList(Character who)
    {
        // Counts per person and in total; with an attack count of 3 the third hit returns true,
        // whoever it strikes.
        mAttackDic[who] = mAttackDic.GetValueOrDefault(who) + 1;
        return ++mAttackedCount >= mSkillData!.GetAtkCount();
    }

    // ---- charges, shots and what they run into
    void _ChargeDelegate(bool ishit, Character? attackednpc)
    {
        if (!mIsPlaying) return;
        if (ishit && attackednpc != null) SendSkillTriggerColliderCmd([attackednpc], attackednpc.GetAvatarObj.PropObjPos);
        // Goes out after a charge that met nobody, too.
        PropSendCmd(new stDelSkillOBjClientCmd { userTempID = mSkillOwner!.PropTempID, id = PropSkillRecordID });
    }

    /// <summary>Hits everybody in reach whom this use has not hit yet.</summary>
    void _DartleHitDelegate(List<Character> npcs)
    {
        var hit = new List<Character>();
        foreach (var who in GetAttackTarget(npcs))
        {
            if (!_IsCanAttackNpc(who)) continue;
            hit.Add(who);
            // The hit that fills the count ends the search but is still sent, as it was added
            // before.
            if (_UpdateAttackedList(who)) break;
        }
        if (hit.Count > 0) SendSkillTriggerColliderCmd(hit, hit[0].GetAvatarObj.PropObjPos);
    }
    void _DartleStopDelegate() => StopSkill();

    /// <param name="other">nothing is the ground</param>
    public EEffectCollType _OnSkillCollider(EffectObjectBase effect, ObjectBase? other, Vector3 pos)
    {
        if (mSkillOwner == null) return EEffectCollType.eColType_None;
        switch (other)
        {
            // People do not stop an effect: it is neither removed nor told of a collision, and
            // flies on to the next.
            case Character who:
                if (mIsNfyToServer) _DartleHitDelegate([who]);
                return EEffectCollType.eColType_None;
            case { PropObjType: EObjectType.InitObj }: return EEffectCollType.eColType_InitObj;
            // Ground and rooms end the effect, which also leaves mHasEffectGroup.
            case null or Room:
                _Remove(effect);
                return other == null ? EEffectCollType.eColType_Terrain : EEffectCollType.eColType_SceneObj;
            default: return EEffectCollType.eColType_None;
        }
    }

    // ---- messages
    public void SendSkillTriggerColliderCmd(List<Character>? target, Vector3 damagepos)
    {
        // An empty or missing list sends nothing, nor does a first target without a model.
        if (target is not [var first, ..] || first.GetAvatarObj.PropTransform is not { } model) return;
        var hit = new stAttackMagicClientCmd();
        // Works on a new message, so that the values of this hit are not written into the
        // template. The place goes out in hundredths, with Z negated and Y as 0 unless the first
        // target's model stands above 0.
        hit.CopyData(mSendAttackCmd, false);
        (hit.dwDefenceTempID, hit.attackPart) = (first.PropTempID, 0);           // whole people, whatever the template says
        (hit.xDes, hit.yDes, hit.zDes) = (_Hundredths(damagepos.X), _Hundredths(-damagepos.Z), model.Position.Y > 0 ? _Hundredths(damagepos.Y) : 0);
        // The number travels as a byte: of 300 targets 255 are named, and the list is cut to the
        // same length.
        hit.num = (byte)Math.Min(target.Count, byte.MaxValue);
        hit.dwTempIDList = [.. target.Take(hit.num).Select(one => new stAttInfo
        {
            dwTempID = one.PropTempID,
            byDirect = (ushort)(MathTools.CalDirectionToAngle(one.GetAvatarObj.PropObjPos - damagepos) * 100)
        })];
        PropSendCmd(hit);
    }
    /// <summary>
    /// Goes through int so that negative places keep their bits: -1.5 becomes -150 and is sent as
    /// 4294967146.
    /// </summary>
    static uint _Hundredths(float value) => unchecked((uint)(int)(value * 100));

    public void SendStopSkillCmd(ESkillEndType stoptype) =>
        PropSendCmd(new stAttackMagicEndClientCmd
        {
            dwUserTempID = mSkillOwner!.PropTempID,
            seq = mCurInstID,
            wdMagicType = (ushort)PropSkillRecordID,
            endtype = (byte)stoptype
        });

    /// <summary>Where messages go: to the server, unless somebody else answers for it.</summary>
    public Action<stNullClientCmd> PropSendCmd { get; set; } = static message => NetSystem.Instance.SendCmd(message);
}
