/*
 * Hangs an effect on a node of its owner, chosen by the slot number in the effect's table row.
 * InitEffectData takes the slot and SetMountCharacter the owner. The model may be ready before or
 * after the owner is known, so both SetMountCharacter and _OnObjResLoadFinish lead to _Mount. When
 * _CalEffectSlotToTrans finds no node, the parent stays as it was.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Where an effect hangs on its owner.</summary>
public enum EEffectSlotType
{
    EEST_None = 0,
    /// <summary>
    /// Table rows are cast to these numbers, and members without a value count on from the one
    /// before: EEST_GunPos is 107, EEST_LHand 114. A member put in between would shift those after
    /// it.
    /// </summary>
    EEST_Root = 101, EEST_Head, EEST_Buff, EEST_LeftHand, EEST_RightHand, EEST_HitPoint, EEST_GunPos,
    EEST_Weapon = 110, EEST_Weapon01, EEST_Weapon02, EEST_RHand, EEST_LHand
}

/// <summary>An effect that hangs on somebody.</summary>
public class EffectObjectMount : EffectObjectBase
{
    ObjectBase? mOwnerObj;
    EEffectSlotType mSlotType;

    public override void InitEffectData(uint instId, RecordEffect record)
    {
        base.InitEffectData(instId, record);
        mSlotType = (EEffectSlotType)mEffectRecord!.EffectSlot;
    }

    public void SetMountCharacter(ObjectBase? owner)
    {
        mOwnerObj = owner;
        if (IsCreateObj()) _Mount();
    }
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        // An effect removed while it was loading is not hung up any more.
        if (!IsCanReclaim) _Mount();
    }
    void _Mount() { if (_CalEffectSlotToTrans() is { } slot) SetParent(slot); }

    Node? _CalEffectSlotToTrans()
    {
        if (mOwnerObj == null) { LoggerHelper.Warning("待挂载特效的对象不存在！"); return null; }
        if (mOwnerObj.PropEngineObj is not { } owner) { LoggerHelper.Warning("待挂载特效的角色不存在！"); return null; }
        // Only an avatar has slots; another owner lends its own node, whatever the slot number.
        if (owner is not EngineAvatar avatar) return owner.PropTransform;
        return mSlotType switch
        {
            EEffectSlotType.EEST_Root => avatar.PropTransform,
            EEffectSlotType.EEST_Head or EEffectSlotType.EEST_Buff or EEffectSlotType.EEST_LeftHand => avatar.GetLeftHand(),
            EEffectSlotType.EEST_RightHand => avatar.GetRightHand(),
            EEffectSlotType.EEST_HitPoint => avatar.GetHitTrans(),
            EEffectSlotType.EEST_GunPos => avatar.GetGunTrans(),
            EEffectSlotType.EEST_Weapon => _Bone(avatar, EAvatarSlot.weapon),
            EEffectSlotType.EEST_Weapon01 => _Bone(avatar, EAvatarSlot.weapon01),
            EEffectSlotType.EEST_Weapon02 => _Bone(avatar, EAvatarSlot.weapon02),
            EEffectSlotType.EEST_RHand => _Bone(avatar, EAvatarSlot.Rhand),
            EEffectSlotType.EEST_LHand => _Bone(avatar, EAvatarSlot.Lhand),
            _ => null
        };
    }
    static Node? _Bone(EngineAvatar avatar, EAvatarSlot slot) => AvatarSlotManager.GetSlotBySlotType(slot, avatar.PropSceneObject);

    protected override void _Forget()
    {
        base._Forget();
        mOwnerObj = null;
    }
}
