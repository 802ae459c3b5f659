using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Gives the crew their rooms: heads are carried between those who rest and the places where work is done.</summary>
public sealed class UIDwellerSettingSystem : UISystemBase<UIDwellerSettingCtrl>
{
    public static UIDwellerSettingSystem Instance => App.Current.Single<UIDwellerSettingSystem>();

    const string cRoomItem = "CharacterSettings:UIHouseListBar";
    const uint cFull = 13002, cBeingBuilt = 88228;
    static readonly ERoomType[] cRest = [ERoomType.Entrance, ERoomType.Elevator, ERoomType.Overseer, ERoomType.FightReady, ERoomType.ShipEngineRoom];

    public UIDwellerSettingSystem() : base("CharacterSettings:UICharacterSettings", cRoomItem, UIDwellerHeadItem.cTemplate) =>
        mIsNeedHideBG = mIsCoveringGoods = true;

    public override void AddAllEvents()
    {
        foreach (var what in (EventEnum[])[EventEnum.OnFinishRoomBuilding, EventEnum.OnFinishRoomUpgrade, EventEnum.OnFinishDwellerUpgrade])
            Listen(what, _ => RefreshDwellerInfo());
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonBackBtn.Click = _ => AnimCloseUI();
        RefreshDwellerInfo();
        UITools.FitList(mUICtrl.BoxWindow, mUICtrl.ScrollViewRoomList, mUICtrl.GridRoomList, mUICtrl.GridRoomList.Node.Children.Length, 3);
    }

    static bool _Teaches(Room? room) => room?.Kind is { Teaches.Length: > 0 };

    /// <summary>A room with a free place where goods are made: the one that they have left, or where they make the most.</summary>
    public static ProductionRoom? FindWork(DwellerActor dweller) => MainSceneSystem.Instance.GetAllRoomsList()?.OfType<ProductionRoom>()
        .Where(static room => room.RoomLevel > 0 && room.CanAddDweller(null))
        .MaxBy(room => room == dweller.LeftWork ? float.MaxValue : dweller.PropAttrContainer.GetAttrFloatValue(room.Goods.Rate));
    /// <summary>Somebody rests, needs no rest, and could make something.</summary>
    public static bool IsIdle(DwellerActor dweller) =>
        dweller.PropIsHas && dweller.WorkingRoom is not { IsWork: true } && !dweller.IsTired && FindWork(dweller) != null;
    public static bool HasIdleHands() => MainSceneSystem.Instance.GetAllDwellerActor()?.Exists(IsIdle) == true;

    public void RefreshDwellerInfo()
    {
        if (Shown == null) return;
        var scene = MainSceneSystem.Instance;
        mUICtrl.GridDwellerList.Node.Clear();
        foreach (var dweller in scene.GetCrewAndNewcomers())
            if (dweller.WorkingRoom is not { IsWork: true })
                _AddHead(mUICtrl.GridDwellerList, dweller, null, 0, _ => UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller));

        mUICtrl.LabelAllWork.Node.Active = mUICtrl.GridDwellerList.Node.Children.Length == 0;
        mUICtrl.GridRoomList.Node.Clear();
        foreach (var kind in RoomKind.All) if (kind.Teaches.Length > 0) foreach (var room in scene.GetRoomsListByType(kind.Type) ?? []) _AddRoomItem(room);
        foreach (var kind in RoomKind.All)
            if (kind.Makes != null)
                foreach (var room in (scene.GetRoomsListByType(kind.Type) ?? []).OrderByDescending(room => (room.MergeLevel, room.RoomLevel)))
                    _AddRoomItem(room);
    }

    void _AddRoomItem(Room room)
    {
        var row = InitUIObj<UIHouseListBar>(cRoomItem, mUICtrl.GridRoomList.Node);
        row.Room = room;
        SetUITexBySys(row.TexRoomIcon, EUITexType.HouseIcon, room.GetRecordRoom.RoomImg);
        row.LabelRoomName.Words = room.GetRecordRoom.RoomName;
        row.LabelRoomValue.Words = room.RoomLevel > 0 ? UITools.LevelWords(room.RoomLevel) : "@" + cBeingBuilt;
        row.EvtDwellerRoomItem.Click = _ => UIRoomInfoSystem.Instance.OpenUIbyRoom(room);
        row.EvtTrainingBtn.Node.Active = _Teaches(room) && room.RoomLevel > 0;
        row.EvtTrainingBtn.Click = _ => UIRoomStateSystem.Instance.OpenUIbyRoom(room, true);
        row.SpriteProduceResIcon.Node.Active = room is ProductionRoom { RoomLevel: > 0 };
        if (room is ProductionRoom production)
        {
            row.SpriteProduceResIcon.Picture = App.Current.Assets.Get<Sprite>(production.Goods.Icon);
            row.LabelProduceResValue.Words = UITools.HourWords(production.GetProduceRate());
        }
        int index = 0;
        foreach (uint role in room.GetHasInDwellers() ?? [])
            _AddHead(row.GridDwellerList, MainSceneSystem.Instance.GetDwellerByRoleID(role), room, ++index, _ => OnClickDwellerItem(room));
    }

    /// <summary>A place in a room, taken or free: shows at once who could work there.</summary>
    public void OnClickDwellerItem(Room room) => UIRoomInfoSystem.Instance.OpenUIbyRoom(room, crew: true);

    void _AddHead(Grid grid, DwellerActor? dweller, Room? room, int index, Action<Button> click)
    {
        var head = InitUIObj<UIDwellerHeadItem>(UIDwellerHeadItem.cTemplate, grid.Node);
        head.Init(dweller, room, index, null);
        head.EvtDwellerHeadItem.Click = click;
    }

    /// <summary>Sends somebody to a place in a room; who was there changes with them. 0 is the first free place.</summary>
    public bool OnDragDwellerToWork(DwellerActor dweller, Room room, int index)
    {
        if (dweller.WorkingRoom == room || !room.TryAssignDweller(dweller, index)) return false;
        UIRoomInfoSystem.Instance.RefreshDwellers();
        RefreshDwellerInfo();
        UIRoomStateSystem.Instance.RefreshUI();
        return true;
    }

    /// <summary>Sends somebody to the first room where people rest that has a place; out of the page of such a room, to the next one.</summary>
    public void OnDragDwellerToIdle(DwellerActor dweller)
    {
        var left = dweller.WorkingRoom;
        if (left is not { IsWork: true } && left != UIRoomInfoSystem.Instance.Room) return;
        foreach (var type in cRest)
            foreach (var room in MainSceneSystem.Instance.GetRoomsListByType(type) ?? [])
                if (room != left && room.CanAddDweller(null)) { OnDragDwellerToWork(dweller, room, 0); return; }
        UIFloatTextSystem.AddPopupTextYYBID(cFull);
    }
}

public sealed class UIDwellerSettingCtrl : CBaseDlgCtrl
{
    public const string cRestArea = nameof(EvtDwellerList);              // heads can be dropped on it

    public Button EvtCommonBackBtn = null!, EvtDwellerList = null!;
    public Box BoxWindow = null!;
    public Text LabelAllWork = null!;
    public Scroll ScrollViewDwellerList = null!, ScrollViewRoomList = null!;
    public Grid GridDwellerList = null!, GridRoomList = null!;
}

/// <summary>A room with the places for those who work or learn there.</summary>
public sealed class UIHouseListBar : CBaseUICtrl
{
    public Button EvtDwellerRoomItem = null!, EvtTrainingBtn = null!;
    public Box TexRoomIcon = null!, SpriteProduceResIcon = null!;
    public Text LabelRoomName = null!, LabelRoomValue = null!, LabelProduceResValue = null!;
    public Grid GridDwellerList = null!;
    public Room? Room { get; set; }
}
