/*
 * Takes one room through its loading, a possible fight and, in the exit room, a countdown.
 * InitFightRoomDataCfg must come before the model has loaded, because _OnObjResLoadFinish reads
 * the config to create the strays and lay out the finds. An entry then starts either the fight or
 * the countdown, and RunFrame drives both. IsHasFight is the switch between them: it holds back
 * finds and countdown until the strays' OnAllDead calls _OnCleared.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One room of an exploration map, with the strays that wait in it. Whoever stays in the last one for three seconds has found the way out.</summary>
public sealed class FightRoom : Room
{
    const float cEndFightTime = 3;                         // seconds

    FightRoomConfig? mFightRoomCfg;
    readonly FightTeamData mRoomFightTeam = new();
    readonly RoomFinds mFinds;
    /// <summary>
    /// mInFightReadyState lasts from StartFightReady until both teams stand in place, so that
    /// UpdateFightReady starts a fight once and not in each frame.
    /// </summary>
    bool mInFightReadyState, mIsTickingEndFight;
    float mEndFightTickTimePos;

    public bool IsFightEndRoom => mFightRoomCfg is { IsFinishRoom: true };
    public bool IsHasFight { get; private set; }
    public FightTeamData RoomFightTeam => mRoomFightTeam;
    public RoomFinds Finds => mFinds;

    static FightScene? Scene => MainSceneSystem.Instance.GetCurFightScene();

    public FightRoom() => mFinds = new(this);

    public override void InitObj()
    {
        base.InitObj();
        mEngObj = new EngineFightRoom { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
    }
    public override void InitFightRoomDataCfg(FightRoomConfig config) => mFightRoomCfg = config;

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        InitAllRoomMonsters();
        mFinds.Put(mFightRoomCfg?.InitObjList ?? []);
        if (IsFightEndRoom) mRoomUIMono?.SetFightFinishIconVisible(true);
    }

    void InitAllRoomMonsters()
    {
        foreach (var monster in mFightRoomCfg?.MonsterList ?? [])
        {
            // A stray that can't be created is skipped. If that happens to all of them, IsHasFight
            // stays false and the room counts as peaceful.
            if (Scene?.CreateEnemy((uint)monster.MonsterID) is not { } stray) continue;
            stray.PropFightTeamData = mRoomFightTeam;
            mRoomFightTeam.AddCharacter(stray);
            IsHasFight = true;
        }
        mRoomFightTeam.OnAllDead = _OnCleared;
        // Places are worked out by comparing members with each other, so everybody must have
        // joined before; the next call copies the results into the members.
        mRoomFightTeam.CalAllCharPosOffset();
        mRoomFightTeam.UseFighterOffset_Left();
        foreach (var stray in mRoomFightTeam.GetAllFighter()) stray.AssignToRoom(this, EMovementMode.Instant);
    }

    public override void RunFrame()
    {
        base.RunFrame();
        UpdateEndFightTick();
        UpdateFightReady();
        if (!IsHasFight) mFinds.Update();
    }

    // ---- somebody comes and goes
    public override void OnDwellerEnterRoom(DymanicObj mover, Room? fromRoom)
    {
        base.OnDwellerEnterRoom(mover, fromRoom);
        StartEndFightTick();
        StartFightReady(fromRoom);
    }
    public override void OnDwellerLeaveRoom(DymanicObj mover, Room? toRoom) => StopEndFightTick();

    // ---- the fight of this room
    /// <summary>The team stands on the side from which it came, the strays on the other.</summary>
    public void StartFightReady(Room? fromRoom)
    {
        if (!IsHasFight || Scene is not { Result: EFightResult.None, MainTeam: { } team }) return;      // who has left fights no more
        // Coming from column 2 into column 3 puts the team on the left, from column 4 on the
        // right. The same column, or no room before, counts as left.
        bool isLeft = fromRoom == null || GridPosition.ColY >= fromRoom.GridPosition.ColY;
        GameViewSystem.Instance.SwitchToFightView(this);
        team.Enter_FightReady(isLeft, this);
        mRoomFightTeam.Enter_FightReady(!isLeft, this);
        mInFightReadyState = true;
    }
    void UpdateFightReady()
    {
        if (!mInFightReadyState || Scene?.MainTeam is not { IsReadyFinish: true } team || !mRoomFightTeam.IsReadyFinish) return;
        mInFightReadyState = false;
        team.Enter_Fighting();
        mRoomFightTeam.Enter_Fighting();
        UIMainFightSystem.Instance.RealEnterFightShow();
    }
    void _OnCleared(FightTeamData strays)
    {
        // Cleared before the return, so the room is peaceful even if the result is decided, and
        // before StartEndFightTick, which refuses while there is a fight.
        IsHasFight = false;
        if (Scene is not { Result: EFightResult.None }) return;
        GameViewSystem.Instance.SwitchToFightOverallView();
        Scene?.MainTeam?.Exist_Fighting();
        // The team is inside already, so no entry would start the countdown.
        StartEndFightTick();
    }

    // ---- the way out
    void StartEndFightTick()
    {
        if (IsFightEndRoom && !IsHasFight && Scene is { IsFightSucess: false }) _SetEndFightTick(true);
    }
    /// <summary>
    /// Without the test, leaving an ordinary room would show the finish icon there.
    /// </summary>
    void StopEndFightTick() { if (IsFightEndRoom) _SetEndFightTick(false); }
    void _SetEndFightTick(bool on)
    {
        (mIsTickingEndFight, mEndFightTickTimePos) = (on, cEndFightTime);
        mRoomUIMono?.SetFightFinishIconVisible(!on);
        mRoomUIMono?.SetFightFinishNumVisible(on);
    }
    void UpdateEndFightTick()
    {
        if (!mIsTickingEndFight || mRoomUIMono == null || Scene is not { Result: EFightResult.None }) return;
        // Stops at 0, so no negative number is shown: 0.01 left and a step of 0.02 give 0, not
        // -0.01.
        mEndFightTickTimePos = MathF.Max(0, mEndFightTickTimePos - App.Current.Clock.Step);
        mRoomUIMono.SetFightFinishNum(mEndFightTickTimePos);
        if (mEndFightTickTimePos > 0) return;
        mIsTickingEndFight = false;
        // Hides just the number; _SetEndFightTick(false) would bring the icon back too.
        mRoomUIMono.SetFightFinishNumVisible(false);
        GameViewSystem.Instance.SwitchToFightFinishView(this);
    }
}
