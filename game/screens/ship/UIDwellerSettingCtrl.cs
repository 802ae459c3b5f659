using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIDwellerSettingCtrl : CBaseDlgCtrl
{
    public const string cRestArea = nameof(EvtDwellerList);              // heads can be dropped on it

    public Button EvtCommonBackBtn = null!, EvtDwellerList = null!;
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
