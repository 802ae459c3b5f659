/*
 * Holds the widgets of the character screen and of its two kinds of rows; the logic that fills
 * them is in UIDwellerInfoSystem. Property rows serve twice, for the fight values in GridFight and
 * for the values of a chosen skill in GridTipProp, while skill rows go into GridSpecial.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIDwellerInfoCtrl : CBaseDlgCtrl
{
    public Button EvtLabelProducePower = null!, EvtLabelProduceFood = null!, EvtLabelProduceWater = null!, EvtLabelProduceMetal = null!, EvtRoleLife = null!, EvtDuty = null!, EvtLevel = null!;
    public Button EvtCommonClose = null!, EvtTurnLeft = null!, EvtTurnRight = null!, EvtRole = null!, EvtAwaited = null!;          // the last leads to the classroom
    public Pane PaneRole = null!;
    public Text LabelRoleName = null!, LabelRoleLevel = null!, LabelRoleLifeValue = null!;
    public Text LabelProduceMetal = null!, LabelProducePower = null!, LabelProduceFood = null!, LabelProduceWater = null!;
    public Bar SliderRoleLife = null!;
    public Box SpriteDuty = null!;                         // how they fight
    public Grid GridFight = null!, GridSpecial = null!;

    /// <summary>
    /// Played forward to show the tip and backward to hide it; its node is switched off only when
    /// the backward run has finished.
    /// </summary>
    public Tween TweenTip = null!;                         // slides the tip over the fight values
    public Button EvtTipClose = null!;
    public Box TexTipIcon = null!;
    public Text LabelTipName = null!, LabelTipLevel = null!, LabelTipDesc = null!;
    public Grid GridTipProp = null!;
}

/// <summary>A value with its sign and name.</summary>
public sealed class UIDwellerPropertyItem : CBaseUICtrl
{
    public Button EvtProperty = null!;
    public Text LabelPropertyName = null!, LabelPropertyValue = null!;
    public Box SpritePropertyIcon = null!;
}

/// <summary>A skill, a talent or a drill.</summary>
public sealed class UIDwellerSkillItem : CBaseUICtrl
{
    public Button EvtDwellerSkillItem = null!;
    public Box TexSkillIcon = null!;
    public Text LabelSkillName = null!, LabelSkillLevel = null!;
    /// <summary>
    /// Lit on one row at a time, the one whose tip is open.
    /// </summary>
    public Node SpriteSkillSelected = null!;
}
