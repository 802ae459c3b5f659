using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns the screens, counts those that keep the player from the ship, and blurs the ship behind them.</summary>
public sealed class UIManagerSystem : GameSystemBase
{
    public static UIManagerSystem Instance => App.Current.Single<UIManagerSystem>();

    internal const int cTip = 300, cTalk = 350;            // depths of tips and talks; all windows but the settings lie behind them

    readonly UISystemBase[] mAllUISys =
    [
        UIGMPanelSystem.Instance, UIMessageBoxSystem.Instance, UIFloatTextSystem.Instance, UITipSystem.Instance, UIMapLoadingSystem.Instance,
        UIGameLoginSystem.Instance, UIMainInterfaceSystem.Instance, UIMorningSystem.Instance, UIConstrctListSystem.Instance, UIReconstructSystem.Instance,
        UIRoomStateSystem.Instance, UIRoomInfoSystem.Instance, UIRoomUpgradeSystem.Instance, UIDwellerListSystem.Instance, UIDwellerSettingSystem.Instance,
        UIDwellerInfoSystem.Instance, UIDwellerUpgradeSystem.Instance, UIExploreMapSystem.Instance, UIExploreWorldSystem.Instance,
        UIExploreAlarmSystem.Instance, UIMainFightSystem.Instance, UIFighterSelectSystem.Instance, UIFightGoOnSystem.Instance,
        UIFightDefeatSystem.Instance, UIFightClearingSystem.Instance, UIEndingSystem.Instance, UITaskSystem.Instance, UIBagSystem.Instance,
        UINpcDialogSystem.Instance, UINewUserGuideSystem.Instance, UISettingSystem.Instance
    ];
    readonly List<UISystemBase> mHidingBG = [];            // open screens that cover the main interface, the newest last
    uint mHasOpenedUINum;
    int mCurOpen3DUITimes;

    /// <summary>Screens hang here.</summary>
    public Node sUIRoot { get; private set; } = null!;
    /// <summary>
    /// Behind all screens: what stands in the world and follows it, such as marks of rooms and health bars.
    /// Hidden while the ship is blurred.
    /// </summary>
    public Node s3DUIRoot { get; private set; } = null!;
    /// <summary>In it, behind the marks of rooms: what hangs above heads.</summary>
    public Node sHeadRoot { get; private set; } = null!;

    public override void SysInitial()
    {
        base.SysInitial();
        var app = App.Current;
        sUIRoot = new Node("_2DUIRoot", app.Keep);
        s3DUIRoot = new Node("3DUI", sUIRoot);
        sHeadRoot = new Node("Heads", s3DUIRoot);
        foreach (var root in new[] { s3DUIRoot, sHeadRoot }) root.Add<Box>(static box => box.Fill = Vector4.Zero);
        sUIRoot.Add<Interface>(i => i.Material = app.Assets.Need<Material>("interface"));
        app.Touches.Clicked += button => { if (!button.Quiet) SoundHelper.PlaySound_UIClick1(); };
        foreach (var ui in mAllUISys) ui.Guard(static s => s.SysInitial());
    }
    public override void SysUpdate() { foreach (var ui in mAllUISys) ui.Guard(static s => s.SysUpdate()); }
    public override void PreloadRes() { foreach (var ui in mAllUISys) ui.Guard(static s => s.PreloadRes()); }
    public override void ClearSysData() { foreach (var ui in mAllUISys) ui.Guard(static s => s.ClearSysData()); }
    public override void SysFinalize()
    {
        base.SysFinalize();
        foreach (var ui in mAllUISys) ui.Guard(static s => s.SysFinalize());
    }

    /// <summary>"UITask" or "Task:UITask"; nothing when no screen has this name.</summary>
    internal UISystemBase? GetScreen(string name) =>
        Array.Find(mAllUISys, ui => ui.GetType().Name.Equals(name[(name.IndexOf(':') + 1)..] + "System", StringComparison.OrdinalIgnoreCase));

    /// <summary>What the finger is on; nothing without a finger.</summary>
    public Node? TargetTouchObj => App.Current.Input.Down ? App.Current.Touches.Over?.Node : null;
    public void CloseLoginUI() => UIGameLoginSystem.Instance.CloseUI();

    /// <summary>A screen is open that keeps every gesture from the ship.</summary>
    public bool IsHasOpendUI() => mHasOpenedUINum != 0;
    public void AddOpendUINum() => mHasOpenedUINum++;
    public void SubOpendUINum() { if (mHasOpenedUINum > 0) mHasOpenedUINum--; }

    public void Open3DCamEffect()
    {
        if (mCurOpen3DUITimes++ > 0) return;
        CameraSystem.Instance.CamShowGaussianBlur();
        s3DUIRoot.Active = false;
    }
    public void Close3DCamEffect()
    {
        if (--mCurOpen3DUITimes > 0) return;
        mCurOpen3DUITimes = 0;
        CameraSystem.Instance.CamHideGaussinaBlur();
        s3DUIRoot.Active = true;
    }

    internal void HideBG(UISystemBase ui, bool hide)
    {
        mHidingBG.Remove(ui);                              // once, however often it says so
        if (hide) mHidingBG.Add(ui);
        _Set2DUIVisibleForBG();
    }

    /// <summary>The other windows wait unseen behind it: of two frames around each other nobody reads either.</summary>
    internal void ShowFrontWindow()
    {
        var front = mHidingBG.Where(static ui => ui.IsWindow).OrderBy(static ui => ui.Depth).LastOrDefault();
        bool goods = true;
        foreach (var ui in mHidingBG)
        {
            bool waits = ui != front && ui.Depth <= front?.Depth;
            ui.SetAside(waits);
            goods &= waits || !ui.mIsCoveringGoods;
        }
        UIMainInterfaceSystem.Instance.SetGoodsVisible(goods);
    }

    internal bool IsBGHidden => mHidingBG.Count > 0;
    internal bool IsWindowShown => mHidingBG.Exists(static ui => ui.IsWindow);
    /// <summary>Closes all that covers the ship.</summary>
    public void ShowShip() { foreach (var ui in mHidingBG.ToArray()) ui.AnimCloseUI(); }

    /// <summary>
    /// Escape: what stands in front goes first, tips and questions included;
    /// of windows beside each other the one that is seen. The guide keeps all that it points at.
    /// </summary>
    /// <returns>whether there was anything to leave</returns>
    public bool GoBack()
    {
        if (App.Current.Touches.CallOff() || GameViewSystem.Instance.PutDown()) return true;
        int inFrontOf = NewGuideSystem.Instance.PropIsInGuideScene ? cTip : 0;
        foreach (var ui in mAllUISys.Where(ui => ui.IsUIOpend() && ui.Depth >= inFrontOf).OrderByDescending(ui => ui.Depth).ThenByDescending(mHidingBG.IndexOf))
            if (ui.GoBack()) return true;
        return false;
    }

    /// <summary>The main interface and the room panel hide as long as any open screen covers them.</summary>
    internal void _Set2DUIVisibleForBG()
    {
        UIRoomStateSystem.Instance.SetUIVisible(!IsBGHidden);
        UIMainInterfaceSystem.Instance.SetBtnVisible(!IsBGHidden && !UIRoomStateSystem.Instance.IsUIOpend());
        ShowFrontWindow();
    }

    /// <summary>From pixels, as touches tell them, to units from the middle of the screen, y up.</summary>
    public Vector3 ChangeScreenPosToUIPos(Vector3 screenPos)
    {
        var input = App.Current.Input;
        return new((screenPos.X - input.Width / 2) / input.Unit, (screenPos.Y - input.Height / 2) / input.Unit, screenPos.Z);
    }
}
