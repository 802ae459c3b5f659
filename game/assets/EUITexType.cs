namespace Orvelund.Game;

/// <summary>Kinds of pictures that screens show; each has a bundle of its own.</summary>
public enum EUITexType
{
    None, Background, ChangeMapLoad, Functions, GameLogin, HeroIcon, HeroLittleIcon, HouseIcon, HouseStateIcon, ItemIcons,
    MapBossImg, MapFieldImg, MapTipImg, NpcDialog, SkillIcons, SpecialIcons, MiniMap, FightSceneIcon, Max
}
