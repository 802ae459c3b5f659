/*
 * Fills a panel with a skill's name, description and icon from one record and its level from
 * another.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Tells what a skill does at one of its levels.</summary>
public sealed class UISkillTipCtrl : CBaseUICtrl
{
    const uint cLevelText = 10203;

    public Text LabelSkillName = null!, LabelSkillLevel = null!, LabelSkillDescribe = null!;
    public Box TexSkillIcon = null!;

    /// <summary>
    /// The number is appended straight to the table's text, so a space between them has to come
    /// from that text.
    /// </summary>
    public void InitSkillData(SkillLevelData level, RecordSkill skill)
    {
        (LabelSkillName.Words, LabelSkillLevel.Words, LabelSkillDescribe.Words) = (skill.SkillName, TableHelper.GetTextByYYBID(cLevelText) + level.CurLevel, skill.SkillDes);
        SetUITexBySys(TexSkillIcon, EUITexType.SkillIcons, skill.SkillIcon);
    }
}
