using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Base of every screen: one object for the whole run. Opening loads a fresh copy of its template, closing destroys it.
/// A screen consists of
/// - the template content/screens/Task/UITask.node; its first line carries <c>+uitaskctrl depth=100</c>;
/// - the class <c>UITaskSystem : UISystemBase&lt;UITaskCtrl&gt;</c>: its constructor names the template and those of its rows
///   as "Task:UITask" (folder:file), <c>_OnAllPreloadFinish</c> fills the widgets and binds the clicks, <c>CloseUI</c> also
///   empties the screen's own lists;
/// - the holder <c>UITaskCtrl : CBaseDlgCtrl</c> below it, with a field for every node that code uses, found by its name;
/// - its place in the list of <see cref="UIManagerSystem"/>: without one it hears no event and is never updated;
/// - its button on the ship: a flag in UIMainInterface.node (the left column holds six), a field in UIMainInterfaceCtrl,
///   and its click in _RegisterClickEvent of UIMainInterfaceSystem; outside that column SetBtnVisible has to hide it too.
/// </summary>
public abstract partial class UISystemBase(string uiobjName, params string[] itemNames) : GameSystemBase
{
    protected const string cBeside = "EvtBg";              // the dark around a window
    const double cDoubleClick = 0.5;                       // seconds

    readonly Dictionary<string, Template> mItemObjs = [];
    uint mNeedPreloadResNum, mCurPreloadResNum;
    bool mIsListed;
    bool mIsRecorded;                                      // raised the count and the blur, so it has to lower them

    protected string UIObjName { get; set; } = uiobjName;
    protected bool mIsNeedRecordOpenState = true;          // while it is open the ship is blurred and takes no gesture
    protected bool mIsNeedOpenUISound = true;
    protected internal bool mIsCoveringGoods;              // as tall as the window: half a row of goods would look out above it
    protected bool mIsNeedHideBG;                          // covers the main interface and the room panel, which hide meanwhile

    public EUIState State { get; private set; }
    /// <summary>Given when it first opens, and kept for the whole run.</summary>
    public uint DlgGuid { get; private set; }
    protected CBaseDlgCtrl? Dlg { get; private set; }
    /// <summary>Those with more stand in front; one that still loads will.</summary>
    internal int Depth => Dlg?.Depth ?? int.MaxValue;
    public bool IsUIOpend() => State != EUIState.Closed;

    public override void SysInitial()
    {
        base.SysInitial();
        mIsListed = true;
    }

    /// <summary>Does nothing while the screen loads or is open; one that is closing begins anew.</summary>
    public virtual void OpenUI()
    {
        if (State == EUIState.Closing) CloseUI();
        if (State != EUIState.Closed) return;
        if (!mIsListed) LoggerHelper.Error($"{GetType().Name} is not in the list of UIManagerSystem: it hears no event and is never updated");
        State = EUIState.Loading;
        if (DlgGuid == 0) DlgGuid = DlgGuidGenerator.GenerateID();
        if (mIsNeedRecordOpenState) Record(true);
        if (mIsNeedOpenUISound) SoundHelper.PlaySound_UIOpen();
        if (mIsNeedHideBG) UIManagerSystem.Instance.HideBG(this, true);
        SetPreloadResNum((uint)itemNames.Length);
        StartLoadUIObj(UIObjName);
    }

    /// <summary>Opens it for somebody or something. Closing forgets the one before, so that comes first.</summary>
    protected void OpenUIFor(Action take)
    {
        if (State != EUIState.Loading) CloseUI();
        take();
        OpenUI();
    }

    /// <summary>Closes with the motion that opened it.</summary>
    public virtual void AnimCloseUI()
    {
        if (State == EUIState.Loading || Dlg is { Node.Active: false }) CloseUI();       // a motion that nobody sees would never end
        if (State != EUIState.Open) return;
        State = EUIState.Closing;
        UIManagerSystem.Instance.ShowFrontWindow();
        Dlg!.Node.Get<Box>()!.Asleep = true;               // whoever taps too often has answered already
        var dlg = Dlg;
        Dlg!.PlayCloseAnim(() => { if (Dlg == dlg) CloseUI(); });
    }

    /// <summary>Closes at once, also while it loads: what arrives later is dropped.</summary>
    public virtual void CloseUI()
    {
        if (State == EUIState.Closed) return;
        State = EUIState.Closed;
        Record(false);
        if (mIsNeedOpenUISound) SoundHelper.PlaySound_UIClose();
        if (mIsNeedHideBG) UIManagerSystem.Instance.HideBG(this, false);
        Dlg?.Node.Destroy();
        Dlg = null;
        mItemObjs.Clear();
        mCurPreloadResNum = 0;
    }

    /// <summary>Escape, when nothing in front of this screen has answered it.</summary>
    /// <returns>whether it was meant for this one</returns>
    public virtual bool GoBack()
    {
        if (!mIsNeedRecordOpenState) return false;
        AnimCloseUI();
        return true;
    }
    /// <summary>The same as the player's click on a button, when it is there.</summary>
    protected static bool GoBackBy(Button? button)
    {
        if (button is { Running: true }) Touches.Click(button);
        return true;
    }

    /// <summary>A click beside the window closes it. Not in a fight, where the pages want an answer.</summary>
    protected virtual bool IsLeftBeside => MainSceneSystem.Instance.IsInHomeScene();
    /// <summary>A click on the dark around a window puts it away too, but a double click shall not close what it has opened.</summary>
    void ListenBeside()
    {
        if (Dlg?.Node.Below(cBeside)?.Get<Button>() is not { Click: null } around) return;
        around.Stiff = true;                               // else its edges would come into the picture
        double opened = App.Current.Clock.RealNow;
        around.Click = _ => { if (IsLeftBeside && App.Current.Clock.RealNow - opened > cDoubleClick) GoBack(); };
    }

    /// <summary>Takes most of the picture, and its player's whole attention.</summary>
    internal bool IsWindow => State == EUIState.Open && mIsNeedHideBG && Depth != UIManagerSystem.cTalk;
    internal void SetAside(bool aside) { if (State == EUIState.Open) Dlg!.Node.Active = !aside; }

    /// <summary>Blurs the ship and keeps gestures from it, or gives it back.</summary>
    protected void Record(bool open)
    {
        if (open == mIsRecorded) return;
        mIsRecorded = open;
        if (open) { UIManagerSystem.Instance.AddOpendUINum(); UIManagerSystem.Instance.Open3DCamEffect(); }
        else { UIManagerSystem.Instance.SubOpendUINum(); UIManagerSystem.Instance.Close3DCamEffect(); }
    }

    void StartLoadUIObj(string name) => ResourceSystem.Instance.LoadUIPrefabAndInstantiate(name, copy =>
    {
        if (State == EUIState.Loading && Dlg == null && name == UIObjName) _OnLoadUIFinish(copy); else copy?.Destroy();
    });

    protected virtual void _OnLoadUIFinish(Node? tarObj)
    {
        Dlg = tarObj?.Find<CBaseDlgCtrl>(inactive: true);
        if (Dlg == null) { GiveUp(); return; }
        AddUIToRoot(Dlg);
        Dlg.Node.Active = false;                           // nobody shall see it empty
        foreach (var name in itemNames) LoadUIAssetObj(name, _OnPreloadOneFinish);
        if (mNeedPreloadResNum == 0) Finish();
    }

    /// <summary>A file is missing. The ship must not wait for it, and a team whose fight is over sails home without its result.</summary>
    void GiveUp()
    {
        LoggerHelper.Error($"{UIObjName} cannot be shown");
        CloseUI();
        if (MainSceneSystem.Instance.GetCurFightScene() is { Result: not EFightResult.None }) MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
    }

    /// <summary>So many templates must have arrived before the screen is filled.</summary>
    protected void SetPreloadResNum(uint num) => mNeedPreloadResNum = num;
    protected void _OnPreloadOneFinish() { if (++mCurPreloadResNum == mNeedPreloadResNum) Finish(); }
    void Finish()
    {
        State = EUIState.Open;
        Dlg!.Node.Active = true;
        _OnAllPreloadFinish();
        ListenBeside();
        UIManagerSystem.Instance.ShowFrontWindow();
    }

    /// <summary>Everything is there: fill the widgets.</summary>
    protected virtual void _OnAllPreloadFinish() { }

    /// <summary>Makes a template ready for <see cref="InitUIObj{T}"/> while this copy of the screen lives.</summary>
    protected void LoadUIAssetObj(string name, Action finish)
    {
        var dlg = Dlg;
        ResourceSystem.Instance.LoadUIPrefabObj(name, dlg?.Node, template =>
        {
            if (Dlg != dlg) return;
            if (template != null) { mItemObjs[name] = template; finish(); }
            else if (State == EUIState.Loading) GiveUp();
        });
    }

    /// <summary>A new copy of a loaded template below a parent.</summary>
    protected T InitUIObj<T>(string name, Node parent) where T : CBaseUICtrl => mItemObjs[name].Spawn(parent).Find<T>(inactive: true)!;

    /// <summary>For screens that name <see cref="UICommonItemCtrl.cTemplate"/> among their templates.</summary>
    protected void AddRewards(Grid grid, IEnumerable<ItemReward> rewards)
    {
        foreach (var reward in rewards) InitUIObj<UICommonItemCtrl>(UICommonItemCtrl.cTemplate, grid.Node).ShowReward(reward);
    }

    protected void SetUITexBySys(Box tex, EUITexType type, string name, Action? finish = null) => UITextureManager.SetUITex(type, name, tex, finish);

    static void AddUIToRoot(CBaseDlgCtrl dlg)
    {
        var root = UIManagerSystem.Instance.sUIRoot;
        dlg.Node.SetParent(root);
        foreach (var other in root.Children) if (other.Get<CBaseDlgCtrl>()?.Depth > dlg.Depth) other.SetParent(root, Keep.Local);      // stays in front
    }
}

/// <typeparam name="T">the screen's holder</typeparam>
public abstract class UISystemBase<T>(string uiobjName, params string[] itemNames) : UISystemBase(uiobjName, itemNames) where T : CBaseDlgCtrl
{
    /// <summary>The holder, or nothing while the screen is not there: for whoever asks from outside, <c>Shown?.EvtTaskBtn</c>.</summary>
    protected T? Shown => State == EUIState.Loading ? null : (T?)Dlg;
    /// <summary>The same for all that runs only while the screen is there.</summary>
    protected T mUICtrl => Shown!;
}

/// <summary>Numbers the screens from 1 on, in the order in which they first open.</summary>
public sealed class DlgGuidGenerator
{
    uint mGenID;
    public static uint GenerateID() => ++App.Current.Single<DlgGuidGenerator>().mGenID;
}
