/*
 * Holds the controls of the panel for a chosen room. There is no logic here: the fields start as
 * null! or as empty arrays and have to be filled before other code works with them.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIRoomStateCtrl : CBaseDlgCtrl
{
    public Text LabelRoomName = null!, LabelUpgradeBtn = null!, LabelUpgradeSpeedUpCost = null!, LabelSpeedupBtn = null!, LabelRoomTip = null!, LabelOutput = null!, LabelStore = null!;
    public Bar SliderStore = null!;
    public Grid GridRoomHero = null!;
    public Button EvtCommonClose = null!, EvtInfoBtn = null!, EvtUpgradeBtn = null!, EvtAlarmBtn = null!, EvtReconsitutionBtn = null!, EvtSpeedupBtn = null!, EvtMask = null!;
    public Box SpriteUpgradeBtnIcon = null!, WidgetUpgradeSpeedUp = null!, WidgetRoomFacts = null!, WidgetStore = null!, SpriteGoods = null!;
    public Tween TweenerUpgradeBtn = null!, TweenerAlarmBtn = null!;
    public UIRoomStateSlot[] WidgetHeroUpgradeItem = [];
}
