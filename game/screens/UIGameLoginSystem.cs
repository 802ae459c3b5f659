/*
 * Runs the login screen from the waiting panel to the handover to the current SDK. Once all is
 * preloaded, _OnAllPreloadFinish shows the waiting panel, wires the buttons and calls
 * StartDownLoad; when the texts are loaded, an event asks the SDK for its interface.
 * ShowSingleLoginUI and ShowComLoginUI then put a login panel in place of the waiting one, and
 * both login buttons lead to SDKLogin.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The first screen: it makes the game ready behind the cover, then offers the way on board.</summary>
public sealed partial class UIGameLoginSystem : UISystemBase<UIGameLoginCtrl>
{
    public static UIGameLoginSystem Instance => App.Current.Single<UIGameLoginSystem>();

    const uint cGuideOn = 80003, cGuideOff = 80004, cNoName = 82002, cContinue = 86040;

    public UIGameLoginSystem() : base("GameLogin:UIGameLogin") => mIsNeedOpenUISound = false;

    public override void AddAllEvents()
    {
        Listen(EventEnum.AllDownloadResFinish, _EventPreDownLoadOver);
        Listen(EventEnum.AllTextDataLoadFinish, _EventAllTextLoadFinish);
    }

    protected override void _OnLoadUIFinish(Node? tarObj)
    {
        base._OnLoadUIFinish(tarObj);
        // Asked after the base call, so that it sees the state in which the base leaves the
        // screen.
        if (!IsUIOpend()) App.Current.GiveUp(Launch.cMissingFiles);      // there is no other way on board
    }

    protected override void _OnAllPreloadFinish()
    {
        _Show(mUICtrl.WidgetLoggingAni);
        // A stored name that is null or empty leaves the field as it is.
        if (SaveDataSystem.Instance.GetTargetSaveValue(SaveDataSystem.cComLoingName) is { Length: > 0 } name) mUICtrl.InputComUserName.Words = name;
        mUICtrl.EvtSingleLoginBtn.Click = _OnSingleLoginBtnClick;
        mUICtrl.EvtComLoginBtn.Click = _OnComLoginBtnClick;
        mUICtrl.EvtNewGuideBtn.Node.Active = App.Current.Host.Dev;       // a switch for makers
        mUICtrl.EvtNewGuideBtn.Click = _OnNewGuideBtnClick;
        _ShowGuide();
        // Comes last, so that the panel is up and the buttons are wired before loading can raise
        // its events.
        StartDownLoad();
    }

    /// <summary>Everything lies on this machine already: tables and texts can load.</summary>
    public void StartDownLoad() => ResourceSystem.Instance.AllResourceReadyForSingle();

    void _EventPreDownLoadOver(IEvent evt)
    {
        LoggerHelper.Info("所有资源下载完成!");
        TrackEventManager.Instance.TrackCommonEvent(AttributionPlugin.EVENT_INIT, 0);
    }

    void _EventAllTextLoadFinish(IEvent evt)
    {
        // Only an open screen asks for the SDK's interface; the music starts in either case.
        if (State == EUIState.Open) SDKManager.Instance.GetCurUseSDK().ShowSDKInterface();
        SoundSystem.Instance.PlayBgmByTableID(SoundSystem.cLoginUISoundID);
    }

    public void ShowSingleLoginUI()
    {
        // On a device that the database doesn't know, the button keeps the caption it has.
        if (Shown != null && DatabaseSystem.IsKnown(DeviceId.Get(App.Current.Host.SavedFolder))) mUICtrl.LabelSingleLoginBtn.Words = "@" + cContinue;
        _Show(Shown?.WidgetSingleParent);
    }
    public void ShowComLoginUI() => _Show(Shown?.WigetComLoginParent);
    /// <summary>
    /// Gives "" without a screen too, so that a caller has only one empty case to test.
    /// </summary>
    public string GetComLoginUserName() => Shown?.InputComUserName.Words ?? "";

    /// <summary>Shows one of the three panels under the keel, or none.</summary>
    void _Show(Node? panel)
    {
        if (Shown == null) return;
        // Compares references: WidgetSingleParent turns itself on and the other two off, while
        // null matches none and hides all three.
        foreach (var one in (Node[])[mUICtrl.WidgetLoggingAni, mUICtrl.WidgetSingleParent, mUICtrl.WigetComLoginParent]) one.Active = one == panel;
    }

    void _OnSingleLoginBtnClick(Button button) => SDKManager.Instance.GetCurUseSDK().SDKLogin();

    void _OnComLoginBtnClick(Button button)
    {
        LoggerHelper.Debug("默认账号登陆系统 事件");
        var name = GetComLoginUserName();
        if (name == "")
        {
            LoggerHelper.Warning("默认登录系统用户名为空！");
            UIFloatTextSystem.AddPopupTextYYBID(cNoName);
            return;
        }
        SDKManager.Instance.GetCurUseSDK().SDKLogin();
        // An empty name has returned above, so it can't replace the stored one, which fills the
        // field the next time the screen loads.
        SaveDataSystem.Instance.SaveTargetValue(SaveDataSystem.cComLoingName, name);
    }

    void _OnNewGuideBtnClick(Button button)
    {
        NewGuideSystem.Instance.SetCloseNewGuide(!NewGuideSystem.Instance.IsNewGuideClosed());
        _ShowGuide();
    }
    void _ShowGuide() => mUICtrl.LabelNewGuideBtn.Words = "@" + (NewGuideSystem.Instance.IsNewGuideClosed() ? cGuideOff : cGuideOn);
}

public sealed partial class UIGameLoginCtrl : CBaseDlgCtrl
{
    public Node WidgetLoggingAni = null!, WidgetSingleParent = null!, WigetComLoginParent = null!;
    public Button EvtSingleLoginBtn = null!, EvtComLoginBtn = null!, EvtNewGuideBtn = null!;
    public Field InputComUserName = null!;
    public Text LabelNewGuideBtn = null!, LabelSingleLoginBtn = null!;
}
