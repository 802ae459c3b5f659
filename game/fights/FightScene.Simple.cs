/*
 * Leads a fight on a stage from loading to its end. _StartLoadSceneData_Simple builds two teams
 * that know each other as Opposite and starts _Fight, which brings them into place and sets them
 * fighting. After that the teams' OnAllDead callbacks take over, through DealFightSuccess or
 * DealFightFailed. Both ask _Decide first, so one result counts, and then start a closing routine.
 * The player can leave during a wait, which is why _Fight looks at Result again before it goes on.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// On a stage: both sides come on, perhaps a movie, a breath, the fight, perhaps another movie, the result.
public sealed partial class FightScene
{
    const float cBreath = 1, cCheerTime = 3, cDefeatTime = 2;            // seconds
    internal const uint cPeace = 2;                                      // the ship's music
    static readonly Color cLateHour = new(105, 125, 185);

    MoviePosConfigMono? mMovieConfig;

    public SimpleFightTeamData? SimpleMainTeam { get; private set; }
    public SimpleFightTeamData? SimpleEnemyTeam { get; private set; }
    /// <summary>
    /// Null without a movie config as well as for an index outside its list, so callers have to
    /// expect it.
    /// </summary>
    public Node? GetMovieTrans(int index) => mMovieConfig?.MoviePosTrans.ElementAtOrDefault(index);

    void _StartLoadSceneData_Simple()
    {
        mMovieConfig = App.Current.Scene.Find<MoviePosConfigMono>();
        // Logged only: the fight can do without movie positions, but not without the stage data
        // looked up next.
        if (mMovieConfig == null) LoggerHelper.Error("场景影片的配置文件没找到，严重问题！");
        if (App.Current.Scene.Find<SimpleFightSceneData>() is not { } stage)
        {
            LoggerHelper.Error("场景简单战斗的配置文件没找到，严重问题！");
            MainSceneSystem.Instance.LeaveBrokenScene();
            return;
        }
        SimpleMainTeam = new() { IsMainSelfTeam = true, FightPos = stage.TransLeftFightPos.Position, OnAllDead = DealFightFailed };
        SimpleEnemyTeam = new() { Opposite = SimpleMainTeam, FightPos = stage.TransRightFightPos.Position, OnAllDead = DealFightSuccess };
        // The two teams refer to each other, so this link has to wait until the second one exists.
        SimpleMainTeam.Opposite = SimpleEnemyTeam;
        _LoadSelfTeam(fighter => _Join(SimpleMainTeam, fighter));
        // CreateEnemy returns null for an unknown number and _Join drops it, so the other strays
        // still come on.
        foreach (uint stray in ConvertTools.StrToNumbers(mCurSceneRecord!.MapMainEnemy)) _Join(SimpleEnemyTeam, CreateEnemy(stray));
        // A team reports its end when its last member dies. A side that starts empty would never
        // do so, and the fight could not end.
        if (SimpleMainTeam.GetAllFighter().Count == 0 || SimpleEnemyTeam.GetAllFighter().Count == 0)
        {
            LoggerHelper.Error($"战斗的一方没有角色： {SceneID}");
            MainSceneSystem.Instance.LeaveBrokenScene();
            return;
        }
        // Needs the complete teams, since each place depends on the mates. The UseFighterOffset
        // calls then copy the places, so they come second.
        SimpleMainTeam.CalAllCharPosOffset();
        SimpleEnemyTeam.CalAllCharPosOffset();
        SimpleMainTeam.UseFighterOffset_Left();
        SimpleEnemyTeam.UseFighterOffset_Right();
        _SetHour();
        GameViewSystem.Instance.SwitchToFightSimpeView();
        MainSceneSystem.Instance.ChangeState("Running");
        _Run(_Fight(stage.TransLeftStartPos.Position, stage.TransRightStartPos.Position));
    }
    static void _Join(SimpleFightTeamData team, FighterActor? fighter)
    {
        if (fighter == null) return;
        fighter.PropFightSimpleTeamData = team;
        team.AddCharacter(fighter);
    }

    /// <summary>Sets the light of the stage: the second half of every world is fought an hour later.</summary>
    void _SetHour()
    {
        // The index counts from 0, so 5 is the sixth map of its world. A map that a world doesn't
        // list gives -1 and stays in normal light.
        bool late = TableManager.sTableMapWorld.AllMapWorldRecord.Exists(world => world.GetTrunkMaps().IndexOf(SceneID) >= 5);
        if (late) _Tint(App.Current.Scene);
        static void _Tint(Node node)
        {
            // A node without scenery is passed over, but its children are still visited.
            if (node.Get<Scenery>() is { } place) place.Model = place.Model.At(cLateHour);
            foreach (var child in node.Children) _Tint(child);
        }
    }

    IEnumerator<Wait> _Fight(Vector3 leftStart, Vector3 rightStart)
    {
        SimpleMainTeam!.InitAllCharStandPos(leftStart);
        SimpleEnemyTeam!.InitAllCharStandPos(rightStart);
        while (GetAllCharacters().Exists(static one => !one.IsLoadObjResFinish())) yield return default;
        if (Result != EFightResult.None) yield break;                    // the player has left already
        foreach (var one in GetAllCharacters()) one.PropSkillContainer.InitAllAutoSkill();               // no skill is ready sooner because a figure has loaded long
        SimpleMainTeam.Enter_FightReady(true);
        SimpleEnemyTeam.Enter_FightReady(false);
        while (!SimpleMainTeam.IsReadyFinish || !SimpleEnemyTeam.IsReadyFinish) yield return default;
        if (GreatStray is { } great) yield return _Run(_Announce(great));
        // The announcement takes three seconds, 0.5 and 2.5, in which the player may have left; no
        // movie should start then.
        if (Result != EFightResult.None) yield break;
        yield return _Run(_Movie(mCurSceneRecord!.StartMovieID));
        GameViewSystem.Instance.LookAtFighter(null);
        yield return Wait.Seconds(cBreath);
        // LeaveFight has set the living to Idle. Going on after it would send them back into
        // Fighting behind the result screen.
        if (Result != EFightResult.None) yield break;
        SimpleMainTeam.Enter_Fighting();
        SimpleEnemyTeam.Enter_Fighting();
        // Index 0 needs somebody in the team; loading has already turned back if a side was empty.
        NewGuideSystem.Instance.PrepareFirstSkill(SimpleMainTeam.GetAllFighter()[0]);
        UIMainFightSystem.Instance.RealEnterFightShow();
    }

    /// <summary>The camera comes closer, and there stands the name. It stays close while the great stray speaks.</summary>
    static IEnumerator<Wait> _Announce(FighterActor great)
    {
        GameViewSystem.Instance.LookAtFighter(great);
        yield return Wait.Seconds(0.5f);
        UIMainFightSystem.Instance.ShowGreatStray(great.PropRoleInfoRecord);
        yield return Wait.Seconds(2.5f);
        UIMainFightSystem.Instance.ShowGreatStray(null);
    }

    static IEnumerator<Wait> _Movie(uint movieID)
    {
        // Number 0 means no movie, and the waiting routine goes on at once. Otherwise the callback
        // sets the flag that the loop below asks for.
        if (movieID == 0) yield break;
        bool over = false;
        MovieSystem.Instance.StartShowMovie(movieID, () => over = true);
        while (!over) yield return default;
    }

    // ---- the end
    public void DealFightSuccess()
    {
        // False when a result stands already, for instance because the player left; then nothing
        // is saved or shown a second time. A victory also brings in the awards here.
        if (!_Decide(EFightResult.Victory)) return;
        // Saved before _Success starts, because _StandUp lets the fallen recover and the wounds of
        // the fight are what should be kept. SceneUpdate saves no more once there is a result.
        SavedRoleHp();
        _Run(_Success());
    }
    IEnumerator<Wait> _Success()
    {
        SimpleMainTeam!.ChangeFightSuccess();
        if (mCurSceneRecord!.SuccessMovieID == 0) SoundSystem.Instance.StopBGM(cCheerTime); else SoundSystem.Instance.PlayBgmByTableID(cPeace);
        yield return Wait.Seconds(cCheerTime);
        if (mCurSceneRecord!.SuccessMovieID != 0) CGameRoot.Instance.SetGameTimeSpeed(1);
        // A gate counts only if it carries the number of this map; any other is treated as none,
        // and the fight ends with the usual result screen.
        var gate = App.Current.Scene.Find<GateMono>() is { } last && last.MapID == SceneID ? last : null;
        if (GreatStray is { } great)
        {
            GameViewSystem.Instance.LookAtFighter(gate == null ? great : null);
            yield return _Run(_StandUp());
        }
        yield return _Run(_Movie(mCurSceneRecord.SuccessMovieID));
        if (gate != null)
        {
            yield return _Run(_End(gate));
            // With a gate, _End has opened the ending screen itself, so the result screen is left
            // out.
            yield break;
        }
        SimpleMainTeam.HideRoleAnim();
        _ShowResult();
    }

    /// <summary>One on whom a whole water depends; nobody in most fights.</summary>
    public FighterActor? GreatStray => SimpleEnemyTeam?.SavedAllMembers.FirstOrDefault(static stray => stray.RoleType == ERoleType.MonsterBoss);

    /// <summary>Before a great stray makes peace, the fallen stand up and everybody steps back into line.</summary>
    IEnumerator<Wait> _StandUp()
    {
        // Goes through SavedAllMembers, because the fallen have been removed from the list that
        // GetAllFighter returns.
        foreach (var team in (SimpleFightTeamData[])[SimpleMainTeam!, SimpleEnemyTeam!])
            foreach (var one in team.SavedAllMembers)
            {
                if (one.IsDead()) one.OnRecover(); else one.ChangeState(ECharacterState.Idle);
                one.StartSimpleMove(null, team.FightPos + one.PropNodePosOffset, useWalking: false);     // out of each other's arms
            }
        yield return Wait.Seconds(cBreath);
        foreach (var one in SimpleMainTeam!.SavedAllMembers) one.SetFacingRight();
        foreach (var one in SimpleEnemyTeam!.SavedAllMembers) one.SetFacingLeft();
    }

    /// <summary>Everybody turns to the gate, the crew goes on board, and those who stay wave.</summary>
    IEnumerator<Wait> _End(GateMono gate)
    {
        UIMainFightSystem.Instance.CloseUI();
        SoundSystem.Instance.StopBGM(2);
        foreach (var one in GetAllCharacters()) one.SetRotYImm(0);
        // Waited for, so nobody runs before the gate has opened. Sail below is not waited for and
        // goes on while the others walk.
        yield return gate.Run(gate.Open());
        // Replaces X alone, so each keeps its own height and depth on the way out.
        foreach (var one in SimpleMainTeam!.SavedAllMembers) one.StartSimpleMove(null, one.PropPosition with { X = -14 }, useWalking: false);
        UIEndingSystem.Instance.OpenUI();
        gate.Run(gate.Sail());
        // Two units from where each one stands: a stray at X 3 walks to 5.
        foreach (var one in SimpleEnemyTeam!.SavedAllMembers) one.StartSimpleMove(null, one.PropPosition + new Vector3(2, 0, 0), useWalking: true);
        yield return Wait.Seconds(5);
        foreach (var one in SimpleEnemyTeam.SavedAllMembers)
        {
            one.SetRotYImm(0);
            one.PlayAnim(EAnimState.Cheer);
        }
    }

    public void DealFightFailed()
    {
        if (!_Decide(EFightResult.Defeat)) return;
        SavedRoleHp();
        _Run(_Failure());
    }
    IEnumerator<Wait> _Failure()
    {
        // The strays still stand in Fighting when the last of the team falls; this sets them to
        // Idle for the two seconds before the result.
        SimpleEnemyTeam!.Exist_Fighting();
        SoundSystem.Instance.StopBGM(cDefeatTime);
        yield return Wait.Seconds(cDefeatTime);
        _ShowResult();
    }
}
