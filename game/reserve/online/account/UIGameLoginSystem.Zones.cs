/*
 * Lets the player choose a zone and measures the way to each. HandleZoneListCmd takes the server's
 * list, wires the buttons, selects the first zone and has _ListZones build the rows once their
 * asset is loaded. From then on SysUpdate collects finished pings and starts new ones, for as long
 * as mIsPingZone is set and the screen is shown. _Select keeps the rows, the labels,
 * PropTarLoginZoneID and SDKManager in step, and the enter button hands over to the current
 * plugin's LoginSelectedZone.
 */
using Orvelund.Engine;
using static Orvelund.Net.LoginClientCmd;

namespace Orvelund.Game;

// Where a server has several zones, the login screen asks for one and shows how far away each is.
partial class UIGameLoginSystem
{
    const string cNodeBar = "GameLogin:UIGameLoginNodeBar";
    const double cPingTimeBlank = 2;                       // seconds
    const uint cEnterTime = 10000;                         // milliseconds until the player may try again

    /// <summary>
    /// A row of the list with its zone and its running ping. mCurSelctZoneData uses the same type
    /// but gets only a zone and no controls, which is why the methods here return early when
    /// NodeItemCtrl is null.
    /// </summary>
    public sealed class ZoneItemData
    {
        public UIGameLoginNodeBarCtrl? NodeItemCtrl;
        public stLoginZone? LoginZoneCmdData;
        /// <summary>
        /// Null means no ping is under way. _UpdateStartPing fills it only when it is null, so a
        /// zone has at most one ping at a time.
        /// </summary>
        public Task<int>? CurPing;
        public int ListIdx = int.MaxValue;

        public void SetCtrlData()
        {
            if (NodeItemCtrl == null || LoginZoneCmdData == null) return;
            (NodeItemCtrl.LabelServerName.Words, NodeItemCtrl.LabelIdx.Words) = (_NameOf(LoginZoneCmdData), ListIdx.ToString());
        }
        public void SetIsSelected(bool selected)
        {
            if (NodeItemCtrl == null) return;
            NodeItemCtrl.SpriteSelectedMark.Node.Active = selected;
            foreach (var label in (Text[])[NodeItemCtrl.LabelIdx, NodeItemCtrl.LabelServerName, NodeItemCtrl.LabelServerPing])
                label.Color = selected ? new Color(0, 0, 0) : Color.White;
        }
        /// <summary>
        /// 200 still gives Light1, 201 to 500 Light2, and 501 Light3. The cast to uint turns a
        /// negative time into a huge number, so -1 gets Light3 too.
        /// </summary>
        public void SetPingValue(int time) =>
            _SetPing(_PingText(time), (uint)time switch { <= 200 => "Light1", <= 500 => "Light2", _ => "Light3" }, Color.White);
        public void SetPingNull() => _SetPing("@50050", "Light3", new Color(0, 0, 0));
        void _SetPing(string text, string light, Color color)
        {
            if (NodeItemCtrl == null) return;
            NodeItemCtrl.LabelServerPing.Words = text;
            (NodeItemCtrl.SpritePingImg.Picture, NodeItemCtrl.SpritePingImg.Color) = (App.Current.Assets.Get<Sprite>(light), color);
        }
    }

    readonly List<ZoneItemData> mZoneItemDataList = [];
    readonly ZoneItemData mCurSelctZoneData = new();
    /// <summary>
    /// 0 stands for "ping at once", whatever the clock says.
    /// </summary>
    double mLastStartPingTimePos;
    uint mEnterTimer;
    /// <summary>
    /// Set once a list of zones has come, cleared when the screen closes. It turns the pings on and
    /// also decides which view LeaveLoggingState and the enter timer return to.
    /// </summary>
    bool mIsPingZone;

    /// <summary>Where the player wants to go.</summary>
    public ushort PropTarLoginZoneID { get; set; } = 1;

    /// <summary>
    /// A measured 0 is shown as "2ms"; other times appear as they are.
    /// </summary>
    static string _PingText(int time) => (time == 0 ? 2 : time) + "ms";
    /// <summary>A name that is a number means one of our own texts.</summary>
    static string _NameOf(stLoginZone zone) =>
        uint.TryParse(zone.mZoneName, out uint id) && id != 0 ? TableHelper.GetTextByYYBID(id) : PlainText.Of(zone.mZoneName);

    public void HideLoginUI() => Shown?.Node.Active = false;
    public void ShowZoneListParent() => Shown?.WidgetSelectNodeParent.Active = true;
    public void ShowNormalState()
    {
        _Show(null);
        ShowZoneListParent();
    }

    /// <summary>It did not work: back to what was there before.</summary>
    public void LeaveLoggingState()
    {
        // Does nothing unless the logging animation is running, so _Tell can call it before any
        // message without disturbing the view.
        if (Shown is not { WidgetLoggingAni.Active: true }) return;
        // With zones at hand the player returns to the choice of zone; without them he gets the
        // login of the channel in use.
        if (mIsPingZone) ShowNormalState(); else SDKManager.Instance.GetCurUseSDK().ShowSDKInterface();
    }

    public void HandleZoneListCmd(stLoginZoneListClientCmd cmd)
    {
        LoggerHelper.Debug("节点数量：" + cmd.mZoneNum);
        // The pattern fails for a null list as well as for an empty one, so first always exists
        // below.
        if (cmd.mZoneList is not [var first, ..] zones) { SDKBasePlugin._Tell(SDKBasePlugin.cNoZones); return; }
        Shown?.WidgetLoggingAni.Active = false;
        mIsPingZone = true;
        if (Shown == null) return;
        mUICtrl.EvtEnterNode.Click = _OnEnterNodeBtnClick;
        mUICtrl.EvtOpenNodeList.Click = _ => mUICtrl.PanelNodeListParent.Active = true;
        mUICtrl.EvtNodeListClose.Click = mUICtrl.EvtBgCollider.Click = _ => mUICtrl.PanelNodeListParent.Active = false;
        ShowNormalState();
        // Has to come before the rows are built: _ListZones reads the chosen zone back from
        // mCurSelctZoneData.
        _Select(first);
        LoadUIAssetObj(cNodeBar, () => _ListZones(zones));
    }

    void _ListZones(stLoginZone[] zones)
    {
        // Lists can come more than once. The old bars have to be destroyed before the list is
        // cleared, since it holds the references to them used here.
        foreach (var zone in mZoneItemDataList) zone.NodeItemCtrl!.Node.Destroy();
        mZoneItemDataList.Clear();
        foreach (var zone in zones)
        {
            var item = new ZoneItemData
            {
                NodeItemCtrl = InitUIObj<UIGameLoginNodeBarCtrl>(cNodeBar, mUICtrl.GridAllNode.Node),
                LoginZoneCmdData = zone,
                ListIdx = mZoneItemDataList.Count + 1
            };
            item.SetCtrlData();
            item.SetPingNull();
            item.NodeItemCtrl.EvtNodeBtn.Click = _ => _OnNodeSelctClick(item);
            mZoneItemDataList.Add(item);
        }
        // The earlier selection could not mark bars that did not exist yet, so the same zone is
        // selected again to highlight its row.
        _Select(mCurSelctZoneData.LoginZoneCmdData!);
        // Makes the next SysUpdate ping the new rows without waiting out the two seconds.
        mLastStartPingTimePos = 0;
    }

    void _OnNodeSelctClick(ZoneItemData item)
    {
        _Select(item.LoginZoneCmdData!);
        mUICtrl.PanelNodeListParent.Active = false;
    }

    /// <summary>
    /// The single way to change the zone. Setting only one of the values would let the screen and
    /// the zone given to SDKManager drift apart. The ping label is emptied because its number
    /// belonged to the zone before.
    /// </summary>
    void _Select(stLoginZone zone)
    {
        mCurSelctZoneData.LoginZoneCmdData = zone;
        foreach (var item in mZoneItemDataList) item.SetIsSelected(item.LoginZoneCmdData == zone);
        (mUICtrl.LabelCurNodeName.Words, mUICtrl.LabelCurNodePing.Words) = (_NameOf(zone), "");
        PropTarLoginZoneID = zone.mZoneID;
        SDKManager.Instance.SetCurLoginZoneInfo(PropTarLoginZoneID, mUICtrl.LabelCurNodeName.Words);
    }

    void _OnEnterNodeBtnClick(Button button)
    {
        LoggerHelper.Debug("进入游戏 事件");
        // The logging state comes first, because a refusal leaves it through LeaveLoggingState,
        // which acts only while the animation is on.
        ShowLoggingState();
        SDKManager.Instance.GetCurUseSDK().LoginSelectedZone();
        // Without this an old timer would cut a new attempt short: enter at 0 s, refused, enter
        // again at 8 s, and the first timer would bring the choice back at 10 s, only 2 s into the
        // second try.
        TimerManager.DelTimer(mEnterTimer);                // of an attempt that was refused
        // The flag is checked when the timer fires, so nothing happens if the screen was closed in
        // the meantime.
        mEnterTimer = TimerManager.AddTimer(cEnterTime, 0, () => { if (mIsPingZone) ShowNormalState(); });
    }

    // ---- how far away they are
    public override void SysUpdate()
    {
        if (!mIsPingZone || Shown == null) return;
        // Results are collected before new pings start. The other way round, a ping that had just
        // finished would still look pending and be shown as unanswered.
        _UpdatePingNode();
        _UpdateStartPing();
    }

    void _UpdateStartPing()
    {
        double now = App.Current.Clock.RealNow;
        if (now - mLastStartPingTimePos < cPingTimeBlank && mLastStartPingTimePos != 0) return;
        // A ping still open when the next round comes is shown as unanswered but goes on. With an
        // answer after 2.5 s the row goes blank at 2 s, shows the value at 2.5 s and is pinged
        // again at 4 s.
        foreach (var zone in mZoneItemDataList)
            if (zone.CurPing != null) zone.SetPingNull();
            else zone.CurPing = App.Current.Host.Ping(zone.LoginZoneCmdData!.mZoneIPAddr);
        mLastStartPingTimePos = now;
    }

    void _UpdatePingNode()
    {
        foreach (var zone in mZoneItemDataList)
        {
            if (zone.CurPing is not { IsCompleted: true } ping) continue;
            // Cleared before the result is looked at, so a failed ping also makes room for the
            // next round.
            zone.CurPing = null;
            // Result would throw for a failed or cancelled task, so those are sorted out first.
            if (!ping.IsCompletedSuccessfully) { zone.SetPingNull(); continue; }
            zone.SetPingValue(ping.Result);
            if (zone.LoginZoneCmdData == mCurSelctZoneData.LoginZoneCmdData) mUICtrl.LabelCurNodePing.Words = _PingText(ping.Result);
        }
    }

    /// <summary>Closes the list of zones when it is open. Behind the login screen itself lies nothing.</summary>
    public override bool GoBack()
    {
        // False means that nothing was closed here, either because the screen is not shown or
        // because the list is not open.
        if (Shown is not { PanelNodeListParent.Active: true }) return false;
        mUICtrl.PanelNodeListParent.Active = false;
        return true;
    }

    public override void CloseUI()
    {
        base.CloseUI();
        // Stops the pings in SysUpdate and keeps a running enter timer from showing the choice of
        // zone again.
        mIsPingZone = false;
        mZoneItemDataList.Clear();
        mCurSelctZoneData.LoginZoneCmdData = null;
        _CloseMessage();
    }
    public override void ClearSysData()
    {
        base.ClearSysData();
        mIsPingZone = false;
        mZoneItemDataList.Clear();
    }
}

partial class UIGameLoginCtrl
{
    public Node WidgetSelectNodeParent = null!, PanelNodeListParent = null!;
    public Text LabelCurNodeName = null!, LabelCurNodePing = null!;
    public Button EvtEnterNode = null!, EvtOpenNodeList = null!, EvtNodeListClose = null!, EvtBgCollider = null!;
    public Grid GridAllNode = null!;
}

/// <summary>One zone in the list.</summary>
public sealed class UIGameLoginNodeBarCtrl : CBaseUICtrl
{
    public Text LabelServerName = null!, LabelServerPing = null!, LabelIdx = null!;
    public Button EvtNodeBtn = null!;
    public Box SpriteSelectedMark = null!, SpritePingImg = null!;
}
