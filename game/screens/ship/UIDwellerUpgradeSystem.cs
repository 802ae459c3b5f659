using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the next lesson of a member of the crew brings, and what it takes. A lesson without waiting leads straight to the next.</summary>
public sealed class UIDwellerUpgradeSystem : UISystemBase<UIDwellerUpgradeCtrl>
{
    public static UIDwellerUpgradeSystem Instance => App.Current.Single<UIDwellerUpgradeSystem>();

    const string cPropertyItem = "SpecialUpgrade:UIPropertyItem", cCostItem = "SpecialUpgrade:UICostItem", cClockIcon = "99999";
    DwellerLesson? mLesson;
    List<DwellerUpgradeCost> mUpgradeCostList = [];
    uint mUpgradeTime;

    public UIDwellerUpgradeSystem() : base("SpecialUpgrade:UISpecialUpgrade", cPropertyItem, cCostItem) => mIsNeedHideBG = true;

    public override void AddAllEvents() => Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
    {
        if (Shown == null || evt.GetParam1() is not uint role || role != mLesson?.Dweller.RoleID) return;
        if (mLesson.IsLevelLimit) AnimCloseUI(); else _InitAllCtrlData(mLesson);
    });

    public void OpenUI(DwellerLesson lesson) => OpenUIFor(() => mLesson = lesson);
    public Button? GetDwellerUpgradeBtn() => Shown?.EvtUpgradeBtn;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        mUICtrl.EvtUpgradeBtn.Click = _ => { if (_StartUpgrade(mLesson!) && mUpgradeTime > 0) AnimCloseUI(); };
        mUICtrl.EvtFinishBtn.Click = _ => _OnFinishBtnClick(mLesson!);
        _InitAllCtrlData(mLesson!);
    }

    void _InitAllCtrlData(DwellerLesson lesson)
    {
        var (target, level) = (lesson.Target, lesson.Level);
        uint id = lesson.Dweller.RoleID;
        uint title = target switch
        {
            EUpgradeTarget.Role => 11804,
            EUpgradeTarget.PassiveSkill => 11805,
            EUpgradeTarget.ActiveSkill => 11806,
            EUpgradeTarget.StrengthenFight => 11807,
            _ => 11808
        };
        mUICtrl.LabelTitle.Words = "@" + title;
        mUICtrl.LabelName.Words = target == EUpgradeTarget.Role ? lesson.Dweller.PropRoleInfoRecord.RoleName : lesson.Skill?.RecSkill?.SkillName ?? "@" + title;
        SetUITexBySys(mUICtrl.TexIcon, lesson.Icon.Type, lesson.Icon.Name);
        string lv = TableHelper.GetTextByYYBID(10203);
        mUICtrl.LabelLevel.Words = $"{lv}{level} > {lv}{level + 1}";

        var times = TableHelper.GetAllLevelUpTime((uint)level);
        (mUpgradeTime, mUpgradeCostList) = target switch
        {
            EUpgradeTarget.Role => (times?.RoleLevelUpTime ?? 0, [new((uint)EItemType.Food, TableHelper.GetRoleLevelRecord(id, level)?.LevelUpNeedExp ?? 0)]),
            EUpgradeTarget.StrengthenFight => (times?.FightLevelUpTime ?? 0, DwellerActor.ParseUpgradeCost(TableHelper.GetRoleLevelStrengthenFightRecord(id, level)?.LevelupCost ?? "")),
            EUpgradeTarget.StrengthenProduce => (times?.ProduceLevelUpTime ?? 0, DwellerActor.ParseUpgradeCost(TableHelper.GetRoleLevelStrengthenProduceRecord(id, level)?.LevelupCost ?? "")),
            _ => ((target == EUpgradeTarget.ActiveSkill ? times?.ActiveLevelUpTime : times?.PassiveLevelUpTime) ?? 0,
                lesson.Skill?.UpCostList.ConvertAll(cost => new DwellerUpgradeCost(cost.CostItemID, cost.CostItemNum)) ?? [])
        };

        mUICtrl.WidgetSkill.Active = lesson.Skill != null;
        if (lesson.Skill?.RecSkill is { } skill)
        {
            (mUICtrl.LabelSkillLevelNow.Words, mUICtrl.LabelSkillLevelNext.Words) = (lv + level, lv + (level + 1));
            (mUICtrl.LabelSkillDescNow.Words, mUICtrl.LabelSkillDescNext.Words) = (skill.SkillDes, skill.NextSkillDes);
        }
        mUICtrl.GridProperty.Node.Clear();
        foreach (var (now, next) in lesson.ValuesAt(level).Zip(lesson.ValuesAt(level + 1))) _AddPropertyItem(now.Name, now.Icon, now.Value, next.Value);
        _InitCostInfo();

        mUICtrl.LabelUpgradeBtn.Words = target is EUpgradeTarget.Role or EUpgradeTarget.PassiveSkill ? "@11800" : "@11802";
        mUICtrl.EvtFinishBtn.Node.Active = mUpgradeTime > 0;
        uint price = SpeedUp.DwellerCost((int)mUpgradeTime);
        mUICtrl.LabelFinishCostValue.Words = price == 0 ? "@11103" : price.ToString();
    }

    void _AddPropertyItem(uint name, string icon, uint now, uint next)
    {
        var row = InitUIObj<UIDwellerUpgradePropertyItem>(cPropertyItem, mUICtrl.GridProperty.Node);
        row.LabelPropertyName.Words = name == 0 ? "" : "@" + name;
        row.SpritePropertyIcon.Picture = App.Current.Assets.Get<Sprite>(icon);
        (row.LabelPropertyNowValue.Words, row.LabelPropertyNextValue.Words) = (now.ToString(), next.ToString());
        row.LabelPropertyAddValue.Words = next == now ? "" : ((long)next - now).ToString("+0;-0");
    }

    void _InitCostInfo()
    {
        mUICtrl.GridCost.Node.Clear();
        foreach (var cost in mUpgradeCostList)
        {
            if (ItemManager.Instance.GetItemById(cost.ItemId) is not { } item) continue;
            var cell = InitUIObj<UIDwellerUpgradeCostItem>(cCostItem, mUICtrl.GridCost.Node);
            SetUITexBySys(cell.TexCostQuality, EUITexType.ItemIcons, item.GetQuality().ToString());
            SetUITexBySys(cell.TexCostIcon, EUITexType.ItemIcons, item.GetIcon().ToString());
            cell.LabelCostValue.Words = (BagSystem.Instance.IsHasEnoughItem(cost.ItemId, cost.ItemNum) ? "" : "[ff3c00]") + cost.ItemNum;
            cell.EvtCostItem.Click = _ => UITipSystem.Instance.ShowTipFor(item, cost.ItemNum);
        }
        if (mUpgradeTime == 0) return;
        var time = InitUIObj<UIDwellerUpgradeCostItem>(cCostItem, mUICtrl.GridCost.Node);
        time.TexCostQuality.Picture = null;
        SetUITexBySys(time.TexCostIcon, EUITexType.ItemIcons, cClockIcon);
        time.LabelCostValue.Words = GameTimeSystem.FormatTime((int)mUpgradeTime);
    }

    bool _HasEverything(DwellerLesson lesson)
    {
        if (mUpgradeCostList.TrueForAll(cost => BagSystem.Instance.IsHasEnoughItem(cost.ItemId, cost.ItemNum))) return true;
        UIFloatTextSystem.AddPopupTextYYBID(lesson.Target is EUpgradeTarget.Role or EUpgradeTarget.PassiveSkill ? 11811u : 11812u);
        return false;
    }

    bool _StartUpgrade(DwellerLesson lesson)
    {
        if (!_HasEverything(lesson) || !lesson.Dweller.StartUpgrade(lesson.Target, lesson.Level + 1, lesson.Index)) return false;
        foreach (var cost in mUpgradeCostList) MainDataManager.Instance.SubItem(cost.ItemId, cost.ItemNum);
        return true;
    }

    void _OnFinishBtnClick(DwellerLesson lesson)
    {
        uint price = SpeedUp.DwellerCost((int)mUpgradeTime);
        if (price == 0) { if (_StartUpgrade(lesson)) lesson.Dweller.SetUpgradeFinish(); return; }
        if (MainDataManager.Instance.EnergyNum < price) { UIFloatTextSystem.AddPopupTextYYBID(11810); return; }
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_Cost(lesson.Dweller.RoleID, TableHelper.GetTextByYYBID(11809, price), "405", TableHelper.GetTextByYYBID(11801), _ =>
        {
            if (Shown == null || !_HasEverything(lesson)) return;      // first: energy must not be spent for nothing
            if (MainDataManager.Instance.EnergyNum < price) { UIFloatTextSystem.AddPopupTextYYBID(11810); return; }
            if (!_StartUpgrade(lesson)) return;
            MainDataManager.Instance.SubEnergy(price);
            lesson.Dweller.SetUpgradeFinish();
        });
    }

    public override void CloseUI()
    {
        base.CloseUI();
        (mLesson, mUpgradeTime) = (null, 0);
        mUpgradeCostList.Clear();
    }
}
