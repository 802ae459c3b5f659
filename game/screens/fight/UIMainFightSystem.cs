using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lies over every fight: the team with its power, speed and automatic fighting, and the way out.</summary>
public sealed class UIMainFightSystem : UISystemBase<UIMainFightCtrl>
{
    public static UIMainFightSystem Instance => App.Current.Single<UIMainFightSystem>();

    const string cSkillItem = "MainFight:UIFightSkillItem";
    const uint cLeave = 11307, cOK = 901;
    bool mIsAsking;
    bool mIsRoleInfoShown, mIsRealFight;                   // may be asked for before the screen has loaded

    public UIMainFightSystem() : base("MainFight:UIMainFight", cSkillItem) => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    protected override void _OnAllPreloadFinish()
    {
        foreach (var fighter in MainSceneSystem.Instance.GetCurFightScene()?.GetSelfFighters() ?? [])
            InitUIObj<UIFightSkillItemCtrl>(cSkillItem, mUICtrl.GridHeroList.Node).InitHeroData(fighter);
        mUICtrl.EvtExit.Click = _ => AskToLeave();
        mUICtrl.EvtAutoBtn.Click = _ => { MainDataManager.Instance.SetIsAutoFight(!MainDataManager.Instance.IsAutoFight); _RefreshAutoFight(); };
        mUICtrl.EvtSpeedBtn.Click = _ => { MainDataManager.Instance.SetFightSpeed(MainDataManager.Instance.FightSpeed == 1 ? 2u : 1); _RefreshFightSpeed(); };
        SetRoleInfoWndVisible(mIsRoleInfoShown);
        if (mIsRealFight) RealEnterFightShow();
    }

    public override bool GoBack() => AskToLeave();

    /// <summary>The fight waits for the answer.</summary>
    /// <returns>whether there is a fight to leave</returns>
    public bool AskToLeave()
    {
        if (State != EUIState.Open || !mUICtrl.ContainerObject.Active) return false;
        mIsAsking = true;
        CGameRoot.Instance.PauseGameTime();
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(TableHelper.GetTextByYYBID(cLeave), TableHelper.GetTextByYYBID(cOK),
            _ => MainSceneSystem.Instance.GetCurFightScene()?.LeaveFight());
        return true;
    }

    /// <summary>Whatever became of the question.</summary>
    public override void SysUpdate() { if (mIsAsking && !UIMessageBoxSystem.Instance.IsUIOpend()) _GoOn(); }
    void _GoOn()
    {
        if (!mIsAsking) return;
        mIsAsking = false;
        CGameRoot.Instance.ResumeGameTime();
    }

    /// <summary>The window with the skills of the team.</summary>
    public void SetRoleInfoWndVisible(bool isVisible)
    {
        mIsRoleInfoShown = isVisible;
        if (Shown != null) mUICtrl.WidgetHereParent.Active = isVisible;
    }

    /// <summary>Both sides begin: the skills, and the stored choices of speed and automatic fighting.</summary>
    public void RealEnterFightShow()
    {
        mIsRealFight = true;
        if (State != EUIState.Open) return;
        SetRoleInfoWndVisible(true);
        mUICtrl.EvtAutoBtn.Node.Active = mUICtrl.EvtSpeedBtn.Node.Active = true;
        _RefreshAutoFight();
        _RefreshFightSpeed();
    }

    /// <summary>All is decided: the stage is free for cheers.</summary>
    public void EndFightShow()
    {
        if (State != EUIState.Open) return;
        mUICtrl.ContainerObject.Active = false;
        NewGuideSystem.Instance.HideGuideForAngerSkill();
    }

    void _RefreshAutoFight()
    {
        bool auto = MainDataManager.Instance.IsAutoFight;
        mUICtrl.SpriteAutoOn.Active = auto;
        MainSceneSystem.Instance.GetCurFightScene()?.SimpleMainTeam?.SetAllRoleIsAutoFight(auto);
    }

    void _RefreshFightSpeed()
    {
        uint speed = MainDataManager.Instance.FightSpeed;
        CGameRoot.Instance.SetGameTimeSpeed(speed == 1 ? 1 : 1.5f);
        mUICtrl.LabelSpeed.Words = "@" + speed switch { 1 => 11300, 2 => 11301, _ => 11302 };
    }

    public override void CloseUI()
    {
        _GoOn();
        if (State != EUIState.Closed) CGameRoot.Instance.SetGameTimeSpeed(1);
        base.CloseUI();
        mIsRoleInfoShown = mIsRealFight = false;
    }
}

public sealed class UIMainFightCtrl : CBaseDlgCtrl
{
    public Button EvtExit = null!, EvtSpeedBtn = null!, EvtAutoBtn = null!;
    public Node SpriteAutoOn = null!, WidgetHereParent = null!;          // the window with the skills of the team
    public Text LabelSpeed = null!;
    public Grid GridHeroList = null!;
}
