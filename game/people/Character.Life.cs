/*
 * Turns blows, cures and kills into changes of CurHp and CurAnger, and moves a character between
 * alive and dead. OnBeHit_CommonDamage goes to SubCurHp, which either lowers the points and adds
 * anger, or sets them to 0 and calls OnDead. OnDead sets mIsDead and strips skills and buffs;
 * OnRecover clears the flag and grants the passive skills again. InitObj hands
 * _OnCharacterAttrsChanged to the attribute container, so a changed maximum comes back here.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// Hit points, anger, blows, and sitting down for good.
public partial class Character
{
    float _Value(EAttribute id) => PropAttrContainer.GetAttrFloatValue(id);

    public bool IsDead() => mIsDead;
    /// <summary>
    /// A maximum of 0 or less gives 0 instead of a division by zero.
    /// </summary>
    public float GetHpPercent() => _Value(EAttribute.MaxHp) is > 0 and var most ? Math.Clamp(_Value(EAttribute.CurHp) / most, 0, 1) : 0;
    public int GetHpPercentToThrouand() => (int)(GetHpPercent() * 1000);
    public int GetCurHpInt() => PropAttrContainer.GetAttrFloatCeilValue(EAttribute.CurHp);
    public bool IsHpFull() => GetCurHpInt() == PropAttrContainer.GetAttrFloatCeilValue(EAttribute.MaxHp);
    /// <summary>Less than 90 % of the hit points are left; a few missing ones decide nothing.</summary>
    public bool IsTired => GetHpPercent() < 0.9f;
    /// <summary>Less than 30 % of the hit points are left: one or two more blows, and help comes too late.</summary>
    public bool IsInDanger => !mIsDead && GetHpPercent() < 0.3f;
    public void ShowHpUI() => mRoleHeadUIMono?.SetHpVisible(true);
    public void HideHpUI() => mRoleHeadUIMono?.HideHp();

    public void AddCurHp(int value)
    {
        // The cure is cut to what is missing: 25 at 90 of 100 adds 10. The inner Max keeps a
        // maximum below the current points from turning a cure into a loss.
        PropAttrContainer.AddAttrFloatValue(EAttribute.CurHp, MathF.Min(value, MathF.Max(0, _Value(EAttribute.MaxHp) - _Value(EAttribute.CurHp))), 0);
        OnAddCurHp();
    }

    public void SubCurHp(int value)
    {
        if (mIsDead || AllCommonData.sIsWuDi) return;
        // Strictly greater: a blow of 30 at 30 points kills, and one of 29 leaves 1. Anger goes to
        // survivors alone.
        if (_Value(EAttribute.CurHp) > value)
        {
            PropAttrContainer.SubAttrFloatValue(EAttribute.CurHp, value, 0);
            AddAngerByHpSubed(value, _Value(EAttribute.MaxHp));
            return;
        }
        PropAttrContainer.SetAttrFloatValue(EAttribute.CurHp, 0, 1);
        OnDead();
    }

    /// <summary>Dwellers save their hit points here.</summary>
    protected virtual void OnAddCurHp() { }

    /// <summary>Keeps somebody in full health when the maximum changes.</summary>
    protected virtual void _OnCharacterAttrsChanged(EAttribute attr, float old, float now)
    {
        // Goes on for a finished character whose points equalled the old maximum: 100 of 100
        // becomes 120 of 120, while 80 of 100 stays 80. mIsDataReady is false while
        // InitCharacterData adds up the rows.
        if (attr != EAttribute.MaxHp || !mIsDataReady || PropTempID == cNoID || MathF.Abs(_Value(EAttribute.CurHp) - old) > 0.00001f) return;
        PropAttrContainer.SetAttrFloatValue(EAttribute.CurHp, now, 1);
        OnAddCurHp();
    }

    // ---- anger
    public void AddAngerValue(float value) =>
        PropAttrContainer.AddAttrFloatValue(EAttribute.CurAnger, MathF.Min(value, _Value(EAttribute.MaxAnger) - _Value(EAttribute.CurAnger)), 0);
    public void AddAngerByNormalSkill() => AddAngerValue(BattleFormula.ParamAnger_NomalAdd);
    public void AddAngerByKill() => AddAngerValue(BattleFormula.ParamAnger_KillAdd);
    /// <summary>
    /// Anger follows the share lost, not the number: 30 of 120 gives 0.25 * ParamAnger_SubHpAdd *
    /// 100.
    /// </summary>
    public void AddAngerByHpSubed(float subV, float maxV) => AddAngerValue(subV / maxV * BattleFormula.ParamAnger_SubHpAdd * 100);
    public void ClearAngerValue() => PropAttrContainer.SetAttrFloatValue(EAttribute.CurAnger, 0, 1);
    public float GetAngerPercent() => _Value(EAttribute.MaxAnger) is > 0 and var most ? Math.Clamp(_Value(EAttribute.CurAnger) / most, 0, 1) : 0;
    public bool IsPowerFull() => _Value(EAttribute.CurAnger) >= _Value(EAttribute.MaxAnger);

    // ---- what a skill does to it
    public virtual void OnBeHit_CommonDamage(int hitNum, Character? srcChar)
    {
        SubCurHp(hitNum);
        mRoleHeadUIMono?.RefreshCharacteHp();
        // SubCurHp may have run OnDead, which has already cleared the buffs; no state may react
        // after that.
        if (mIsDead) return;
        PlayAnim(EAnimState.BeHit);
        if (srcChar != null) PropStateContainer.DealStateConditon(EStateConditionTriggerType.Eff_AllDamage, srcChar);
    }
    public virtual void OnBeHit_CritDamage(int hitNum, Character? srcChar) => OnBeHit_CommonDamage(hitNum, srcChar);
    public virtual void OnBeHit_CommonCure(int hitNum)
    {
        AddCurHp(hitNum);
        mRoleHeadUIMono?.RefreshCharacteHp();
    }
    public virtual void OnBeHit_CritCure(int hitNum) => OnBeHit_CommonCure(hitNum);
    public virtual void OnBeHit_Dodge() { }

    public virtual void OnDead()
    {
        mIsDead = true;
        HideHpUI();
        StopMove();
        PlayAnim(EAnimState.Die);
        PropSkillContainer.InterruptAllUsingSkill();
        PropStateContainer.ClearAllBuffData();
        if (PropRoleInfoRecord.DieSoundID != 0) SoundSystem.Instance.PlaySFXSoundByTableID(PropRoleInfoRecord.DieSoundID);
        if (mWdigetRefence != null) InputSystem.Instance.RemoveAreaGestureWidget(mWdigetRefence);
    }
    /// <summary>Gets up again, with what skills give and at least one hit point.</summary>
    public virtual void OnRecover()
    {
        if (!mIsDead) return;
        mIsDead = false;
        // OnDead cleared the buffs, passive ones among them, so they must be granted anew.
        DealPassiveSkillEffect();
        PropAttrContainer.SetAttrFloatValue(EAttribute.CurHp, MathF.Max(1, _Value(EAttribute.CurHp)), 1);
        mEngineAvatarObj.GetUp();
        ChangeState(ECharacterState.Idle);
        if (mWdigetRefence.Alive()) InputSystem.Instance.AddAreaGestureWidget(mWdigetRefence, 1);
    }
}
