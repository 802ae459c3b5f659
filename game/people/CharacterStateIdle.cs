/*
 * Fills the time of a character that has nothing to do; one that is no DwellerActor, or has no
 * working room, only stands. OnUpdate adds up seconds until the wait set by _Wait is over, then
 * _ChooseNext draws a visit, a talk, work or a few steps. A walk sets mIsRandomMoving, which holds
 * that clock until OnSimpleMoveFinish ends the walk in _Work or _StopRandomMove, and both set the
 * next wait. A spot borrowed from the room for the steps is returned through _GiveBack.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Stands, and at home makes something of the time: walks about, works at the own place, has a word with a neighbour,
/// and now and then goes to see another room.
/// </summary>
public sealed class CharacterStateIdle(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Idle)
{
    /// <summary>
    /// The shares are stacked in _ChooseNext: a draw of 0 to 3 means a visit, 4 to 19 a talk, 20 to
    /// 61 work, 62 to 99 steps. What can't be had falls through to the next, so a 2 in a room not
    /// yet settled in may still become a talk.
    /// </summary>
    const int cVisit = 4, cTalk = 16, cWork = 42;                       // of a hundred things to do; the rest are a few steps
    const double cSettle = 90;                                           // seconds in a new room: whoever left at once would seem not to obey
    static readonly EAnimState[] mRandomShowAnim = [EAnimState.ShowStand, EAnimState.IdleStand, EAnimState.Cheer];

    readonly DwellerActor? mDweller = tarChar as DwellerActor;
    /// <summary>
    /// mKnownRoom outlives OnExit, which clears mCurInRoom, so coming back from a visit to the same
    /// room doesn't start cSettle again.
    /// </summary>
    Room? mCurInRoom, mKnownRoom;
    double mKnownSince;
    RoomRandomPos? mToMoveRandomPos;                                     // the room lends it
    float mCurRandomMoveTickTime, mMaxRandomMoveTick = 1;
    /// <summary>
    /// mIsGoingToWork stays true after the arrival, while one works, so the next draw can't choose
    /// work twice in a row.
    /// </summary>
    bool mIsRandomMoving, mIsGoingToWork;

    /// <summary>Has time for a word.</summary>
    public bool IsFree => IsStateActive && !mIsRandomMoving;

    protected override void OnEnter(BaseState? previousState)
    {
        mCurInRoom = mDweller?.WorkingRoom;
        if (mCurInRoom != mKnownRoom) (mKnownRoom, mKnownSince) = (mCurInRoom, App.Current.Clock.Now);
        mOwnerCharacter.PlayAnim(mDweller != null && previousState is CharacterStateUpgrading ? EAnimState.Cheer : EAnimState.IdleStand);
    }

    protected override void OnUpdate()
    {
        if (ConstructionSystem.Instance.IsInReconstructMode)
        {
            // A walk is broken off once and its spot given back; after that the flag is false and
            // later frames do nothing.
            if (!mIsRandomMoving) return;
            mDweller?.StopSimpleMove(true);
            _StopRandomMove();
            return;
        }
        if (mDweller == null || mCurInRoom == null || mIsRandomMoving) return;
        mCurRandomMoveTickTime += App.Current.Clock.Step;
        // nobody runs away from the guide's hand
        if (mCurRandomMoveTickTime > mMaxRandomMoveTick && !NewGuideSystem.Instance.IsCarryStep) _ChooseNext(mDweller, mCurInRoom);
    }

    void _ChooseNext(DwellerActor dweller, Room room)
    {
        mOwnerCharacter.GetAvatarObj.LookAside(0);
        if (room.RoomType == ERoomType.BigLand) { _StopRandomMove(); return; }           // newcomers wait where they stand, and wave
        int draw = App.Current.Random.Next(100);
        if (draw < cVisit && App.Current.Clock.Now - mKnownSince > cSettle && !NewGuideSystem.Instance.PropIsInGuideScene
            && !DwellerLesson.IsAwaited(dweller) && dweller.PropStateMachine.CharacterWandering.ChooseGoal())
            dweller.ChangeState(ECharacterState.Wandering);
        else if (draw < cVisit + cTalk && _FindNeighbour(dweller) is { } neighbour) _Talk(neighbour);
        else if (draw < cVisit + cTalk + cWork && !mIsGoingToWork && dweller.CurPosition is { PositionType: EDwellerPositionType.WorkingSpot } place)
        {
            mIsGoingToWork = mIsRandomMoving = true;
            dweller.StartSimpleMove(null, place.GetDwellerLocationPosition(), true);
        }
        else if ((mToMoveRandomPos = room.GetToUsePos()) != null)
        {
            mIsGoingToWork = false;
            mIsRandomMoving = true;
            dweller.StartSimpleMove(null, mToMoveRandomPos.RealPos, true);
        }
        else _Wait(3, 5);
    }

    void _Wait(float least, float most)
    {
        mCurRandomMoveTickTime = 0;
        mMaxRandomMoveTick = least + (most - least) * App.Current.Random.NextSingle();
    }

    // ---- a word with a neighbour
    static DwellerActor? _FindNeighbour(DwellerActor dweller)
    {
        // Takes the first in the list that fits, not the nearest.
        foreach (var other in MainSceneSystem.Instance.GetAllDwellerActor() ?? [])
        {
            var way = other.PropPosition - dweller.PropPosition;
            if (other != dweller && other.PropStateMachine.CharacterIdle.IsFree && MathF.Abs(way.Y) < 0.5f && MathF.Abs(way.X) < 4) return other;
        }
        return null;
    }
    void _Talk(DwellerActor neighbour)
    {
        // Both wait at least SmallTalk.Seconds, or one of them might walk off in the middle of the
        // talk.
        SmallTalk.Begin(mOwnerCharacter, neighbour);
        _Listen();
        neighbour.PropStateMachine.CharacterIdle._Listen();
    }
    void _Listen()
    {
        mIsGoingToWork = false;
        mOwnerCharacter.PlayAnim(EAnimState.IdleStand);
        _Wait(SmallTalk.Seconds, SmallTalk.Seconds + 2);
    }

    // ---- arriving
    public override void OnSimpleMoveFinish()
    {
        mOwnerCharacter.StopSimpleMove(true);
        if (mIsGoingToWork) _Work(); else _StopRandomMove();
    }

    void _Work()
    {
        mIsRandomMoving = false;
        mOwnerCharacter.SetRotYImm(mDweller!.CurPosition is { IsFaceRight: false } ? 270 : 90);
        mOwnerCharacter.PlayAnim(mCurInRoom?.RoomType == ERoomType.Library ? EAnimState.Read : EAnimState.Work);
        _Wait(8, 18);
    }

    void _StopRandomMove()
    {
        mIsRandomMoving = mIsGoingToWork = false;
        _Wait(3, 5);
        mOwnerCharacter.PlayAnim(mRandomShowAnim[App.Current.Random.Next(mRandomShowAnim.Length)]);
        // Next leaves out its upper end, hence 46 for a range of -45 to 45.
        mOwnerCharacter.GetAvatarObj.LookAside(App.Current.Random.Next(-45, 46));
        _GiveBack();
    }
    void _GiveBack()
    {
        if (mToMoveRandomPos != null) mCurInRoom?.PushUsePosToList(mToMoveRandomPos);
        mToMoveRandomPos = null;
    }

    public override void OnRoomGridChanged() => _StopRandomMove();

    protected override void OnExit(BaseState? nextState)
    {
        // Has to come before mCurInRoom is cleared below, for the spot goes back to that room.
        _GiveBack();
        mOwnerCharacter.GetAvatarObj.LookAside(0);
        if (mIsRandomMoving) mOwnerCharacter.StopSimpleMove(false);
        (mCurInRoom, mIsRandomMoving, mIsGoingToWork) = (null, false, false);
    }
}
