/*
 * Gives the states their owner and their empty default steps, and holds the plain and the fighting
 * ones. SetOwner must come before any step that uses mOwnerChar. SMStateMachine does so when it is
 * built, and on a change calls Exit of the old state before Enter of the new.
 */
namespace Orvelund.Game;

/// <summary>One thing that a character can be about.</summary>
public abstract class SMStateBase
{
    protected Character mOwnerChar = null!;

    public void SetOwner(Character tarChar) => mOwnerChar = tarChar;
    public virtual void Enter(string? baseParam) { }
    public virtual void Exit() { }
    public virtual void UpdateState() { }

    protected void _Stop()
    {
        mOwnerChar.StopMove();
        mOwnerChar.ForceStopNodeMove();
    }
}

public sealed class SMSateNull : SMStateBase;
public sealed class SMSateMove : SMStateBase;

public class SMSateWaitFight : SMStateBase
{
    /// <summary>
    /// Read only on entry, so it must be set before; a later change doesn't turn the owner.
    /// </summary>
    public Character? CurFightChar { get; set; }

    public override void Enter(string? baseParam)
    {
        // An opponent towards +z gives 0 degrees, one towards +x gives 90.
        if (CurFightChar != null) mOwnerChar.SetRotYImm(MathTools.CalDirectionToAngle(CurFightChar.PropPosition - mOwnerChar.PropPosition));
        _Stop();
    }
}

public sealed class SMSateFight : SMSateWaitFight
{
    public override void Enter(string? baseParam)
    {
        // The event goes out before the owner turns and stops.
        if (mOwnerChar.IsMainRole()) EventDispatcher.TriggerEvent(EventEnum.MainUserEnterFightState);
        base.Enter(baseParam);
    }
    public override void Exit() { if (mOwnerChar.IsMainRole()) EventDispatcher.TriggerEvent(EventEnum.MainUserExitFightState); }
}

public sealed class SMSateEscape : SMStateBase { public override void Exit() => mOwnerChar.PlayAnim(EAnimState.IdleStand); }
