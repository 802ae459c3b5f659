using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The journey is over: everybody who came along is named, one after the other, while the ship sails on.</summary>
public sealed class UIEndingSystem : UISystemBase<UIEndingCtrl>
{
    public static UIEndingSystem Instance => App.Current.Single<UIEndingSystem>();

    const uint cTheme = 17;
    const float cNameTime = 2.4f;
    const string cCaptain = "@86521";

    bool mIsNext;                                          // a click asks for the next name

    public UIEndingSystem() : base("Clearing:UIEnding") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    protected override void _OnAllPreloadFinish()
    {
        SoundSystem.Instance.PlayBgmByTableID(cTheme);
        mUICtrl.EvtNext.Click = _ => mIsNext = true;
        mUICtrl.EvtHomeBtn.Click = _ =>
        {
            CloseUI();
            GameViewSystem.Instance.StateHomeView.LeftAt = new(0, 0, float.MinValue);        // as far back as it goes: the whole ship that has come through
            UIMorningSystem.Instance.Forget();             // it would lie over half of it
            MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
        };
        mUICtrl.Run(_Show());
    }

    IEnumerator<Wait> _Show()
    {
        foreach (uint id in MainDataManager.Instance.GetHasRoleData())
        {
            if (TableHelper.GetRoleInfoRecord(id) is not { } role) continue;
            mUICtrl.TweenerPerson.Node.Active = false;     // nobody's name stands beside somebody else's portrait
            bool isThere = false;
            SetUITexBySys(mUICtrl.TexHero, EUITexType.HeroIcon, role.RoleImg, () => isThere = true);
            while (!isThere) yield return default;
            foreach (var wait in _Name(role.RoleName, role.RoleDes)) yield return wait;
        }
        (mUICtrl.TexHero.Node.Active, mUICtrl.TexKeys.Node.Active) = (false, true);
        foreach (var wait in _Name(MainDataManager.Instance.UserName, cCaptain)) yield return wait;
        mUICtrl.TweenerPerson.Node.Active = false;
        mUICtrl.WidgetEnd.Active = true;
    }
    IEnumerable<Wait> _Name(string name, string about)
    {
        (mUICtrl.LabelName.Words, mUICtrl.LabelAbout.Words, mIsNext) = (name, about, false);
        mUICtrl.TweenerPerson.Node.Active = true;
        mUICtrl.TweenerPerson.Play();
        for (float time = 0; time < cNameTime && !mIsNext; time += App.Current.Clock.RealStep) yield return default;
    }

    /// <summary>Leads to the last page at once, and from there on board.</summary>
    public override bool GoBack()
    {
        if (Shown is not { } page) return false;
        if (page.WidgetEnd.Active) return GoBackBy(page.EvtHomeBtn);
        page.StopRoutines();
        (page.TweenerPerson.Node.Active, page.WidgetEnd.Active) = (false, true);
        return true;
    }
}

public sealed class UIEndingCtrl : CBaseDlgCtrl
{
    public Button EvtNext = null!, EvtHomeBtn = null!;
    public Tween TweenerPerson = null!;
    public Box TexHero = null!, TexKeys = null!;
    public Text LabelName = null!, LabelAbout = null!;
    public Node WidgetEnd = null!;
}
