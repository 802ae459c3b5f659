/*
 * Holds the widgets of the tips that UITipSystem lays over a screen, and writes names, pictures
 * and amounts into them. UITipSystem makes a tip under its container and fills it at once, through
 * an Init method or, for plain text and boxes, by setting the fields itself. A box tip gets one
 * UIBoxTipItemCtrl per entry; a click on an entry asks UITipSystem for a tip about that item,
 * which takes the place of the box.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An explanation in plain words.</summary>
public sealed class UITextTipCtrl : CBaseUICtrl
{
    public Text LabelTipTitle = null!, LabelTipDesc = null!;
}

/// <summary>Tells what an item is good for.</summary>
public sealed partial class UIItemTipCtrl : CBaseUICtrl
{
    const uint cCountText = 12003;

    public Text LabelItemName = null!, LabelItemNum = null!, LabelItemDescribe = null!;
    public Box TexItemIcon = null!, TexItemQuality = null!;

    /// <param name="num">0: luck decides</param>
    public void InitItemData(ItemDataTemplate item, uint num)
    {
        LabelItemName.Words = item.GetName();
        // Emptied rather than left alone, so that an amount of 0 isn't shown as a count.
        LabelItemNum.Words = num > 0 ? TableHelper.GetTextByYYBID(cCountText, num) : "";
        LabelItemDescribe.Words = item.GetDesc();
        UITools.SetItem(TexItemIcon, TexItemQuality, item);
    }
}

/// <summary>Tells who waits in a fight.</summary>
public sealed class UIMonsterTipCtrl : CBaseUICtrl
{
    public Text LabelMonsterName = null!, LabelMonsterDescribe = null!;
    public Box TexMonsterIcon = null!, TexMonsterQuality = null!;

    public void InitMonsterData(RecordRoleInfo role)
    {
        (LabelMonsterName.Words, LabelMonsterDescribe.Words) = (role.RoleName, role.RoleDes);
        SetUITexBySys(TexMonsterIcon, EUITexType.HeroLittleIcon, role.RoleHeadIcon);
        // The ground comes from the same set as the portrait, under the number of the quality:
        // quality 3 asks for picture "3".
        SetUITexBySys(TexMonsterQuality, EUITexType.HeroLittleIcon, role.RoleQuality.ToString());
    }
}

/// <summary>Tells what a skill does at one of its levels.</summary>
public sealed class UISkillTipCtrl : CBaseUICtrl
{
    public Text LabelSkillName = null!, LabelSkillLevel = null!, LabelSkillDescribe = null!;
    public Box TexSkillIcon = null!;

    /// <summary>
    /// Only the number of the level is taken from level; name, description and picture come from
    /// skill, so the two must belong together.
    /// </summary>
    public void InitSkillData(SkillLevelData level, RecordSkill skill)
    {
        (LabelSkillName.Words, LabelSkillLevel.Words, LabelSkillDescribe.Words) = (skill.SkillName, UITools.LevelWords(level.CurLevel), skill.SkillDes);
        SetUITexBySys(TexSkillIcon, EUITexType.SkillIcons, skill.SkillIcon);
    }
}

/// <summary>What a box surely holds, and what it may hold.</summary>
public sealed class UIBoxTipCtrl : CBaseUICtrl
{
    public Node WidgetName = null!, WidgetFixed = null!, WidgetRandom = null!;
    public Text LabelBoxName = null!;
    public Grid GridFixed = null!, GridRandom = null!;
}

/// <summary>One item in a box: how many of them, or, when luck decides, only its name.</summary>
public sealed class UIBoxTipItemCtrl : CBaseUICtrl
{
    public Button EvtBoxTipItem = null!;
    public Box TexItemIcon = null!, TexItemQuality = null!;
    public Text LabelItemName = null!, LabelItemNum = null!;

    public void RefreshShowData(stBoxShowData show, bool isRandom)
    {
        // An unknown id leaves the entry as its template made it, without a click.
        if (ItemManager.Instance.GetItemById(show.ShowItemID) is not { } item) return;
        // A range has no single amount to pass on: 3 to 3 gives 3, but 2 to 5 gives 0, which
        // leaves the count in the item tip empty.
        EvtBoxTipItem.Click = _ => UITipSystem.Instance.ShowTipFor(item, show.ShowItemNumMin == show.ShowItemNumMax ? show.ShowItemNumMin : 0);
        UITools.SetItem(TexItemIcon, TexItemQuality, item);
        LabelItemName.Words = item.GetName();
        string least = LogicTools.GetFormatNum(show.ShowItemNumMin);
        LabelItemNum.Words = show.ShowItemNumMin == show.ShowItemNumMax ? least : $"{least}-{LogicTools.GetFormatNum(show.ShowItemNumMax)}";
        (LabelItemName.Node.Active, LabelItemNum.Node.Active) = (isRandom, !isRandom);
    }
}
