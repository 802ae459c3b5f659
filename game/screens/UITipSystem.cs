using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What a tip is about.</summary>
public enum ETipType { None, Text, Item, Box, Equip, Skill, Monster, Compare }

/// <summary>Details of an item, a box of goods, an enemy or a skill, over the screen that shows its picture. A tap anywhere closes them.</summary>
public sealed partial class UITipSystem : UISystemBase<UITipCtrl>
{
    public static UITipSystem Instance => App.Current.Single<UITipSystem>();

    const string cTextTip = "Tip:UITextTip", cItemTip = "Tip:UIItemTip", cSkillTip = "Tip:UISpecialTip", cMonsterTip = "Tip:UIMonsterTip",
        cBoxTip = "Tip:UIBoxTip", cBoxTipItem = "Tip:UIBoxTipItem", cEquipTip = "Tip:UIEquipTip", cCompareTip = "Tip:UICompareTip";

    Action mFill = () => { };                              // the one that was asked for last
    Button? mAsked;                                        // what was clicked for it
    uint mRealId, mTableId;                                // its stack in the bag, 0 for none; the item, skill group or role

    public UITipSystem() : base("Tip:UITip", cTextTip, cItemTip, cSkillTip, cMonsterTip, cBoxTip, cBoxTipItem, cEquipTip, cCompareTip) { }

    /// <summary>The tip that is open.</summary>
    public ETipType PropTipType { get; private set; }

    /// <summary>What stands behind a reward or a price: somebody, a box of goods, or the item itself.</summary>
    public void ShowTipFor(ItemDataTemplate item, uint num)
    {
        if (item.GetItemType() == (uint)EItemType.RoleShow) ShowTipForMonster(item.GetParam());
        else if (item.GetItemType() == (uint)EItemType._DropBox) ShowTipForBox(item.GetDropBoxID(), item.GetName());
        else ShowTipForItem(0, item.ItemTableID, num);
    }

    /// <param name="realId">the stack in the bag, 0 when it is none</param>
    public void ShowTipForItem(uint realId, uint tableId, uint num)
    {
        if (ItemManager.Instance.GetItemById(tableId) is not { } item) { LoggerHelper.Error("物品表没该数据  id = " + tableId); return; }
        _Show<UIItemTipCtrl>(ETipType.Item, realId, tableId, cItemTip, tip =>
        {
            tip.InitItemData(item, num);
            if (realId != 0) _OfferUse(tip, item);
        });
    }
    /// <summary>What can be done with a stack, where somebody does it.</summary>
    partial void _OfferUse(UIItemTipCtrl tip, ItemDataTemplate item);

    /// <param name="name">what it is called, where that isn't said elsewhere</param>
    public void ShowTipForBox(uint boxId, string name = "")
    {
        if (TextDataSystem.Instance.GetDropData(boxId) is { } box) _Show<UIBoxTipCtrl>(ETipType.Box, 0, boxId, cBoxTip, tip =>
        {
            (tip.WidgetName.Active, tip.LabelBoxName.Words) = (name != "", name);
            _InitBoxData(tip, box);
        });
        else LoggerHelper.Error("box表没该数据  id = " + boxId);
    }

    public void ShowTipForMonster(uint roleId)
    {
        if (TableHelper.GetRoleInfoRecord(roleId) is { } role)
            _Show<UIMonsterTipCtrl>(ETipType.Monster, roleId, roleId, cMonsterTip, tip => tip.InitMonsterData(role));
        else LoggerHelper.Error("角色表没该数据 id = " + roleId);
    }

    public void ShowTipForSkill(uint skillGroupId, int level)
    {
        if (SkillDataManager.Instance.GetSkillLevelData(skillGroupId, level) is { RecSkill: { } skill } data)
            _Show<UISkillTipCtrl>(ETipType.Skill, 0, skillGroupId, cSkillTip, tip => tip.InitSkillData(data, skill));
        else LoggerHelper.Error("技能表没该数据 id = " + skillGroupId);
    }

    /// <param name="pos">away from the middle of the screen, y up</param>
    /// <param name="title">without one it is good to know</param>
    public void ShowTipForText(Vector3 pos, string text, string title = "") => _Show<UITextTipCtrl>(ETipType.Text, 0, 0, cTextTip, tip =>
    {
        (tip.Node.LocalPosition, tip.LabelTipDesc.Words) = (pos, text);
        if (title != "") tip.LabelTipTitle.Words = title;
    });

    const uint cFirstValue = 1102, cFirstTold = 88230;
    /// <summary>A click on one of somebody's values in a fight tells what it is good for, above the finger.</summary>
    /// <param name="name">the text that names it</param>
    public void Explain(Button value, uint name) => ExplainBy(value, cFirstTold + name - cFirstValue, "@" + name);
    public void ExplainBy(Button value, uint text, string title = "") => ExplainBy(value, "@" + text, title);
    public void ExplainBy(Button value, string text, string title) => value.Click = _ =>
    {
        const float cAbove = 84, cHalf = 194;
        var input = App.Current.Input;
        float side = input.Width / input.Unit / 2 - cHalf;               // not out of the window
        var finger = UIManagerSystem.Instance.ChangeScreenPosToUIPos(new(input.Pointer, 0));
        ShowTipForText(new(Math.Clamp(finger.X, -side, side), finger.Y + cAbove, 0), text, title);
    };

    /// <summary>One at a time: a second takes the place of the first.</summary>
    void _Show<T>(ETipType type, uint realId, uint tableId, string template, Action<T> fill) where T : CBaseUICtrl
    {
        mFill = () =>
        {
            mUICtrl.WidgetContainer.Clear();
            fill(InitUIObj<T>(template, mUICtrl.WidgetContainer));
        };
        OpenUI();
        (PropTipType, mRealId, mTableId, mAsked) = (type, realId, tableId, App.Current.Touches.Over);
        if (State == EUIState.Open) mFill();
    }

    /// <summary>Turning the wheel closes the tip.</summary>
    public override void SysUpdate() { if (State == EUIState.Open && App.Current.Input.Wheel != 0) AnimCloseUI(); }

    public override void CloseUI()
    {
        base.CloseUI();
        PropTipType = ETipType.None;
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtTipClose.Click = _ => _OnElsewhere();
        mUICtrl.EvtTipClose.Press = (_, down) => { if (!down && App.Current.Input.Down) AnimCloseUI(); };      // the finger pulls the list behind it
        mFill();
    }

    /// <summary>The click counts for what lies under it too; on the tip itself, on the same picture, or beside a window, it only puts the tip away.</summary>
    void _OnElsewhere()
    {
        var at = App.Current.Input.InUnits(App.Current.Input.Pointer);
        foreach (var tip in mUICtrl.WidgetContainer.Children) if (Box.Of(tip).Holds(at)) { AnimCloseUI(); return; }
        var below = App.Current.Touches.Behind(mUICtrl.Node);
        AnimCloseUI();
        if (below == null || below == mAsked || below.Node.Name == cBeside) return;
        Touches.Click(below);
        mAsked = below;                                    // it may have opened the next one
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
