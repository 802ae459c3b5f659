using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lies over every fight: the team with its power, speed and automatic fighting, and the way out.</summary>
public sealed class UIMainFightSystem : UISystemBase<UIMainFightCtrl>
{
    public static UIMainFightSystem Instance => App.Current.Single<UIMainFightSystem>();

    const string cSkillItem = "MainFight:UIFightSkillItem", cHeroItem = "MainFight:UIFightHeroItem";
    const uint cLeave = 11307, cGoHome = 83512;
    const float cSkillSpeed = 0.25f, cSkillTime = 0.5f;    // a power skill has its moment; real seconds
    const double cReaction = 0.7;                          // real seconds
    const string cFindWay = "@83510", cFoundWay = "@88287";
    bool mIsAsking;
    bool mIsRoleInfoShown, mIsRealFight;                   // may be asked for before the screen has loaded
    double mSkillShown = double.MinValue, mHidden = double.MinValue;     // real time

    public UIMainFightSystem() : base("MainFight:UIMainFight", cSkillItem, cHeroItem) => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    static FightScene? Scene => MainSceneSystem.Instance.GetCurFightScene();

    protected override void _OnAllPreloadFinish()
    {
        foreach (var fighter in Scene?.GetSelfFighters() ?? [])
            InitUIObj<UIFightSkillItemCtrl>(cSkillItem, mUICtrl.GridHeroList.Node).InitHeroData(fighter);
        mUICtrl.EvtExit.Click = _ => AskToLeave();
        mUICtrl.EvtAutoBtn.Click = _ => { MainDataManager.Instance.SetIsAutoFight(!MainDataManager.Instance.IsAutoFight); _RefreshAutoFight(); };
        mUICtrl.EvtSpeedBtn.Click = _ => { MainDataManager.Instance.SetFightSpeed(MainDataManager.Instance.FightSpeed == 1 ? 2u : 1); _RefreshFightSpeed(); };
        SetRoleInfoWndVisible(mIsRoleInfoShown);
        mUICtrl.LabelFightGoal.Node.Active = Scene is { IsSimpleFight: false };
        if (mIsRealFight) RealEnterFightShow(); else if (Scene is { IsSimpleFight: false }) _ShowSwitches();
    }

    public override bool GoBack() => AskToLeave();

    /// <returns>whether there is a fight to leave</returns>
    public bool AskToLeave()
    {
        if (State != EUIState.Open || Scene is not { Result: EFightResult.None } scene) return false;
        if (MovieSystem.Instance.IsPlaying) return true;   // nobody could answer
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(TableHelper.GetTextByYYBID(scene.IsFightSucess ? cGoHome : cLeave),
            TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText), _ => scene.LeaveFight());
        return true;
    }

    /// <summary>The fight waits for every answer: Escape asks for another one while the guide leads.</summary>
    void _WaitForAnswer(bool isAsking)
    {
        if (mIsAsking == isAsking) return;
        mIsAsking = isAsking;
        if (isAsking) CGameRoot.Instance.PauseGameTime(); else CGameRoot.Instance.ResumeGameTime();
    }

    /// <summary>The window with the skills of the team.</summary>
    public void SetRoleInfoWndVisible(bool isVisible)
    {
        if (mIsRoleInfoShown && !isVisible) mHidden = App.Current.Clock.RealNow;
        mIsRoleInfoShown = isVisible;
        if (Shown != null) mUICtrl.WidgetHereParent.Active = isVisible;
    }

    /// <summary>The portraits have just gone: a click where they were was still meant for one.</summary>
    public bool IsMeantForPortrait => App.Current.Clock.RealNow - mHidden < cReaction
        && Shown?.GridHeroList.Area.Holds(App.Current.Input.InUnits(App.Current.Input.Pointer)) == true;

    /// <summary>Both sides begin: the skills, and the stored choices of speed and automatic fighting.</summary>
    public void RealEnterFightShow()
    {
        mIsRealFight = true;
        if (State != EUIState.Open) return;
        SetRoleInfoWndVisible(true);
        _ShowSwitches();
        mUICtrl.GridEnemyList.Node.Clear();
        foreach (var stray in Scene?.SimpleEnemyTeam?.GetAllFighter() ?? [])
            if (stray.RoleType == ERoleType.MonsterBoss) InitUIObj<UIFightHeroItemCtrl>(cHeroItem, mUICtrl.GridEnemyList.Node).InitHeroData(stray);
    }
    void _ShowSwitches()
    {
        mUICtrl.EvtAutoBtn.Node.Active = mUICtrl.EvtSpeedBtn.Node.Active = true;
        _RefreshAutoFight();
        _RefreshFightSpeed();
    }

    /// <summary>What lies on the picture at its top.</summary>
    public IEnumerable<Area> Windows => Shown is not { } shown ? [] :
        new[] { shown.EvtExit.Node, shown.EvtSpeedBtn.Node, shown.EvtAutoBtn.Node }.Concat(shown.GridEnemyList.Node.Children)
            .Where(static window => window.Active).Select(Box.Of);

    /// <summary>The name of a great stray in large letters; nobody takes it away.</summary>
    public void ShowGreatStray(RecordRoleInfo? role)
    {
        if (State != EUIState.Open) return;
        mUICtrl.WidgetGreat.Active = role != null;
        if (role != null) (mUICtrl.LabelGreatName.Words, mUICtrl.LabelGreatDesc.Words) = (role.RoleName, role.RoleDes);
    }

    /// <summary>All is decided: the stage is free for cheers.</summary>
    public void EndFightShow()
    {
        if (State != EUIState.Open) return;
        mSkillShown = double.MinValue;
        CGameRoot.Instance.SetGameTimeSpeed(_ChosenSpeed);
        mUICtrl.ContainerObject.Active = false;
        NewGuideSystem.Instance.HideGuideForAngerSkill();
    }

    void _RefreshAutoFight()
    {
        bool auto = MainDataManager.Instance.IsAutoFight;
        mUICtrl.SpriteAutoOn.Active = auto;
        Scene?.SelfTeam?.SetAllRoleIsAutoFight(auto);
    }

    // ---- the pace of the fight
    static float _ChosenSpeed => MainDataManager.Instance.FightSpeed == 1 ? 1 : 1.5f;
    void _RefreshFightSpeed()
    {
        CGameRoot.Instance.SetGameTimeSpeed(_ChosenSpeed);
        mUICtrl.LabelSpeed.Words = "@" + MainDataManager.Instance.FightSpeed switch { 1 => 11300, 2 => 11301, _ => 11302 };
    }

    /// <summary>Somebody releases a power skill: for a moment everybody looks.</summary>
    public void ShowSkillMoment() => mSkillShown = App.Current.Clock.RealNow;

    /// <summary>While the guide shows a skill for the first time, the fight waits for the player.</summary>
    public override void SysUpdate()
    {
        _WaitForAnswer(State == EUIState.Open && Scene is { Result: EFightResult.None } && !MovieSystem.Instance.IsPlaying && UIMessageBoxSystem.Instance.IsUIOpend());
        if (Shown == null || Scene is not { Result: EFightResult.None } scene) return;
        mUICtrl.LabelFightGoal.Words = scene.IsFightSucess ? cFoundWay : cFindWay;
        if (!mIsRealFight) return;
        bool moment = App.Current.Clock.RealNow - mSkillShown < cSkillTime;
        CGameRoot.Instance.SetGameTimeSpeed(NewGuideSystem.Instance.IsWaitingForSkill ? 0 : moment ? _ChosenSpeed * cSkillSpeed : _ChosenSpeed);
    }

    public override void CloseUI()
    {
        _WaitForAnswer(false);
        if (State != EUIState.Closed) CGameRoot.Instance.SetGameTimeSpeed(1);
        base.CloseUI();
        mIsRoleInfoShown = mIsRealFight = false;
    }
}

public sealed class UIMainFightCtrl : CBaseDlgCtrl
{
    public Button EvtExit = null!, EvtSpeedBtn = null!, EvtAutoBtn = null!;
    public Node SpriteAutoOn = null!, WidgetHereParent = null!;          // the window with the skills of the team
    public Node WidgetGreat = null!;                       // a great stray is announced
    public Text LabelSpeed = null!, LabelFightGoal = null!, LabelGreatName = null!, LabelGreatDesc = null!;
    public Grid GridHeroList = null!, GridEnemyList = null!;
}
