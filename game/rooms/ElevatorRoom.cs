using Orvelund.Engine;

namespace Orvelund.Game;

public enum EElevatorState { None, Opened, Closed, Opening, Closing }

/// <summary>
/// One deck of a lift shaft: its doors, and the queues before and behind them. Riders tell what they have done, the lift tells them
/// what to do next. Whoever arrives steps out before anybody steps in.
/// </summary>
public sealed partial class ElevatorRoom : HomeRoomBase
{
    public const string cDeepRes = "Room_101_deep:Room_101_deep";
    const int cMaxRiders = 6, cPlaceStep = 3;              // in threes through seven places: neighbours come last
    const float cOpenTime = 3.05f / 3, cCloseTime = 3.2f / 3, cStepTime = 0.5f / 3;          // seconds; one rider a step

    readonly List<ElevatorUser> m_potencialList = [];      // their way leads through this deck
    readonly List<ElevatorUser> m_waitingList = [], m_enteringElevatorList = [], m_usingElevatorList = [];               // in
    readonly List<ElevatorUser> m_waitingOutList = [], m_waitingReadyOutList = [], m_leavingElevatorList = [];           // out
    int m_elevatorSlotIndex, m_elevatorOutSlotIndex;
    float m_doorTime, m_stepTime;                          // since the doors began to move; since the last rider stepped
    ElavatorAnimMono? mAnimMono;

    public EElevatorState ElevatorState { get; private set; }
    public bool IsAwaited => m_potencialList.Count > 0;

    public RecordRoomElevator? GetCurRoomRecord => mCurRecord as RecordRoomElevator;
    public override bool CanAddDweller(DwellerActor? dweller) => false;
    public override bool IsCanAssignDwellerByRoomType() => false;

    public override void InitObj()
    {
        base.InitObj();
        ResetState();
    }
    public void ResetState()
    {
        foreach (var list in _AllLists()) list.Clear();
        (ElevatorState, m_doorTime, m_stepTime) = (EElevatorState.Closed, 0, 0);
    }
    /// <summary>In a fight it looks as the lifts of sunken ships do, which have seen better days.</summary>
    public override bool LoadObjResource(string resName) => base.LoadObjResource(MainSceneSystem.Instance.IsInFightScene() ? cDeepRes : resName);
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        mAnimMono = PropEngineObj?.PropTransform?.Find<ElavatorAnimMono>();
    }
    public void PlayOpenAnim() => mAnimMono?.OpenAnim();
    public void PlayCloseAnim() => mAnimMono?.CloseAnim();

    // ---- what riders tell, in the order of a ride
    public void AddPotencialUser(ElevatorUser user) => m_potencialList.Add(user);
    public void UserWaitingNotified(ElevatorUser user) => m_waitingList.Add(user);
    public void UserInElevatorNotified(ElevatorUser user)
    {
        m_potencialList.Remove(user);
        if (m_enteringElevatorList.Remove(user)) m_usingElevatorList.Add(user);
    }
    public void PotencialUserPassesThroughElevatorNotified(ElevatorUser user) => m_potencialList.Remove(user);
    public void UserOutWaitingNotified(ElevatorUser user)
    {
        user.WaitingToLeaveElevator(m_elevatorOutSlotIndex += cPlaceStep);
        m_waitingOutList.Add(user);
    }
    public void UserLeftElevatorNotified(ElevatorUser user) => m_leavingElevatorList.Remove(user);
    public void UserElevatorCancelNotified(ElevatorUser user) { foreach (var list in _AllLists()) list.Remove(user); }
    List<ElevatorUser>[] _AllLists() =>
        [m_potencialList, m_waitingList, m_enteringElevatorList, m_usingElevatorList, m_waitingOutList, m_waitingReadyOutList, m_leavingElevatorList];

    // ---- the doors
    public override void RunFrame()
    {
        base.RunFrame();
        float step = App.Current.Clock.Step;
        switch (ElevatorState)
        {
            case EElevatorState.Closed: _Closed(); break;
            case EElevatorState.Opening: if (m_doorTime > cOpenTime) ElevatorState = EElevatorState.Opened; else m_doorTime += step; break;
            case EElevatorState.Opened: _Opened(step); break;
            case EElevatorState.Closing: if (m_doorTime > cCloseTime) ElevatorState = EElevatorState.Closed; else m_doorTime += step; break;
        }
    }

    void _Closed()
    {
        if (m_enteringElevatorList.Count == 0)
        {
            foreach (var rider in m_usingElevatorList) rider.ElevatorDoorClosed();
            m_usingElevatorList.Clear();
        }
        if (m_waitingList.Count == 0 && m_waitingOutList.Count == 0) return;
        _Move(EElevatorState.Opening);
        PlayOpenAnim();
        foreach (var rider in m_waitingOutList) rider.StartLeaveElevator();
        m_waitingReadyOutList.AddRange(m_waitingOutList);
        m_waitingOutList.Clear();
    }

    void _Opened(float step)
    {
        if (m_waitingReadyOutList.Count > 0)
        {
            if (_Next(m_waitingReadyOutList, m_leavingElevatorList, step) is { } leaving) leaving.LeaveElevator(this);
        }
        else if (m_waitingList.Count > 0 && m_enteringElevatorList.Count + m_usingElevatorList.Count < cMaxRiders)
        {
            if (_Next(m_waitingList, m_enteringElevatorList, step) is { } entering) entering.EnterElevator(m_elevatorSlotIndex += cPlaceStep);
        }
        else if (m_enteringElevatorList.Count == 0 && m_leavingElevatorList.Count == 0)
        {
            _Move(EElevatorState.Closing);
            PlayCloseAnim();
        }
    }
    void _Move(EElevatorState state) => (ElevatorState, m_doorTime, m_stepTime) = (state, 0, 0);

    /// <summary>The next one steps over when the one before is out of the way.</summary>
    ElevatorUser? _Next(List<ElevatorUser> from, List<ElevatorUser> to, float step)
    {
        if (m_stepTime <= cStepTime) { m_stepTime += step; return null; }
        m_stepTime = 0;
        var rider = from[0];
        from.RemoveAt(0);
        to.Add(rider);
        return rider;
    }
}
