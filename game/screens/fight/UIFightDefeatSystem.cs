/*
 * Fills the dialog after a lost or abandoned fight and takes the player home by one of three
 * buttons. _OnAllPreloadFinish reads the fight scene and its map, wires the buttons and lets
 * _Advice choose one text and one star. Each button hands _GoHome an action that needs the home
 * scene; _OnBoard holds it back until that scene runs. The scene must be read while the dialog
 * opens, since leaving replaces it.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The fight is lost, or was left: says what would help most, and leads there.</summary>
public sealed class UIFightDefeatSystem : UISystemBase<UIFightDefeatCtrl>
{
    public static UIFightDefeatSystem Instance => App.Current.Single<UIFightDefeatSystem>();

    const uint cRest = 83532, cChange = 83533, cRestTitle = 83534, cRests = 88245, cClose = 87504, cTurnedBack = 87910, cNoSkill = 87911;

    public UIFightDefeatSystem() : base("Clearing:UIFightDefeat") { }

    protected override void _OnAllPreloadFinish()
    {
        SoundHelper.PlaySound_FightDefeat();
        SoundSystem.Instance.StopBGM(0.5f);
        mUICtrl.Run(UIFightClearingSystem.MusicAfterJingle());
        var scene = MainSceneSystem.Instance.GetCurFightScene();
        // Without a fight scene the id is 0; map may be null from here on, and the advice allows
        // for that.
        var map = TableHelper.GetMapDataRecord(scene?.SceneID ?? 0);
        bool isGuided = NewGuideSystem.Instance.PropIsInGuideScene;
        // A lesson needs a training room on the ship; during the guide only the exit button stays.
        bool canLearn = MainDataManager.Instance.GetAllSavedRoomData().Exists(static room => room.RoomType == (uint)ERoomType.Training);
        mUICtrl.EvtExitBtn.Click = _ => _GoHome(_TellOfRest);
        mUICtrl.EvtLessonBtn.Click = _ => _GoHome(static () => _Choose(ERoomType.Training));
        mUICtrl.EvtTeamBtn.Click = _ => _GoHome(() =>
        {
            // When the map's muster is too small for the team it needs, the way leads to the
            // muster room instead of the choice of fighters.
            if (map != null && FightLevel.IsMusterSmall(map)) _Choose(ERoomType.FightReady);
            else UIFighterSelectSystem.Instance.OpenUIByMap(map, change: true);
        });
        (mUICtrl.EvtLessonBtn.Node.Active, mUICtrl.EvtTeamBtn.Node.Active) = (canLearn && !isGuided, !isGuided);

        mUICtrl.LabelNoCost.Node.Active = map is { MapCost: > 0 };       // only a victory is paid for
        var (words, star) = _Advice(map, scene);
        (mUICtrl.LabelAdvice.Words, star.Active) = (words, true);
    }

    /// <summary>Says that the team rests now: nothing else would show it.</summary>
    static void _TellOfRest()
    {
        // The first fighter lends the message its picture; with an empty team nothing is said.
        if (MainDataManager.Instance.GetFightRoleData() is [var first, ..] && TableHelper.GetRoleInfoRecord(first) is { } role)
            UIFloatTextSystem.AddMoment(new(EUITexType.HeroLittleIcon, role.RoleHeadIcon,
                TableHelper.GetTextByYYBID(cRestTitle), TableHelper.GetTextByYYBID(cRests)));
    }

    /// <summary>
    /// Selects the first room of the type, or passes null if there is none; outside the home scene
    /// it does nothing.
    /// </summary>
    static void _Choose(ERoomType type) =>
        MainSceneSystem.Instance.GetCurHomeScene()?.SetCurSelectedRoom(MainSceneSystem.Instance.GetRoomsListByType(type)?.FirstOrDefault());

    /// <summary>What would help most, and the star on the button that leads there.</summary>
    (string Words, Node Star) _Advice(RecordMapData? map, FightScene? scene)
    {
        var (rest, lesson, change) = (mUICtrl.SpriteAdvice1, mUICtrl.SpriteAdvice2, mUICtrl.SpriteAdvice3);
        // The first match wins, so the order is the priority: wasted power comes before anything
        // missing for the map, and that before tiredness. Without a scene its tests fail and only
        // the map and the team decide.
        if (scene is { IsGivenUp: false, IsPowerWasted: true }) return (TableHelper.GetTextByYYBID(cNoSkill), rest);
        if (map != null && FightLevel.Missing(map) is { } missing) return (missing.Words, missing.IsLesson ? lesson : change);
        if (scene is { IsTeamTired: true }) return (TableHelper.GetTextByYYBID(cRest), rest);
        if (scene is { IsGivenUp: false, IsNearlyWon: true }) return (TableHelper.GetTextByYYBID(cClose), rest);
        if (map != null && FightLevel.Better(map) is { } better) return ($"{map.Danger}\n{better.Words}", better.IsLesson ? lesson : change);
        if (scene is { IsGivenUp: true }) return (TableHelper.GetTextByYYBID(cTurnedBack), rest);
        // Another team helps only if somebody is left to swap in and the team's level differs from
        // the map's. With five aboard and three in the team, level 4 against 6 advises a change;
        // with three aboard, a lesson.
        bool isAnybodyLeft = MainDataManager.Instance.GetHasRoleNum() > MainDataManager.Instance.GetFightRoleData().Count;
        return FightLevel.OfTeam() == (map?.NeedLevel ?? 0) || !isAnybodyLeft
            ? (TableHelper.GetTextByYYBID(cClose), lesson) : (TableHelper.GetTextByYYBID(cChange), change);
    }

    void _GoHome(Action? then)
    {
        CloseUI();
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
        // Started on the game root, since this dialog has just been closed and the action must
        // outlast it.
        if (then != null) CGameRoot.Instance.StartRoutineSys(_OnBoard(then));
    }
    static IEnumerator<Wait> _OnBoard(Action then)
    {
        var system = MainSceneSystem.Instance;
        // The home scene alone is not enough: it must be running and the loading screen gone
        // before a room or dialog is opened.
        while (!system.IsInHomeScene() || !system.IsInState("Running") || UIMapLoadingSystem.Instance.IsUIOpend())
        {
            // Back at the login there is no ship to act on, so the action is dropped.
            if (system.GetCurScene() is LoginScene) yield break;
            yield return default;
        }
        then();
    }

    public override bool GoBack() => GoBackBy(Shown?.EvtExitBtn);
}

public sealed class UIFightDefeatCtrl : CBaseDlgCtrl
{
    public Button EvtExitBtn = null!, EvtLessonBtn = null!, EvtTeamBtn = null!;          // a rest, a lesson, another team
    public Text LabelAdvice = null!, LabelNoCost = null!;
    public Node SpriteAdvice1 = null!, SpriteAdvice2 = null!, SpriteAdvice3 = null!;     // on the one that would help most
}
