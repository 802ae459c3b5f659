using Orvelund.Engine;

namespace Orvelund.Game;

public enum SMSTATE { None, Move, Fight, WaitFight, Escape, QUEST, MAX }

/// <summary>
/// What one character is about, told by whoever leads it. People of this ship are led by their own <see cref="CharacterStateMachine"/> instead;
/// this one is for characters that a server or a script leads.
/// </summary>
public sealed class SMStateMachine
{
    readonly SMStateBase[] mStateList = [new SMSateNull(), new SMSateMove(), new SMSateFight(), new SMSateWaitFight(), new SMSateEscape(), new SMSateQuest()];
    SMSTATE mCurState, mLastState;

    public SMStateMachine(Character tarOwner) { foreach (var state in mStateList) state.SetOwner(tarOwner); }

    /// <summary>While it is off, no such machine runs.</summary>
    public static bool IsUse { get => App.Current.Single<Shared>().IsUse; set => App.Current.Single<Shared>().IsUse = value; }
    sealed class Shared { public bool IsUse = true; }

    public void UpdateCurState() { if (IsUse) mStateList[(int)mCurState].UpdateState(); }

    /// <summary>Changes the state, also to the same one, which then begins anew.</summary>
    public void ChangeState(SMSTATE tarState, string? tarParam)
    {
        (mLastState, mCurState) = (mCurState, tarState);
        mStateList[(int)mLastState].Exit();
        mStateList[(int)mCurState].Enter(tarParam);
    }
    public bool IsInState(SMSTATE tState) => tState == mCurState;
    public SMSTATE GetLastState() => mLastState;

    /// <summary>Whom the character faces when it fights or waits for a fight.</summary>
    public void SetFightChar(Character? tarChar) { foreach (var state in mStateList.OfType<SMSateWaitFight>()) state.CurFightChar = tarChar; }
}
