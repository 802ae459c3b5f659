using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One of the team in a fight. When the bar is full, a tap on the picture releases the power skill.</summary>
public sealed class UIFightSkillItemCtrl : CBaseUICtrl, IFrame
{
    static readonly Color cDark = new(45, 55, 70);

    public Button EvtUseSkill = null!;
    public Box TexHeroIcon = null!, TexSkillIcon = null!;
    public Text LabelSkillLevel = null!;
    public Bar SliderAngerPercent = null!, SliderHp = null!;
    public Node WidgetAngerFullAnim = null!;
    public Tween TweenFull = null!, TweenUsed = null!;

    FighterActor? mOwnerFighter;
    bool mIsAngerFull, mIsSetGray;

    public void InitHeroData(FighterActor fighter)
    {
        mOwnerFighter = fighter;
        SetUITexBySys(TexHeroIcon, EUITexType.HeroIcon, fighter.PropRoleInfoRecord.RoleHeadIcon);
        if (fighter.RoleAngerSkillData is { RecSkill: { } skill } data)
        {
            SetUITexBySys(TexSkillIcon, EUITexType.SkillIcons, skill.SkillIcon);
            LabelSkillLevel.Words = TableHelper.GetTextByYYBID(10203) + data.CurLevel;
        }
        EvtUseSkill.Click = _ => { if (fighter.UsePowerSkill()) TweenUsed.Play(); };
    }

    public void OnFrame()
    {
        if (mOwnerFighter == null || mIsSetGray) return;
        bool dead = mOwnerFighter.IsDead();
        SliderHp.Value = dead ? 0 : mOwnerFighter.GetHpPercent();
        SliderAngerPercent.Value = dead ? 0 : mOwnerFighter.GetAngerPercent();
        if (dead)
        {
            mIsSetGray = true;
            TexHeroIcon.Color = TexSkillIcon.Color = cDark;
        }
        bool full = !dead && SliderAngerPercent.Value >= 0.9999999f;
        if (full == mIsAngerFull) return;
        mIsAngerFull = WidgetAngerFullAnim.Active = full;
        TweenFull.Switch(full);
        if (full) NewGuideSystem.Instance.ShowGuideForAngerSkill(EvtUseSkill.Node); else NewGuideSystem.Instance.HideGuideForAngerSkill();
    }
}
