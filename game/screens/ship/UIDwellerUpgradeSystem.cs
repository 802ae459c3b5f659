/*
 * Shows one DwellerLesson on a page: level and values now and after it, what it costs, and buttons
 * to start it or to finish it at once. OpenUI stores the lesson in mLesson, _OnAllPreloadFinish
 * binds the buttons, and _InitAllCtrlData fills the whole page; SayAnew and a finished upgrade of
 * the same dweller fill it again the same way. Both action buttons end in _Do, which checks the
 * costs before it calls the lesson's own Start or Finish. mLesson is dropped in CloseUI, so code
 * that reads it with "!" counts on the page being open.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// What the next lesson of a member of the crew brings, and what it takes. A lesson without waiting leads straight to the next;
/// after the last one the page stays and shows what has become of it, for the next click of a quick player is on its way.
/// </summary>
public sealed class UIDwellerUpgradeSystem : UISystemBase<UIDwellerUpgradeCtrl>
{
    public static UIDwellerUpgradeSystem Instance => App.Current.Single<UIDwellerUpgradeSystem>();

    const string cPropertyItem = "SpecialUpgrade:UIPropertyItem", cCostItem = "SpecialUpgrade:UICostItem", cClockIcon = "99999";
    // what the window needs around its values, for prices in it, and for the words about a skill
    const float cAround = 296, cPrices = 62, cSkill = 132, cSkillWidth = 346;
    /// <summary>
    /// Ids of texts: a label takes one as "@" plus the number, while popups and GetTextByYYBID take
    /// the number itself.
    /// </summary>
    const uint cTrain = 11800, cImprove = 11802, cFree = 11103, cFinishNow = 11801, cPrice = 11809, cNoEnergy = 11810;
    static readonly Color cDone = new(163, 213, 226);
    DwellerLesson? mLesson;

    public UIDwellerUpgradeSystem() : base("SpecialUpgrade:UISpecialUpgrade", cPropertyItem, cCostItem) => mIsNeedHideBG = true;

    public override void AddAllEvents() => Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
    {
        // The parameter must be a boxed uint, as another integer type would not match. With no
        // lesson the comparison with null is false, so _InitAllCtrlData gets a lesson that exists.
        if (Shown != null && evt.GetParam1() is uint role && role == mLesson?.Dweller.RoleID) _InitAllCtrlData(mLesson);
    });

    public void OpenUI(DwellerLesson lesson) => OpenUIFor(() => mLesson = lesson);
    /// <summary>The same page, in the language of the moment.</summary>
    public void SayAnew() { if (Shown != null) _InitAllCtrlData(mLesson!); }
    public Button? GetDwellerUpgradeBtn() => Shown?.EvtUpgradeBtn;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        mUICtrl.EvtUpgradeBtn.Click = _ => _OnUpgradeBtnClick(mLesson!);
        mUICtrl.EvtFinishBtn.Click = _ => _OnFinishBtnClick(mLesson!);
        _InitAllCtrlData(mLesson!);
    }

    void _InitAllCtrlData(DwellerLesson lesson)
    {
        var (target, level, ends) = (lesson.Target, lesson.Level, lesson.IsLevelLimit);
        // A lesson can end for two reasons: the highest level is reached, or a limit that a bigger
        // room would lift. Only the second makes the limit button clickable.
        bool isRoomSmall = ends && !lesson.IsMaxLevel;
        mUICtrl.LabelTitle.Words = lesson.Title;
        mUICtrl.LabelName.Words = target == EUpgradeTarget.Role ? lesson.Dweller.PropRoleInfoRecord.RoleName
            : lesson.Skill?.RecSkill?.SkillName ?? lesson.Title;
        SetUITexBySys(mUICtrl.TexIcon, lesson.Icon.Type, lesson.Icon.Name);
        SetUITexBySys(mUICtrl.TexIconQuality, EUITexType.HeroLittleIcon, lesson.Dweller.PropRoleInfoRecord.RoleQuality.ToString());
        string now = UITools.LevelWords(level), next = UITools.LevelWords(level + 1);
        mUICtrl.LabelLevel.Words = ends ? now : $"{now} > {next}";
        mUICtrl.LabelMore.Node.Active = target == EUpgradeTarget.Role;     // what the level gives; the sheet in Crew counts all

        (mUICtrl.WidgetSkill.Active, mUICtrl.WidgetSkillNext.Active) = (lesson.Skill != null, !ends);
        // Without a next level the present skill gets the full width of its widget; otherwise it
        // keeps 346, which leaves its text 346 - 34 = 312.
        mUICtrl.SheetSkillNow.Width = ends ? mUICtrl.WidgetSkill.Get<Box>()!.Width : cSkillWidth;
        mUICtrl.LabelSkillDescNow.Width = mUICtrl.SheetSkillNow.Width - 34;
        if (lesson.Skill?.RecSkill is { } skill)
        {
            (mUICtrl.LabelSkillLevelNow.Words, mUICtrl.LabelSkillLevelNext.Words) = (now, next);
            (mUICtrl.LabelSkillDescNow.Words, mUICtrl.LabelSkillDescNext.Words) = (skill.SkillDes, skill.NextSkillDes);
        }
        mUICtrl.GridProperty.Node.Clear();
        // Zip pairs the values by position, so ValuesAt must give the same order for both levels.
        // At the end a level is paired with itself, and the differences stay blank.
        foreach (var (value, better) in lesson.ValuesAt(level).Zip(lesson.ValuesAt(ends ? level : level + 1)))
            _AddPropertyItem(value.Name, value.Icon, value.Value, better.Value, ends);
        // The rows must be in the grid by now, since their number sets the height. They stand two
        // abreast, rounded up: 3 values give (3 + 1) / 2 = 2 rows. The skill text and the grid
        // share the space, so the taller one counts; at the highest level the 62 for prices falls
        // away.
        mUICtrl.BoxWindow.Height = cAround - (ends && !isRoomSmall ? cPrices : 0)
            + MathF.Max(lesson.Skill != null ? cSkill : 0, (mUICtrl.GridProperty.Node.Children.Length + 1) / 2 * mUICtrl.GridProperty.Cell.Y);
        _InitCostInfo(lesson, ends);

        mUICtrl.LabelLimit.Words = ends ? "@" + lesson.LimitText : "";
        mUICtrl.EvtLimit.Node.Active = ends;
        mUICtrl.EvtLimit.Click = isRoomSmall ? _ => _OnLimitClick(lesson) : null;
        if (lesson.IsMaxLevel) (mUICtrl.EvtLimit.Picture, mUICtrl.LabelLimit.Color) = (null, cDone);
        mUICtrl.EvtUpgradeBtn.Node.Active = !ends;
        mUICtrl.LabelUpgradeBtn.Words = target is EUpgradeTarget.Role or EUpgradeTarget.PassiveSkill ? "@" + cTrain : "@" + cImprove;
        mUICtrl.EvtFinishBtn.Node.Active = !ends && lesson.Seconds > 0 && !NewGuideSystem.Instance.PropIsInGuideScene;     // the guide shows the clock first
        mUICtrl.LabelFinishCostValue.Words = lesson.FinishPrice == 0 ? "@" + cFree : LogicTools.GetFormatNum(lesson.FinishPrice);
    }

    void _AddPropertyItem(uint name, string icon, uint now, uint next, bool ends)
    {
        var row = InitUIObj<UIDwellerUpgradePropertyItem>(cPropertyItem, mUICtrl.GridProperty.Node);
        // A name of 0 means a value without a text of its own: its label stays empty and the tip
        // explains cMakes instead.
        if (name != 0) UITipSystem.Instance.Explain(row.EvtProperty, name); else UITipSystem.Instance.ExplainBy(row.EvtProperty, UIDwellerInfoSystem.cMakes);
        row.LabelPropertyName.Words = name == 0 ? "" : "@" + name;
        row.SpritePropertyIcon.Picture = App.Current.Assets.Get<Sprite>(icon);
        (row.LabelPropertyNowValue.Words, row.LabelPropertyNextValue.Words) = (LogicTools.GetFormatNum(now), LogicTools.GetFormatNum(next));
        row.LabelPropertyNowValue.Node.Active = row.SpriteArrow.Active = !ends;
        if (ends) row.LabelPropertyNextValue.X = row.LabelPropertyAddValue.X;          // nothing stands behind it
        // The subtraction is done in long because uint would wrap below zero: from 12 to 15 gives
        // "+3", from 12 to 10 gives "-2".
        row.LabelPropertyAddValue.Words = next == now ? "" : ((long)next - now).ToString("+0;-0");
    }

    void _InitCostInfo(DwellerLesson lesson, bool ends)
    {
        mUICtrl.GridCost.Node.Clear();
        if (ends) return;
        foreach (var cost in lesson.Costs)
        {
            if (ItemManager.Instance.GetItemById(cost.ItemId) is not { } item) continue;
            var cell = InitUIObj<UIDwellerUpgradeCostItem>(cCostItem, mUICtrl.GridCost.Node);
            UITools.SetItem(cell.TexCostIcon, cell.TexCostQuality, item);
            // Reads as what the bag holds against what the lesson takes; the count is that of the
            // moment the page was filled.
            cell.LabelCostValue.Words = $"{LogicTools.GetFormatNum(BagSystem.Instance.GetItemCountById(cost.ItemId))}/{cost.Words}";
            cell.EvtCostItem.Click = _ => UITipSystem.Instance.ShowTipFor(item, 0);          // a price is no stock
        }
        if (lesson.Seconds == 0) return;
        var time = InitUIObj<UIDwellerUpgradeCostItem>(cCostItem, mUICtrl.GridCost.Node);
        time.TexCostQuality.Picture = null;
        UITipSystem.Instance.ExplainBy(time.EvtCostItem, UIRoomUpgradeSystem.cWhatItTakes, "@" + UIRoomUpgradeSystem.cCost);
        SetUITexBySys(time.TexCostIcon, EUITexType.ItemIcons, cClockIcon);
        time.LabelCostValue.Words = GameTimeSystem.FormatTime(lesson.Seconds);
    }

    /// <summary>Begins a lesson, or names what is missing for it.</summary>
    static bool _Do(DwellerLesson lesson, Func<bool> start)
    {
        // The costs are checked at the click, not when the page was drawn, since the stores may
        // have changed in between. The result is true only if the costs were accepted and start
        // itself succeeded.
        if (ItemCost.Refusal(lesson.Costs) is not { } why)
        {
            bool begun = start();
            UIRoomStateSystem.Instance.RefreshUI();        // somebody who is still on the way shows the lesson already
            return begun;
        }
        UIFloatTextSystem.AddPopupText(why);
        return false;
    }

    void _OnLimitClick(DwellerLesson lesson)
    {
        // Closing clears mLesson, so the handler works on the lesson it was given as a parameter.
        AnimCloseUI();
        if (lesson.Dweller.WorkingRoom is { } school) UIRoomStateSystem.AskForUpgrade(school);
    }

    void _OnUpgradeBtnClick(DwellerLesson lesson)
    {
        bool waits = lesson.Seconds > 0;                   // once it is learned, it tells of the next one
        // The page closes only for a lesson that has begun and takes time. A refused one leaves it
        // open, and so does one with 0 seconds, so that the next can follow.
        if (_Do(lesson, lesson.Start) && waits) AnimCloseUI();
    }

    void _OnFinishBtnClick(DwellerLesson lesson)
    {
        uint price = lesson.FinishPrice;
        // Without a price, or with goods missing, no box is opened: _Do either finishes the lesson
        // or says why not.
        if (price == 0 || ItemCost.Missing(lesson.Costs) != null) { _Do(lesson, lesson.Finish); return; } // nobody is asked for a price that changes nothing
        if (MainDataManager.Instance.EnergyNum < price) { UIFloatTextSystem.AddPopupTextYYBID(cNoEnergy); return; }
        var (words, finish) = (TableHelper.GetTextByYYBID(cPrice, LogicTools.GetFormatNum(price)), TableHelper.GetTextByYYBID(cFinishNow));
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_Cost(lesson.Dweller.RoleID, words, icon: "", finish, _ =>
        {
            // The box can outlive the page, and then the answer does nothing. Energy is compared
            // again with the price that was quoted, because it may have been spent while the box
            // was open.
            if (Shown == null) return;
            if (MainDataManager.Instance.EnergyNum < price) UIFloatTextSystem.AddPopupTextYYBID(cNoEnergy); else _Do(lesson, lesson.Finish);
        });
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mLesson = null;
    }
}
