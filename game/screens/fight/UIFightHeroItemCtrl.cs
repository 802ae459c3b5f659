/*
 * Shows one fighter's quality, portrait, name, duty icon, hit points, fury sign and buffs.
 * InitHeroData has to come first, since OnFrame does nothing until a fighter is stored. From then
 * on OnFrame copies his state to the widgets until he is dead; SetHeroDead then lets go of him,
 * which ends the updates, and hides the node 1.5 seconds later.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody in a fight, with a wide bar for the hit points: great strays stand so at the top.</summary>
public sealed class UIFightHeroItemCtrl : CBaseUICtrl, IFrame
{
    static readonly Color cDark = new(45, 55, 70);
    const float cLeave = 1.5f;                             // seconds, for a last look

    public Node WidgetAlive = null!;
    public Node PanelFury = null!;                         // the power skill is ready
    public Box TexHeroQuality = null!, TexHeroIcon = null!, SpriteHeroType = null!;
    public Bar SliederHp = null!;
    public Text LabelHeroName = null!;
    public UIFightBuffShow BuffShow = null!;
    FighterActor? mOwnerFighter;

    public void InitHeroData(FighterActor fighter)
    {
        mOwnerFighter = fighter;
        var role = fighter.PropRoleInfoRecord;
        SetUITexBySys(TexHeroQuality, EUITexType.HeroIcon, role.RoleQuality.ToString());
        SetUITexBySys(TexHeroIcon, EUITexType.HeroIcon, role.RoleHeadIcon);
        LabelHeroName.Words = role.RoleName;
        InitDutyIcon();
        RefreshHpPercent(fighter.GetHpPercent());
    }
    /// <summary>
    /// Reads the stored fighter, so it may run only after that is set; without a duty icon the
    /// picture stays as it was.
    /// </summary>
    void InitDutyIcon() { if (mOwnerFighter!.PropRoleInfoRecord.DutyIcon is { } duty) SpriteHeroType.Picture = App.Assets.Get<Sprite>(duty); }
    public void RefreshHpPercent(float part) => SliederHp.Value = part;

    public void SetHeroDead()
    {
        // With the fighter gone, OnFrame stops at its first check and can't start _Leave again in
        // each frame.
        mOwnerFighter = null;
        WidgetAlive.Active = PanelFury.Active = false;
        TexHeroIcon.Color = cDark;
        Run(_Leave());
    }
    IEnumerator<Wait> _Leave()
    {
        yield return Wait.Seconds(cLeave);
        Node.Active = false;
    }

    public void OnFrame()
    {
        if (mOwnerFighter == null) return;
        if (mOwnerFighter.IsDead()) { SetHeroDead(); return; }
        RefreshHpPercent(mOwnerFighter.GetHpPercent());
        PanelFury.Active = mOwnerFighter.ActiveSkillID != 0 && mOwnerFighter.IsPowerFull();
        BuffShow.Refresh(mOwnerFighter);
    }
}
