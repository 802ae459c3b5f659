using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A member of the crew before a fight, or a place in the team: taken, free, or not yet there.</summary>
public sealed class UIFighterHeroHeadItem : CBaseUICtrl, IFrame
{
    const uint cRoomLevel = 10107;

    public Button EvtHeroItem = null!;
    public Node WidgetHave = null!, WidgetNull = null!, WidgetLock = null!, SpritePicked = null!;
    public Box TexHeroIcon = null!, TexHeroQuality = null!, SpriteHeroDuty = null!;
    public Bar SliderHeroLife = null!;
    public Text LabelHeroName = null!, LabelHeroPlace = null!, LabelHeroLevel = null!, LabelLock = null!;

    public DwellerActor? Dweller { get; private set; }
    public int ItemIndex { get; private set; }             // the place in the team, from 1; 0 on the list of the crew
    public bool IsLocked => WidgetLock.Active;

    /// <param name="lockLevel">of the room that opens this place; 0 when it is open</param>
    public void Init(DwellerActor? dweller, int index, uint lockLevel)
    {
        (Dweller, ItemIndex) = (dweller, index);
        (WidgetHave.Active, WidgetNull.Active, WidgetLock.Active) = (dweller != null, dweller == null && lockLevel == 0, lockLevel > 0);
        LabelLock.Words = TableHelper.GetTextByYYBID(cRoomLevel, lockLevel, TableHelper.GetRoomNameByType(ERoomType.FightReady));
        if (dweller == null) return;
        var role = dweller.PropRoleInfoRecord;
        TexHeroQuality.Node.Active = index == 0;           // on the stage they stand free
        if (index == 0) SetUITexBySys(TexHeroQuality, EUITexType.HeroLittleIcon, role.RoleQuality.ToString());
        SetUITexBySys(TexHeroIcon, EUITexType.HeroIcon, role.RoleImg);
        if (role.DutyIcon is { } duty) SpriteHeroDuty.Picture = App.Assets.Get<Sprite>(duty);
        LabelHeroLevel.Words = UITools.LevelWords(dweller.GetCurLevel());
        LabelHeroName.Words = role.RoleName;
        LabelHeroPlace.Words = index == 0 ? dweller.WorkingRoom?.GetRecordRoom.RoomName ?? "" : "";
        OnFrame();
    }

    /// <summary>Follows the hit points: those who are tired get better before the player's eyes.</summary>
    public void OnFrame() { if (Dweller != null) SliderHeroLife.Value = Dweller.GetHpPercent(); }
}
