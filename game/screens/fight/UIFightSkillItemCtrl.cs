/*
 * Shows one fighter's hit points, anger, buffs and skill, and lets the player release the power
 * skill by a tap. InitHeroData stores the fighter and ties the button to him; OnFrame then polls
 * him until he is dead, when SetHeroDead drops him and darkens the pictures. Both pass through
 * _SetFull, which remembers the last state in mIsAngerFull so that sound, tweens and guide react
 * to changes only.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One of the team in a fight. When the bar is full, a tap on the picture releases the power skill.</summary>
public sealed class UIFightSkillItemCtrl : CBaseUICtrl, IFrame
{
    const uint cNotYet = 88222, cIsDown = 88251;
    static readonly Color cDark = new(45, 55, 70), cWell = new(73, 184, 116), cDanger = new(255, 197, 50);

    public Button EvtUseSkill = null!;
    public Box TexHeroQuality = null!, TexHeroIcon = null!, TexSkillIcon = null!;
    public Text LabelHeroLevel = null!, LabelSkillLevel = null!;
    public Bar SliderAngerPercent = null!, SliderHp = null!;
    public Node WidgetAngerFullAnim = null!, WidgetDanger = null!;
    public Tween TweenFull = null!, TweenUsed = null!;
    public UIFightBuffShow BuffShow = null!;

    FighterActor? mOwnerFighter;
    bool mIsAngerFull;

    public void InitHeroData(FighterActor fighter)
    {
        mOwnerFighter = fighter;
        SetUITexBySys(TexHeroIcon, EUITexType.HeroIcon, fighter.PropRoleInfoRecord.RoleHeadIcon);
        SetUITexBySys(TexHeroQuality, EUITexType.HeroLittleIcon, fighter.PropRoleInfoRecord.RoleQuality.ToString());
        LabelHeroLevel.Words = UITools.LevelWords(fighter.GetCurLevel());
        // A fighter without a skill record leaves icon and level as the template has them.
        if (fighter.RoleAngerSkillData is { RecSkill: { } skill } data)
        {
            SetUITexBySys(TexSkillIcon, EUITexType.SkillIcons, skill.SkillIcon);
            LabelSkillLevel.Words = UITools.LevelWords(data.CurLevel);
        }
        // The handler keeps the parameter and not mOwnerFighter, which is null after death: so a
        // tap can still say that he is down.
        EvtUseSkill.Click = _ =>
        {
            if (!fighter.IsDead() && fighter.IsPowerFull()) fighter.UsePowerSkill();
            else UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(fighter.IsDead() ? cIsDown : cNotYet, fighter.PropRoleInfoRecord.RoleName));
        };
    }

    public void SetHeroDead()
    {
        mOwnerFighter = null;
        SliderHp.Value = SliderAngerPercent.Value = 0;
        TexHeroQuality.Color = TexHeroIcon.Color = TexSkillIcon.Color = cDark;
        WidgetDanger.Active = BuffShow.Node.Active = false;
        // Comes after the fighter is set to null, so that _SetFull doesn't play TweenUsed for a
        // skill nobody released.
        _SetFull(false);
    }

    public void OnFrame()
    {
        if (mOwnerFighter == null) return;
        if (mOwnerFighter.IsDead()) { SetHeroDead(); return; }
        SliderHp.Value = mOwnerFighter.GetHpPercent();
        WidgetDanger.Active = mOwnerFighter.IsInDanger;
        SliderHp.Color = mOwnerFighter.IsInDanger ? cDanger : cWell;
        SliderAngerPercent.Value = mOwnerFighter.GetAngerPercent();
        BuffShow.Refresh(mOwnerFighter);
        // Reads the bar's value set just above. A skill that is already next counts as not full,
        // even while the bar is.
        _SetFull(SliderAngerPercent.Value >= 0.9999999f && !mOwnerFighter.IsPowerSkillNext);
    }

    void _SetFull(bool full)
    {
        // Called in every frame, so an unchanged state must end here; otherwise the sound would
        // play again each time.
        if (full == mIsAngerFull) return;
        mIsAngerFull = WidgetAngerFullAnim.Active = full;
        TweenFull.Switch(full);
        if (full && !MainDataManager.Instance.IsAutoFight) SoundHelper.PlaySound_PowerReady();
        if (!full && mOwnerFighter != null) TweenUsed.Play();            // it is on its way
        if (full) NewGuideSystem.Instance.ShowGuideForAngerSkill(EvtUseSkill.Node); else NewGuideSystem.Instance.HideGuideForAngerSkill();
    }
}
