using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIDwellerUpgradeCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtUpgradeBtn = null!, EvtFinishBtn = null!;
    public Text LabelTitle = null!, LabelName = null!, LabelLevel = null!, LabelMore = null!, LabelUpgradeBtn = null!, LabelFinishCostValue = null!;
    public Button EvtLimit = null!;                        // why there is no next lesson; it leads to what would help
    public Text LabelLimit = null!;
    public Box BoxWindow = null!, SheetSkillNow = null!, TexIcon = null!, TexIconQuality = null!;
    public Grid GridProperty = null!, GridCost = null!;
    public Node WidgetSkill = null!, WidgetSkillNext = null!;
    public Text LabelSkillLevelNow = null!, LabelSkillLevelNext = null!, LabelSkillDescNow = null!, LabelSkillDescNext = null!;
}

/// <summary>A value now, after the lesson, and the difference.</summary>
public sealed class UIDwellerUpgradePropertyItem : CBaseUICtrl
{
    public Button EvtProperty = null!;
    public Text LabelPropertyName = null!, LabelPropertyNowValue = null!, LabelPropertyNextValue = null!, LabelPropertyAddValue = null!;
    public Box SpritePropertyIcon = null!;
    public Node SpriteArrow = null!;
}

/// <summary>Something that the lesson takes: goods, or time.</summary>
public sealed class UIDwellerUpgradeCostItem : CBaseUICtrl
{
    public Button EvtCostItem = null!;
    public Box TexCostQuality = null!, TexCostIcon = null!;
    public Text LabelCostValue = null!;
}
