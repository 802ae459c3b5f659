namespace Orvelund.Game;

/// <summary>Where an effect hangs on its owner.</summary>
public enum EEffectSlotType
{
    EEST_None = 0,
    EEST_Root = 101, EEST_Head, EEST_Buff, EEST_LeftHand, EEST_RightHand, EEST_HitPoint, EEST_GunPos,
    EEST_Weapon = 110, EEST_Weapon01, EEST_Weapon02, EEST_RHand, EEST_LHand
}

/// <summary>An effect that hangs on somebody.</summary>
public class EffectObjectMount : EffectObjectBase
{
    public EffectObjectMount() => mEffectObjType = EEffectType.Mount;
    public void SetMountCharacter(ObjectBase? owner) { }
}
