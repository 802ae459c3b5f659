/*
 * Shows one crew member at a time, held in mDweller, and redraws everything through
 * _InitAllCtrlData on opening, on turning to a neighbour and when that member finishes a lesson.
 * Between redraws SysUpdate refreshes only the hit points. Choosing a skill row opens a tip, and
 * mCurSelect remembers the row for as long as the tip is open. The displayed 3D model belongs to
 * ShowModelSystem; it is replaced at each redraw and destroyed on closing.
 */
using System.Globalization;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One member of the crew from all sides: health, work, fighting, and everything they have learned.</summary>
public sealed class UIDwellerInfoSystem : UISystemBase<UIDwellerInfoCtrl>
{
    public static UIDwellerInfoSystem Instance => App.Current.Single<UIDwellerInfoSystem>();

    const string cPropertyItem = "Character:UICharacterProperty", cSkillItem = "Character:UICharacterSkillItem";
    public const uint cMakes = 88244;
    const uint cTaughtIn = 88220, cForFights = 88226, cForWork = 88227, cHealth = 1105, cLevelTold = 88274, cDuties = 88247, cDutyNames = 1000;
    DwellerActor? mDweller;
    UIDwellerSkillItem? mCurSelect;
    /// <summary>
    /// The hit points last written to the screen, unrounded; SysUpdate compares against them.
    /// </summary>
    float mShownHp;

    public UIDwellerInfoSystem() : base("Character:UICharacter", cPropertyItem, cSkillItem) => mIsNeedHideBG = true;

    public override void AddAllEvents() => Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
    {
        // Lessons of others end too, so the role in the event must match the one on screen.
        if (Shown != null && evt.GetParam1() is uint role && role == mDweller?.RoleID) _InitAllCtrlData(mDweller);
    });

    public void OpenUIbyDweller(DwellerActor? dweller)
    {
        // mDweller has to be set before the widgets are filled, because _OnAllPreloadFinish uses
        // it without asking for null.
        if (dweller != null) OpenUIFor(() => mDweller = dweller);
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        mUICtrl.EvtTurnLeft.Click = _ => _Turn(-1);
        mUICtrl.EvtTurnRight.Click = _ => _Turn(1);
        mUICtrl.EvtRole.Click = _ => ShowModelSystem.Instance.PlayShowModelAnim();
        mUICtrl.EvtTipClose.Click = _ => _HideSpecialTip();
        foreach (var rate in (Button[])[mUICtrl.EvtLabelProducePower, mUICtrl.EvtLabelProduceFood, mUICtrl.EvtLabelProduceWater, mUICtrl.EvtLabelProduceMetal])
            UITipSystem.Instance.ExplainBy(rate, cMakes);
        UITipSystem.Instance.Explain(mUICtrl.EvtRoleLife, cHealth);
        UITipSystem.Instance.ExplainBy(mUICtrl.EvtLevel, cLevelTold);
        mUICtrl.PaneRole.Image = ShowModelSystem.Instance.Picture;
        _InitAllCtrlData(mDweller!);
    }

    void _InitAllCtrlData(DwellerActor dweller)
    {
        var role = dweller.PropRoleInfoRecord;
        mUICtrl.LabelRoleName.Words = role.RoleName;
        // Both arrows depend on the neighbour in one direction only; _Turn looks for itself again
        // and stays put when it finds nobody.
        mUICtrl.EvtTurnLeft.Node.Active = mUICtrl.EvtTurnRight.Node.Active = _Neighbour(dweller, 1) != null;
        mUICtrl.LabelRoleLevel.Words = UITools.LevelWords(dweller.GetCurLevel());
        if (role.DutyIcon is { } duty) mUICtrl.SpriteDuty.Picture = App.Current.Assets.Get<Sprite>(duty);
        UITipSystem.Instance.ExplainBy(mUICtrl.EvtDuty, cDuties + role.RoleDuty, "@" + (cDutyNames + role.RoleDuty));
        mUICtrl.EvtAwaited.Node.Active = DwellerLesson.IsAwaited(dweller);
        // Set anew at each redraw, since the handler holds on to the dweller it was made for.
        mUICtrl.EvtAwaited.Click = _ => DwellerLesson.ShowClassroom(dweller);
        _InitRoleLife(dweller);
        foreach (var (label, made) in new[]
        {
            (mUICtrl.LabelProduceMetal, EAttribute.MetalProduceRate), (mUICtrl.LabelProducePower, EAttribute.PowerProduceRate),
            (mUICtrl.LabelProduceFood, EAttribute.FoodProduceRate), (mUICtrl.LabelProduceWater, EAttribute.WaterProduceRate)
        })
            label.Words = UITools.HourWords(dweller.PropAttrContainer.GetAttrFloatValue(made));

        mUICtrl.GridFight.Node.Clear();
        foreach (var (name, icon, value) in new[]
        {
            (1103, "Att_01", EAttribute.Attack), (1104, "Att_07", EAttribute.Defense),
            (1102, "Att_02", EAttribute.AttackSpeed), (1106, "Att_05", EAttribute.HitValue),
            (1107, "Att_06", EAttribute.DodgeValue), (1108, "Att_03", EAttribute.CriticalValue),
            (1109, "Att_08", EAttribute.DefenseCriticalValue), (1110, "Att_04", EAttribute.CriticalDamageRate)
        })
        {
            // A critical damage rate of 0.5 is written as +50%, an attack speed of 1.26 as 1.3.
            var number = _Number(value, dweller.PropAttrContainer.GetAttrFloatValue(value));
            // The number that names the value also finds its explanation.
            UITipSystem.Instance.Explain(_AddPropertyItem(mUICtrl.GridFight, name, icon, number), (uint)name);
        }

        // The skill rows are about to be cleared, so the selection must not go on pointing at one
        // of them, and the tip goes at once without its animation.
        mCurSelect = null;
        mUICtrl.GridSpecial.Node.Clear();
        mUICtrl.TweenTip.Node.Active = false;
        foreach (var lesson in _Learned(dweller)) _AddSpecialItem(lesson);

        // The former model has to go first, as this method also runs while one is on show.
        ShowModelSystem.Instance.DestroyShowModel();
        ShowModelSystem.Instance.CreateShowModel(role.ModelResPath);
    }

    /// <summary>
    /// Gives the active skill only to those who have one, then each passive skill with its index,
    /// then the two drills that everybody has.
    /// </summary>
    static IEnumerable<DwellerLesson> _Learned(DwellerActor dweller)
    {
        if (dweller.RoleAngerSkillData != null) yield return new(dweller, EUpgradeTarget.ActiveSkill);
        for (int i = 0; i < dweller.RoleSkillPassList.Count; i++) yield return new(dweller, EUpgradeTarget.PassiveSkill, i);
        yield return new(dweller, EUpgradeTarget.StrengthenFight);
        yield return new(dweller, EUpgradeTarget.StrengthenProduce);
    }

    /// <summary>Whole numbers as everywhere; a pace has a tenth, a share is one of a hundred.</summary>
    static string _Number(EAttribute kind, float value) => kind switch
    {
        EAttribute.CriticalDamageRate => $"+{MathF.Round(value * 100)}%",
        EAttribute.AttackSpeed => MathF.Round(value, 1).ToString(CultureInfo.InvariantCulture),
        _ => LogicTools.GetFormatNum((ulong)MathF.Round(value))
    };

    void _InitRoleLife(DwellerActor dweller)
    {
        mShownHp = dweller.PropAttrContainer.GetAttrFloatValue(EAttribute.CurHp);
        float now = mShownHp, most = dweller.PropAttrContainer.GetAttrFloatValue(EAttribute.MaxHp);
        // Without a positive maximum the bar is empty, which also avoids a division by zero.
        mUICtrl.SliderRoleLife.Value = most > 0 ? Math.Clamp(now / most, 0, 1) : 0;
        mUICtrl.LabelRoleLifeValue.Words = $"{LogicTools.GetFormatNum((ulong)MathF.Round(now))}/{LogicTools.GetFormatNum((ulong)MathF.Round(most))}";
    }

    /// <summary>Follows the hit points: those who rest get better before the player's eyes.</summary>
    public override void SysUpdate()
    {
        // Compares rounded values, as the label shows them: from 50.2 to 50.4 nothing is redrawn,
        // from 50.4 to 50.6 the label goes from 50 to 51.
        if (Shown != null && mDweller != null && MathF.Round(mDweller.PropAttrContainer.GetAttrFloatValue(EAttribute.CurHp)) != MathF.Round(mShownHp))
            _InitRoleLife(mDweller);
    }

    /// <summary>
    /// Returns the row's button so that the caller can attach an explanation or a click; name 0
    /// leaves the name empty.
    /// </summary>
    Button _AddPropertyItem(Grid grid, int name, string icon, string value)
    {
        var row = InitUIObj<UIDwellerPropertyItem>(cPropertyItem, grid.Node);
        (row.LabelPropertyName.Words, row.LabelPropertyValue.Words) = (name == 0 ? "" : "@" + name, value);
        row.SpritePropertyIcon.Picture = App.Current.Assets.Get<Sprite>(icon);
        return row.EvtProperty;
    }

    void _AddSpecialItem(DwellerLesson lesson)
    {
        var item = InitUIObj<UIDwellerSkillItem>(cSkillItem, mUICtrl.GridSpecial.Node);
        SetUITexBySys(item.TexSkillIcon, lesson.Icon.Type, lesson.Icon.Name);
        // The two drills have no skill record and fall back to the lesson's tag.
        item.LabelSkillName.Words = lesson.Skill?.RecSkill?.SkillName ?? lesson.Tag;
        item.LabelSkillLevel.Words = UITools.LevelWords(lesson.Level);
        // A click on the row whose tip is already open closes it.
        item.EvtDwellerSkillItem.Click = _ => { if (mCurSelect == item) _HideSpecialTip(); else _ShowSpecialTip(item, lesson); };
    }

    void _ShowSpecialTip(UIDwellerSkillItem item, DwellerLesson lesson)
    {
        // The row chosen before loses its mark here, because going from one skill to another does
        // not pass through _HideSpecialTip.
        if (mCurSelect != null) mCurSelect.SpriteSkillSelected.Active = false;
        mCurSelect = item;
        item.SpriteSkillSelected.Active = true;
        SetUITexBySys(mUICtrl.TexTipIcon, lesson.Icon.Type, lesson.Icon.Name);
        // Name and level are copied from the row, so tip and row cannot differ.
        mUICtrl.LabelTipName.Words = item.LabelSkillName.Words;
        mUICtrl.LabelTipLevel.Words = TableHelper.GetTextByYYBID(cTaughtIn, item.LabelSkillLevel.Words,
            TableHelper.GetRoomNameByType(RoomKind.Teaching(lesson.Target).Type));
        // Only the drills lack a skill record, so the target decides between the text for fights
        // and the one for work.
        mUICtrl.LabelTipDesc.Words = lesson.Skill?.RecSkill?.SkillDes ?? "@" + (lesson.Target == EUpgradeTarget.StrengthenFight ? cForFights : cForWork);
        mUICtrl.GridTipProp.Node.Clear();
        var values = lesson.ValuesAt(lesson.Level);
        if (Array.Exists(values, static value => value.Value > 0))       // before the first lesson there is nothing to list
        {
            // A value whose name is 0 is written as an hourly amount, others as plain numbers. A
            // click on any of these rows closes the tip.
            foreach (var (name, icon, value) in values)
                _AddPropertyItem(mUICtrl.GridTipProp, (int)name, icon,
                    name == 0 ? UITools.HourWords(value) : value.ToString()).Click = _ => _HideSpecialTip();
        }
        // A hiding still under way would switch the node off at its end; taking its handler away
        // keeps the newly opened tip visible.
        mUICtrl.TweenTip.Finished = null;
        mUICtrl.TweenTip.Node.Active = true;
        mUICtrl.TweenTip.Play();
    }

    /// <summary>Closes the words about a skill first.</summary>
    public override bool GoBack()
    {
        // With no tip open, going back is left to the base class.
        if (mCurSelect == null) return base.GoBack();
        _HideSpecialTip();
        return true;
    }

    void _HideSpecialTip()
    {
        if (mCurSelect != null) mCurSelect.SpriteSkillSelected.Active = false;
        // Cleared before the animation ends, so a further step back already counts for the screen
        // and not for the tip.
        mCurSelect = null;
        var tip = mUICtrl.TweenTip;
        // The node must stay active until the backward run is over, or the tip would vanish at
        // once.
        tip.Finished = () => tip.Node.Active = false;
        tip.Play(forward: false);
    }

    void _Turn(int by) { if (_Neighbour(mDweller!, by) is { } next) _InitAllCtrlData(mDweller = next); }

    /// <summary>Who comes next on the list of the crew, round and round; nobody for the only one, and for a newcomer.</summary>
    static DwellerActor? _Neighbour(DwellerActor dweller, int by)
    {
        var roles = MainDataManager.Instance.GetHasRoleData();
        int at = roles.IndexOf(dweller.RoleID);
        // Adding the count keeps the index from going negative: with three roles, one step back
        // from 0 gives (0 - 1 + 3) % 3 = 2. The result can also be null when the scene has no
        // dweller for that role.
        return at < 0 || roles.Count < 2 ? null : MainSceneSystem.Instance.GetDwellerByRoleID(roles[(at + by + roles.Count) % roles.Count]);
    }

    public override void CloseUI()
    {
        base.CloseUI();
        (mDweller, mCurSelect) = (null, null);
        // The model is not one of this dialog's own widgets, so it is taken down separately.
        ShowModelSystem.Instance.DestroyShowModel();
    }
}
