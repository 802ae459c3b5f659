using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Details of an item, a box of goods, an enemy or a skill, over the screen that shows its picture. A tap anywhere closes them.</summary>
public sealed class UITipSystem : UISystemBase<UITipCtrl>
{
    public static UITipSystem Instance => App.Current.Single<UITipSystem>();

    const string cTextTip = "Tip:UITextTip", cItemTip = "Tip:UIItemTip", cSkillTip = "Tip:UISpecialTip", cMonsterTip = "Tip:UIMonsterTip",
        cBoxTip = "Tip:UIBoxTip", cBoxTipItem = "Tip:UIBoxTipItem";
    Action mFill = () => { };                              // the one that was asked for last

    public UITipSystem() : base("Tip:UITip", cTextTip, cItemTip, cSkillTip, cMonsterTip, cBoxTip, cBoxTipItem) { }

    /// <summary>What stands behind a reward or a price: somebody, a box of goods, or the item itself.</summary>
    public void ShowTipFor(ItemDataTemplate item, uint num)
    {
        if (item.GetItemType() == (uint)EItemType.RoleShow) ShowTipForMonster(item.GetParam());
        else if (item.GetItemType() == (uint)EItemType._DropBox) ShowTipForBox(item.GetDropBoxID());
        else ShowTipForItem(item.ItemTableID, num);
    }

    public void ShowTipForItem(uint tableId, uint num)
    {
        if (ItemManager.Instance.GetItemById(tableId) is { } item) _Show<UIItemTipCtrl>(cItemTip, tip => tip.InitItemData(item, num));
        else LoggerHelper.Error("物品表没该数据  id = " + tableId);
    }

    public void ShowTipForBox(uint boxId)
    {
        if (TextDataSystem.Instance.GetDropData(boxId) is { } box) _Show<UIBoxTipCtrl>(cBoxTip, tip => _InitBoxData(tip, box));
        else LoggerHelper.Error("box表没该数据  id = " + boxId);
    }

    public void ShowTipForMonster(uint roleId)
    {
        if (TableHelper.GetRoleInfoRecord(roleId) is { } role) _Show<UIMonsterTipCtrl>(cMonsterTip, tip => tip.InitMonsterData(role));
        else LoggerHelper.Error("角色表没该数据 id = " + roleId);
    }

    public void ShowTipForSkill(uint skillGroupId, int level)
    {
        if (SkillDataManager.Instance.GetSkillLevelData(skillGroupId, level) is { RecSkill: { } skill } data) _Show<UISkillTipCtrl>(cSkillTip, tip => tip.InitSkillData(data, skill));
        else LoggerHelper.Error("技能表没该数据 id = " + skillGroupId);
    }

    /// <param name="pos">away from the middle of the screen, y up</param>
    public void ShowTipForText(Vector3 pos, string text) => _Show<UITextTipCtrl>(cTextTip, tip => (tip.Node.LocalPosition, tip.LabelTipDesc.Words) = (pos, text));

    /// <summary>One at a time: a second takes the place of the first.</summary>
    void _Show<T>(string template, Action<T> fill) where T : CBaseUICtrl
    {
        mFill = () =>
        {
            mUICtrl.WidgetContainer.Clear();
            fill(InitUIObj<T>(template, mUICtrl.WidgetContainer));
        };
        OpenUI();
        if (State == EUIState.Open) mFill();
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtTipClose.Click = _ => AnimCloseUI();
        mFill();
    }

    void _InitBoxData(UIBoxTipCtrl tip, stDropInfo box)
    {
        void List(Node section, Grid grid, List<stBoxShowData> items, bool isRandom)
        {
            section.Active = items.Count > 0;
            foreach (var show in items) InitUIObj<UIBoxTipItemCtrl>(cBoxTipItem, grid.Node).RefreshShowData(show, isRandom);
        }
        List(tip.WidgetFixed, tip.GridFixed, box.ShowItem1List, isRandom: false);
        List(tip.WidgetRandom, tip.GridRandom, box.ShowItem2List, isRandom: true);
    }
}

public sealed class UITipCtrl : CBaseDlgCtrl
{
    public Button EvtTipClose = null!;
    public Node WidgetContainer = null!;
}
