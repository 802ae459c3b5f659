using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Game;

// What has to be so before a step begins, and what ends it without the player.
public sealed partial class UINewUserGuideSystem
{
    const uint cUnselect = 1, cCloseLesson = 2, cCloseRoomInfo = 3, cWaitRoom = 10, cWaitLesson = 11, cHasAward = 20, cSelectRoom = 30,
        cIsFighter = 40, cIsWorker = 41, cWaitArrive = 50, cRearranges = 60, cCollects = 70;
    const uint cWaitArriveText = 11602;
    const float cFirstGoods = 20;

    static MainSceneSystem Scene => MainSceneSystem.Instance;

    /// <param name="position">among the rooms of this kind, from 1</param>
    static Room? _Room(uint type, uint position = 1)
    {
        foreach (var room in Scene.GetAllRoomsList() ?? [])
        {
            if ((uint)room.RoomType != type) continue;
            if (position == 1) return room;
            position--;
        }
        return null;
    }

    /// <summary>Nobody can do on this ship what the step asks for: its room or its people are not there, or not ready for it.</summary>
    public static bool IsOutOfReach(RecordNewUserGuide step) =>
        ((EUserGuideType)step.GuideType, _Numbers(step.GuideTypeParam), step.GuideCondition, _Numbers(step.GuideConditionParam)) switch
        {
            (eGuideType_3DUI_Drag, [var role, var type], _, _) => _Room(type) == null || Scene.GetDwellerByRoleID(role) == null,
            (eGuideType_3DUI_Click, [var id], _, _) => TableHelper.GetRoomDataRecord(id) is { } room && _Room(room.RoomType) == null,
            (eGuideType_2DUI_Click, [var button], _, _) when cLessons.TryGetValue(button, out var school) =>
                _Room((uint)school)?.GetInRoomDweller() is not { Count: > 0 },
            (_, _, cHasAward, _) => !_HasReward,
            (_, _, cWaitRoom, [var type, var position, var level]) => !_CanHave(type, position, level),
            (_, _, cWaitArrive, [var role, var type]) => (uint?)Scene.GetDwellerByRoleID(role)?.WorkingRoom?.RoomType != type,
            (_, _, cIsFighter, [var role, var place]) => Scene.GetDwellerByRoleID(role) is not { PropIsHas: true } || _TeamSize() < place,
            _ => false
        };
    /// <summary>As the builders will leave it.</summary>
    static uint _TeamSize() => _Room((uint)ERoomType.FightReady) is FightReadyRoom room
        ? room.GetFighterNumByRoomLevel(room.IsUpgrading() ? room.RoomLevel + 1 : room.RoomLevel) : 0;
    static bool _HasReward => TaskManager.Instance.IsTaskFinished(TaskManager.Instance.GetChapterInfo())
        || TaskManager.Instance.GetCurTaskList().Exists(TaskManager.Instance.IsTaskFinished);
    /// <summary>The room is there, or nothing keeps the player from it: neither a lock nor its price, nor a first one that is missing.</summary>
    static bool _CanHave(uint type, uint position, uint level)
    {
        if (_Room(type, position) is { } room)
        {
            var next = new RoomUpgrade(room);
            return room.RoomLevel >= level || next.IsRunning || next.IsOpen && ItemCost.Missing(next.Costs) == null;
        }
        return (position == 1 || _Room(type, position - 1) != null)
            && ConstructData.All().Any(data => data.record.RoomType == type && data.IsOpen && data.Cost.IsEnough);
    }

    /// <summary>The step only waits until the work that was begun before it is done.</summary>
    public static bool IsWait(RecordNewUserGuide step) => step.GuideCondition is cWaitRoom or cWaitLesson;

    /// <summary>What the step waits for is there at once: a room whose last minute is free, or somebody on the way.</summary>
    /// <returns>whether there was anything to wait for</returns>
    public bool EndWait()
    {
        if (mCurGuideRecord?.GuideCondition == cWaitArrive && _Arrival() is ({ } who, var goal) && (uint?)who.WorkingRoom?.RoomType == goal)
            who.ReturnToWork(EMovementMode.Instant);
        else if (mCurGuideRecord?.GuideCondition == cWaitRoom && _ConditionParams is [var type, ..]
            && Scene.GetUpgradingRoom()?.Find(room => (uint)room.RoomType == type) is { } room && new RoomUpgrade(room).FinishPrice == 0)
            room.SetUpgradeFinish();
        else return false;
        return true;
    }

    uint[] _ConditionParams => _Numbers(mCurGuideRecord!.GuideConditionParam);

    public override void AddAllEvents()
    {
        Listen(EventEnum.OnFinishRoomUpgrade, evt =>
        {
            if (State != EUIState.Open || mCurGuideRecord?.GuideCondition != cWaitRoom || _ConditionParams is not [var type, _, var level]) return;
            // any of this kind
            if (_IsDone() || evt.GetParam1() is uint id && Scene.GetRoomByID(id) is { } room && (uint)room.RoomType == type && room.RoomLevel == level) _Next();
        });
        Listen(EventEnum.OnFinishDwellerUpgrade, _ => { if (State == EUIState.Open && mCurGuideRecord?.GuideCondition == cWaitLesson && _IsDone()) _Next(); });
        Listen(EventEnum.OnDwellerArriveRoom, evt =>
        {
            if (State != EUIState.Open || mCurGuideRecord?.GuideCondition != cWaitArrive) return;
            var (who, type) = _Arrival();
            if (evt.GetParam1() is uint role && role == who?.RoleID && evt.GetParam2() is uint room && (uint?)Scene.GetRoomByID(room)?.RoomType == type)
                _Next();
        });
    }

    /// <summary>Who has to arrive in which kind of room: "301-200", or "107" for whoever is on the way there.</summary>
    (DwellerActor? Who, uint Type) _Arrival() => _ConditionParams switch
    {
        [var role, var type] => (Scene.GetDwellerByRoleID(role), type),
        [var type] => (Scene.GetDwellerByRoleID(_Room(type)?.GetHasInDwellers()?.FirstOrDefault(role => role != 0) ?? 0), type),
        _ => (null, 0)
    };

    /// <returns>whether the step has nothing left to do</returns>
    bool _DealConditionBefore()
    {
        uint condition = mCurGuideRecord!.GuideCondition;
        if (condition == cCloseLesson) UIDwellerUpgradeSystem.Instance.AnimCloseUI();
        if (condition == cCloseRoomInfo) UIRoomInfoSystem.Instance.AnimCloseUI();
        if (condition is cUnselect or cCloseLesson or cCloseRoomInfo) Scene.GetCurHomeScene()?.SetCurSelectedRoom(null);
        if (condition == cCollects && _ConditionParams is [var made]) (_Room(made) as ProductionRoom)?.ShowFirstGoods(cFirstGoods);
        if (_IsDone()) return true;
        if (condition == cWaitArrive && _Arrival().Who is { IsOnWalk: true } sleeper) sleeper.ReturnToWork(EMovementMode.Running);
        _Select((condition, _ConditionParams) switch
        {
            (cWaitRoom, [var type, var position, _]) => _Room(type, position),
            (cWaitLesson, _) => _Room((uint)ERoomType.Training),
            (cSelectRoom, [var type]) => _Room(type),
            _ => null
        });
        return false;
    }

    bool _IsDone() => (mCurGuideRecord!.GuideCondition, _ConditionParams) switch
    {
        (cWaitRoom, [var type, var position, var level]) =>
            _Room(type, position)?.RoomLevel >= level || Scene.GetRoomCount((ERoomType)type, level) >= position,       // they may have become one room since
        (cWaitLesson, [var role, var level]) => Scene.GetDwellerByRoleID(role)?.GetCurLevel() >= level,
        (cHasAward, _) => !_HasReward,
        (cIsFighter, _) => _IsInTeam(mCurGuideRecord),
        (0, _) when _Type == eGuideType_2DUI_Click => _IsInTeam(NewGuideSystem.Instance.StepAfter(mCurGuideRecord.GuideID)),             // it shows the place to which somebody is carried next
        (cIsWorker, [var type, var place]) => _Worker(type, place) is > 0,
        (cIsWorker, [var type, var role, var place]) => _Worker(type, place) == role,
        (cCollects, [var type]) => _Ready(type) == null,
        (cWaitArrive, [_] or [_, _]) => _Arrival() is var (who, type) && (who == null || (uint?)who.WorkingRoom?.RoomType == type
            && (who.IsInState(ECharacterState.Idle) || who.IsInState(ECharacterState.Upgrading))),
        _ => false
    };
    static bool _IsInTeam(RecordNewUserGuide? step) => step?.GuideCondition == cIsFighter && _Numbers(step.GuideConditionParam) is [var role, var place]
        && Scene.GetDwellerByRoleID(role)?.PropFighterIdx == place;
    static ProductionRoom? _Ready(uint type) => _Room(type) is ProductionRoom maker && maker.IsCanCollect() ? maker : null;
    static uint? _Worker(uint type, uint place) => _Room(type)?.GetHasInDwellers()?.ElementAtOrDefault((int)place - 1);

    static void _Select(Room? room)
    {
        if (room != null && Scene.GetCurHomeScene() is { } home && home.GetCurSelectedRoom() != room) home.SetCurSelectedRoom(room);
    }
}
