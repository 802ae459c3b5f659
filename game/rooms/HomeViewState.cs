using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The usual view of the ship: taps choose rooms, a second tap goes close, a held dweller is dragged, the camera follows the hand.</summary>
public sealed class HomeViewState() : ViewState(EViewState.Home)
{
    public const float cPanel = 198, cFlags = 100, cStores = 54;         // what the room's panel covers below, the flags at either side and the stores above, in units
    // parts of the window behind them and the stores
    static float Panel => cPanel * App.Current.Input.Unit / App.Current.Input.Height;
    static float Flags => cFlags * App.Current.Input.Unit / App.Current.Input.Width;
    static float Bar => cStores * App.Current.Input.Unit / App.Current.Input.Height;

    const uint cGangway = 88223, cWhale = 88283;

    public Room? LeftRoom { get; private set; }            // was chosen when this view ended
    public Vector3? LeftAt;                                // whoever comes back from a journey finds this picture again
    Room? TargetLookRoom;                                  // the camera has gone close to it
    bool mIsComing;                                        // the chosen room still comes into the picture

    static HomeScene? Home => MainSceneSystem.Instance.GetCurHomeScene();
    static bool IsGuideScene => NewGuideSystem.Instance.PropIsInGuideScene;

    protected override void OnEnter(BaseState? previousState)
    {
        if (!UIMainInterfaceSystem.Instance.IsUIOpend()) UIMainInterfaceSystem.Instance.OpenUI();
        NewGuideSystem.Instance.OnEnterHome();
    }
    protected override void OnExit(BaseState? nextState)
    {
        LeftRoom = Home?.GetCurSelectedRoom();
        Home?.SetCurSelectedRoom(null);
        UIRoomStateSystem.Instance.AnimCloseUI();
    }

    public override void OnTap(WidgetReference target)
    {
        if (IsGuideScene || CollectAt(App.Current.Input.Pointer)) return;
        var (at, room) = (App.Current.Input.InUnits(App.Current.Input.Pointer), target.GetAsRoom());
        // beside its sign any other room is chosen, and gives what it has
        if ((room?.IsBuildFreeIconShow() == true || room == Home?.GetCurSelectedRoom()) && Collect(target)) return;
        if (Home?.GetAllRoomsList().Exists(one => one.IsAlarmAt(at)) == true) UIExploreAlarmSystem.Instance.OpenUI();
        else if (target.GetAsInitObj() is { } thing) thing.OnWidgetTap();
        else if (target.GetAsDweller() is { } dweller)
        {
            LoggerHelper.Info("点击了角色：" + dweller.PropName);
            UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller);
        }
        else if (room is BigLandRoom && MainDataManager.Instance.HasNewcomers) Home?.ShowNewcomers();
        else if (room is BigLandRoom)
        {
            UIFloatTextSystem.AddPopupTextYYBID(cGangway);
            ClearCurSelectedRoom();
        }
        else if (room == null) OnTapEmpty();
        else if (room == Home?.GetCurSelectedRoom()) _DealTapRoomCamChange(room);
        else Home?.SetCurSelectedRoom(room);
    }
    public override void OnTapEmpty()
    {
        var at = App.Current.Input.Pointer;
        if (IsGuideScene || CollectAt(at)) return;         // its sign hangs over the bare hull
        if (ConstructionSystem.CellAt(at) is { GridElement: null or BuildZone } bare && Home?.GetCurSelectedRoom() == null)
            UIFloatTextSystem.AddPopupText(ConstructionSystem.Instance.WayTo(bare));
        else if (App.Current.Scene.Find<Sea>()?.IsWhaleAt(at, CameraSystem.Instance.PropMainCam.View) == true) UIFloatTextSystem.AddPopupTextYYBID(cWhale);
        ClearCurSelectedRoom();
    }

    /// <summary>
    /// Ready goods are taken, a job that may end now ends, and nothing else happens:
    /// no panel opens and no picture moves, so the next ones are still where the player sees them.
    /// </summary>
    public static bool Collect(WidgetReference target)
    {
        if (CollectAt(App.Current.Input.Pointer)) return true;
        if (target.GetAsRoom() is not { } room || !room.IsBuildFreeIconShow() && (room as ProductionRoom)?.IsCanCollect() != true) return false;
        room.OnRoomClick();
        return true;
    }
    public static bool CollectAt(Vector2 pixel)
    {
        if (_SignAt(pixel) is not { } room) return false;
        room.OnRoomClick();
        return true;
    }
    /// <summary>A sign counts also where somebody stands behind it, or hangs over another room.</summary>
    static Room? _SignAt(Vector2 pixel)
    {
        var at = App.Current.Input.InUnits(pixel);
        foreach (var room in Home?.GetAllRoomsList() ?? [])
            if (room.IsBuildFreeIconAt(at) || room.IsProduceIconAt(at) && room is ProductionRoom maker && maker.IsCanCollect()) return room;
        return null;
    }

    public override void OnDoubleTap(WidgetReference target)
    {
        if (IsGuideScene) return;
        target.GetAsGridElement()?.OnWidgetDoubleTap();
        if (target.GetAsRoom() is { RoomType: not ERoomType.BigLand } room) Home?.SetCurSelectedRoom(room);
    }
    public override void OnDoubleTapEmpty()
    {
        if (!IsGuideScene && TargetLookRoom != null) _MoveToFarPos();
    }

    /// <summary>Leads close to a room, or back out when the picture is close to it. A second click counts also while the picture still moves there.</summary>
    void _DealTapRoomCamChange(Room room)
    {
        if (CameraSystem.Instance.IsTweening && !mIsComing) return;
        mIsComing = false;
        if (room == TargetLookRoom && _IsClose) _MoveToFarPos(); else _MoveToCloseToRoom(room);
    }
    void _MoveToCloseToRoom(Room room)
    {
        TargetLookRoom = room;
        room.PlayRoomShowSound();
        var (middle, height) = _CloseTo(room);
        CameraSystem.Instance.MoveToPositionByHeight(middle, height);
    }
    void _MoveToFarPos()
    {
        TargetLookRoom = null;
        CameraSystem.Instance.MoveToFarZ();
    }

    /// <summary>Where the picture stands, and how much of the scene it shows, when the room fills what panel and stores leave free.</summary>
    static (Vector3 Middle, float Height) _CloseTo(Room room)
    {
        float height = ConstructionGrid.s_cellHeight / (1 - Panel - Bar);
        return (room.GetGridElementCenter() - new Vector3(0, (Panel - Bar) / 2 * height, 0), height);
    }
    /// <summary>The picture is still close to the room; wheel and hand may have led it away.</summary>
    bool _IsClose => TargetLookRoom != null && _CloseTo(TargetLookRoom) is var (middle, height) && CameraSystem.Instance.IsNear(middle, height);

    /// <summary>Puts the panel away and draws the picture back from the room that it had gone close to.</summary>
    public void LeaveRoom()
    {
        Home?.SetCurSelectedRoom(null);
        if (_IsClose) _MoveToFarPos();
    }

    /// <summary>Moves the picture just far enough to show the whole room beside its panel, and its signs beside the flags.</summary>
    public void BringIntoView(Room room)
    {
        var size = room.GetGridElementSize();
        mIsComing = true;
        CameraSystem.Instance.BringIntoView(room.GetGridElementCenter(), new(size.X, size.Y), Panel, Bar, Flags);
    }

    public override void OnLongPress(Gesture press)
    {
        if (InputSystem.Instance.GetAreaGestureStartObject() is { } target && IsCarried(target))
            GameViewSystem.Instance.SwitchToAssignDwellerView(target.GetAsDweller()!);
    }
    public override bool IsCarried(WidgetReference target) =>
        target.GetAsDweller() is { } dweller && (!IsGuideScene || NewGuideSystem.Instance.IsCanDragDweller(dweller.RoleID));
    public override void CursorHover(Vector2 position)
    {
        var target = _SignAt(position) ?? InputSystem.Instance.WidgetHelper.FindWidgetReference(position)?.RefSceneObject;
        if (!IsGuideScene && target is not BigLandRoom) InputSystem.Instance.PointedObject = target;
    }
    public override void OnDrag(Gesture pan)
    {
        if (IsGuideScene) return;
        if (UITipSystem.Instance.IsUIOpend()) UITipSystem.Instance.AnimCloseUI();        // it would lie over what the player looks for
        CameraSystem.Instance.DragMovement(pan);
    }
    public override void OnPinch(Gesture pinch) { if (!IsGuideScene) CameraSystem.Instance.PinchZoom(pinch); }

    public void ClearCurSelectedRoom() { if (!IsGuideScene) Home?.SetCurSelectedRoom(null); }
}
