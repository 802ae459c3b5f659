using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Away from the own room for a while: a nap in a free bunk, or a look at what the others do. Then back to work.</summary>
public sealed class CharacterStateWandering(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Wandering)
{
    enum Step { Going, ToBunk, Asleep, Looking }

    readonly DwellerActor? mDweller = tarChar as DwellerActor;
    PathNode? mGoal;                                                     // where the visitor will stand
    Bunk? mBunk;
    Step mStep;
    float mTime;                                                         // left in this step

    /// <summary>Chooses a room to visit, to which a way leads. False when there is none, or when a lesson keeps this one here.</summary>
    public bool ChooseGoal()
    {
        (mGoal, mBunk) = (null, null);
        if (mDweller?.WorkingRoom is not { } home || mDweller.IsUpgrading()) return false;
        bool tired = App.Current.Random.Next(3) > 0;
        var rooms = MainSceneSystem.Instance.GetAllRoomsList()!.FindAll(room =>
            room != home && !room.IsUpgrading() && room.RoomType is not (ERoomType.Elevator or ERoomType.BigLand)
                && tired == (room.RoomType == ERoomType.LivingRoom));
        if (rooms.Count == 0) return false;
        var room = rooms[App.Current.Random.Next(rooms.Count)];
        if (tired && (mBunk = Bunk.FindFree(room)) == null) return false;
        mGoal = tired ? room.GetRoomSectionMono()?.PathNode : room.GetRoomSectionMono()?.GetFreeNode();
        return mGoal != null && room.IsCanReachToEnterance() && home.IsCanReachToEnterance();
    }

    protected override void OnEnter(BaseState? previousState)
    {
        mStep = Step.Going;
        if (mBunk != null) mBunk.Sleeper = mDweller;
        if (mGoal != null) mDweller!.SetTarget(mGoal, EMovementMode.Walking); else _GoBack();
    }

    /// <summary>The way through the ship is done.</summary>
    public void OnArrived()
    {
        if (mBunk.Alive())
        {
            mStep = Step.ToBunk;
            mDweller!.StartSimpleMove(null, mBunk!.Front, true);
            return;
        }
        mStep = Step.Looking;
        mTime = 6 + 6 * App.Current.Random.NextSingle();
        mOwnerCharacter.PlayAnim(EAnimState.ShowStand);
        mOwnerCharacter.GetAvatarObj.LookAside(App.Current.Random.Next(-45, 46));
    }

    public override void OnSimpleMoveFinish()
    {
        mOwnerCharacter.StopSimpleMove(true);
        if (!mBunk.Alive()) { _GoBack(); return; }
        mStep = Step.Asleep;
        mTime = 25 + 30 * App.Current.Random.NextSingle();
        mOwnerCharacter.PropPosition = mBunk!.Node.Position;
        mOwnerCharacter.SetRotYImm(mBunk.Yaw);
        mOwnerCharacter.PlayAnim(EAnimState.Sleep);
        mOwnerCharacter.LieDown(true);
        mOwnerCharacter.ShowChatPop("z z z");
    }

    protected override void OnUpdate()
    {
        if (ConstructionSystem.Instance.IsInReconstructMode)
        {
            _GoBack(EMovementMode.Instant);                // nobody strolls through rooms that are carried away
            return;
        }
        if (mStep == Step.Going && mGoal?.Room?.GetMainCellGridRef() == null) _GoBack();             // that room has grown together with its neighbour
        if (mStep is Step.Going or Step.ToBunk) return;
        mTime -= App.Current.Clock.Step;
        if (mTime <= 0 || mStep == Step.Asleep && !mBunk.Alive()) _GoBack();
    }

    void _GoBack(EMovementMode mode = EMovementMode.Walking) => mDweller!.ReturnToWork(mode);

    protected override void OnExit(BaseState? nextState)
    {
        mOwnerCharacter.GetAvatarObj.LookAside(0);
        if (mStep == Step.Asleep)
        {
            mOwnerCharacter.LieDown(false);
            mOwnerCharacter.HideChatPop();
            mOwnerCharacter.PlayAnim(EAnimState.IdleStand);
            if (mBunk.Alive()) mOwnerCharacter.PropPosition = mBunk!.Front;
        }
        if (mBunk?.Sleeper == mDweller) mBunk!.Sleeper = null;
        (mGoal, mBunk) = (null, null);
    }
}
