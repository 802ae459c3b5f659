using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIRoomUpgradeCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtUpgradeBtn = null!;
    public Box TexHouseIcon = null!, SpriteCostResIcon = null!;
    public Text LabelHouseName = null!, LabelCostResValue = null!, LabelCostTimeValue = null!;
    public Grid GridHouseProperties = null!, GridCondition = null!;
}

/// <summary>Something that the next level makes better.</summary>
public sealed class UIRoomUpgradeProItem : CBaseUICtrl { public Text LabelProTitle = null!, LabelProValue1 = null!, LabelProValue2 = null!; }

/// <summary>Rooms that the ship must have first.</summary>
public sealed class UIRoomConditionItem : CBaseUICtrl { public Text LabelConValue = null!; }
