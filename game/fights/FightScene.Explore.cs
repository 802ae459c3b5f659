using Orvelund.Engine;

namespace Orvelund.Game;

// In drowned rooms: the rooms of the map's file, the team in the first of them, and the way out.
public sealed partial class FightScene
{
    public FightTeamData? MainTeam { get; private set; }

    IEnumerator<Wait> _StartLoadSceneData_Explore()
    {
        var map = new FightSceneData();
        yield return App.Current.Routines.Start(TextDataSystem.Instance._LoadSceneConfig(mCurSceneRecord!.RoomConfigName + ".bytes", (_, text) => map.ParseJosnToRes(text)));
        ConstructionSystem.Instance.InitConstrcutionGrid(mSceneCfgData!.RowNum, mSceneCfgData.ColNum, mSceneCfgData.TopLeftPos);
        MainTeam = new() { IsMainSelfTeam = true, OnAllDead = _OnMainTeamDead };

        Room? mEnterFightRoom = null, mEndFightRoom = null;
        foreach (var config in map.RoomConfig)
        {
            if (ConstructionSystem.Instance.InitFightRoom(config) is not { } room) { LoggerHelper.Error($"战斗房间无法创建： {config.FightRoomID}"); continue; }
            room.InitFightRoomDataCfg(config);             // its model arrives in a later frame
            if (config.IsEnterRoom) mEnterFightRoom = room;
            if (config.IsFinishRoom) mEndFightRoom = room;
        }
        while (GetAllRoomsList().Exists(room => !room.IsLoadObjResFinish())) yield return default;
        _LoadSelfTeam(fighter => { fighter.PropFightTeamData = MainTeam; MainTeam.AddCharacter(fighter); });
        if (mEnterFightRoom == null || mEndFightRoom is not FightRoom || MainTeam.GetAllFighter().Count == 0)
        {
            LoggerHelper.Error($"探索地图没有入口、出口或队伍： {SceneID}");
            MainSceneSystem.Instance.LeaveBrokenScene();
            yield break;
        }

        foreach (var room in GetAllRoomsList()) room.SetRoomVisible(false);
        mEnterFightRoom.SetToFightVisible();
        MainTeam.CalAllCharPosOffset();
        MainTeam.UseFighterOffset_Left();
        foreach (var fighter in MainTeam.GetAllFighter()) fighter.AssignToRoom(mEnterFightRoom, EMovementMode.Instant);
        CameraSystem.Instance.SetToPosition(mEnterFightRoom.GetGridElementCenter() with { Z = float.MinValue });
        GameViewSystem.Instance.SwitchToFightOverallView();
        MainSceneSystem.Instance.ChangeState("Running");
        while (MainTeam.GetAllFighter().Exists(fighter => !fighter.IsInState(ECharacterState.Idle))) yield return default;
        (mEnterFightRoom as FightRoom)?.StartFightReady(null);           // somebody may wait right behind the door
    }

    /// <summary>Once the way out is known nobody can lose any more.</summary>
    void _OnMainTeamDead(FightTeamData team)
    {
        GameViewSystem.Instance.SwitchToFightOverallView();
        team.Opposite?.Exist_Fighting();
        if (_Decide(IsFightSucess ? EFightResult.Victory : EFightResult.Defeat)) _ShowResult();
    }
}
