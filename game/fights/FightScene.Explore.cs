using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// In drowned rooms: the rooms of the map's file, the team in the first of them, and the way out.
public sealed partial class FightScene
{
    public FightTeamData? MainTeam { get; private set; }

    IEnumerator<Wait> _StartLoadSceneData_Explore()
    {
        var map = new FightSceneData();
        yield return App.Current.Routines.Start(TextDataSystem.Instance._LoadSceneConfig(mCurSceneRecord!.RoomConfigName + ".bytes",
            (_, text) => map.ParseJosnToRes(text)));
        ConstructionSystem.Instance.InitConstrcutionGrid(mSceneCfgData!.RowNum, mSceneCfgData.ColNum, mSceneCfgData.TopLeftPos);
        MainTeam = new() { IsMainSelfTeam = true, OnAllDead = _OnMainTeamDead };

        Room? entrance = null, exit = null;
        foreach (var config in map.RoomConfig)
        {
            if (ConstructionSystem.Instance.InitFightRoom(config) is not { } room) { LoggerHelper.Error($"战斗房间无法创建： {config.FightRoomID}"); continue; }
            room.InitFightRoomDataCfg(config);             // its model arrives in a later frame
            if (config.IsEnterRoom) entrance = room;
            if (config.IsFinishRoom) exit = room;
        }
        while (GetAllRoomsList().Exists(room => !room.IsLoadObjResFinish())) yield return default;
        _LoadSelfTeam(fighter => { fighter.PropFightTeamData = MainTeam; MainTeam.AddCharacter(fighter); });
        if (entrance == null || exit is not FightRoom || MainTeam.GetAllFighter().Count == 0)
        {
            LoggerHelper.Error($"探索地图没有入口、出口或队伍： {SceneID}");
            MainSceneSystem.Instance.LeaveBrokenScene();
            yield break;
        }

        foreach (var room in GetAllRoomsList()) room.SetRoomVisible(false);
        entrance.SetToFightVisible();
        MainTeam.CalAllCharPosOffset();
        MainTeam.UseFighterOffset_Left();
        foreach (var fighter in MainTeam.GetAllFighter()) fighter.AssignToRoom(entrance, EMovementMode.Instant);
        CameraSystem.Instance.SetToPosition(entrance.GetGridElementCenter() with { Z = float.MinValue });
        GameViewSystem.Instance.SwitchToFightOverallView();
        MainSceneSystem.Instance.ChangeState("Running");
        while (MainTeam.GetAllFighter().Exists(fighter => !fighter.IsInState(ECharacterState.Idle))) yield return default;
        (entrance as FightRoom)?.StartFightReady(null);    // somebody may wait right behind the door
    }

    readonly HashSet<Room> mVisitedRooms = [];

    /// <summary>
    /// Marks what lies in the room of the team, and the rooms in which nobody has been yet. Once the way out is found those with something left
    /// are marked; what nobody has seen yet lies behind a room in which nobody has been.
    /// </summary>
    /// <returns>what to look at: the nearest of them, or the team's own room when something lies there or the way goes on at both ends</returns>
    public Room? ShowWayOn(bool show)
    {
        Room? nearest = null;
        if (MainTeam is not { } team || team.GetAllFighter() is not [var first, ..]) return null;
        foreach (var member in team.GetAllFighter()) if (member.GetCurrentNodeRoom() is { } room) mVisitedRooms.Add(room);
        var here = first.GetCurrentNodeRoom();
        var finds = here is FightRoom { IsHasFight: false } cleared && Result == EFightResult.None ? cleared.Finds : null;
        bool isHidden = IsFightSucess && GetAllRoomsList().Exists(static room => _IsLeft(room) && !room.IsRoomVisible());
        foreach (var room in GetAllRoomsList())
        {
            float? find = room == here ? finds?.Next : null;
            room.SetWayOnVisible(show && (_IsNext(room) || find != null), find ?? 0);
            if (_IsNext(room) && (nearest == null || _Distance(room) < _Distance(nearest))) nearest = room;
        }
        return finds is { IsDone: false } || _IsNext(here?.mLeftRoom) && _IsNext(here?.mRightRoom) ? here : nearest;
        bool _IsNext(Room? room) => Result == EFightResult.None && room?.IsRoomVisible() == true && room != here
            && (!mVisitedRooms.Contains(room) && (!IsFightSucess || isHidden) || IsFightSucess && _IsLeft(room));
        static bool _IsLeft(Room room) => room is FightRoom { Finds.IsDone: false };
        float _Distance(Room room) => Vector3.DistanceSquared(room.GetGridElementCenter(), first.PropPosition);
    }

    /// <summary>The team has fallen. That loses the fight, unless the way out is known already.</summary>
    void _OnMainTeamDead(FightTeamData team)
    {
        GameViewSystem.Instance.SwitchToFightOverallView();
        team.Opposite?.Exist_Fighting();
        if (_Decide(IsFightSucess ? EFightResult.Victory : EFightResult.Defeat)) _ShowResult();
    }
}
