/*
 * Carries out the events of the timeline. _HandleSkillEvent passes each one to the owner, the
 * sound system or a handler. A blow is settled at once: _Reference and _Turned give the area, and
 * whoever is in it goes into a hit message. A charge is only begun by its event; _UpdateCharge
 * moves the owner bit by bit and reports the end through _ChargeDelegate.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// What the events of the timeline do: movements, sounds, blows and charges.
partial class SkillInstance
{
    ESkillCtrlType mCurSkillControlType;
    SkillEvtControl? mCharge;
    float mChargeLeft;                                     // units

    void _HandleSkillEvent(SkillEvtBase evt)
    {
        switch (evt)
        {
            case SkillEvtAnimation animation: mSkillOwner!.PlayAnim(animation.GetActionID()); break;
            case SkillEvtSound sound: SoundSystem.Instance.PlaySFXSoundByTableID(sound.GetSoundResID()); break;
            case SkillEvtEffect effect: _HandleEffectEvent(effect); break;
            case SkillEvtControl control: _HandleControlEvent(control); break;
            // Without mIsNfyToServer blows are passed over, while animations, sounds and effects
            // still play.
            case SkillEvtDamage damage when mIsNfyToServer: _HandleDamageEvent(damage); break;
        }
    }

    (Vector3 Place, float Yaw) _Reference() => mSkillData!.GetFollowPlayerType() switch
    {
        ERelativePosition.EType_PlayerPos => (mSkillOwner!.PropPosition, mSkillOwner.PropRotYAngle),
        ERelativePosition.EType_CastPos => (mCastSkillPostion, mCastSkillEulerY),
        ERelativePosition.EType_SpecifiedPos => (mSpecifiedPostion, mSpecifiedEulerY),
        _ => default
    };
    static Vector3 _Turned(Vector3 offset, float yaw) => Vector3.Transform(offset, Space.Rotation(new(0, yaw, 0)));

    void _HandleDamageEvent(SkillEvtDamage evt)
    {
        var (place, yaw) = _Reference();
        float scale = evt.GetTimeChangedScale(mSkillRechargeTime);
        bool isBox = evt.GetDamageShapeType() == EDamageShape.EType_Rectangle;
        // Holding longer widens both sides of a rectangle, but only the radius of a sector: at
        // scale 2, radius 3 and 60 degrees become 6 and 60.
        var covered = _GetAllCharIn(evt.GetDamageShapeType(), place + _Turned(evt.GetOffset(), yaw) * mSkillRange, yaw + evt.GetRotateAngle(),
            (isBox ? evt.GetLength() : evt.GetRadius()) * scale, isBox ? evt.GetWidth() * scale : evt.GetAngle());
        SendSkillTriggerColliderCmd(GetAttackTarget(covered), mSkillOwner!.PropPosition);
    }

    // ---- the owner runs at the others
    void _HandleControlEvent(SkillEvtControl evt)
    {
        // Every type is remembered here, but only a charge starts something.
        mCurSkillControlType = evt.PropCtrlType;
        if (mCurSkillControlType != ESkillCtrlType.ESCT_Charge) return;
        mSkillOwner!.StopMove();
        (mCharge, mChargeLeft) = (evt, evt.PropPara1);
    }

    /// <summary>Runs on until somebody stands in the way, or the way is over.</summary>
    void _UpdateCharge()
    {
        // While the owner cannot move the charge waits, with the way that is left unchanged.
        if (mCharge == null || !mSkillOwner!.IsCanMove()) return;
        // Keeps the last step from going too far: with 0.2 left, speed 10 and a frame of 0.05 s,
        // it moves 0.2 and not 0.5.
        float step = MathF.Min(mChargeLeft, mCharge.PropPara2 * App.Current.Clock.Step);
        mSkillOwner.PropPosition += mSkillDirection * step;
        mChargeLeft -= step;
        var met = GetAttackTarget(GetAllCharInCircle(mSkillOwner.PropPosition, mCharge.PropPara3));
        if (met.Count == 0 && mChargeLeft > 0) return;
        mCharge = null;
        _ChargeDelegate(met.Count > 0, met.FirstOrDefault());
    }
}
