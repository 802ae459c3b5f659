namespace Orvelund.Game;

/// <summary>What a task asks for. Its condition holds the numbers: how many, from which level on, of which kind of room.</summary>
public enum ETaskType
{
    None,
    ChapterFinish,                                         // every task of the chapter: this one is the chapter itself
    ExploreMap,                                            // map
    RoleNum,                                               // people
    RoleLevelNum,                                          // people, level
    SkillLevelNum,                                         // talents, level
    BuildLevelNum,                                         // rooms, level, kind; a merged room counts for all its parts
    StrengthenSkillNum,                                    // people, level of their power skill
    StrengthenFightNum,                                    // people, combat drills
    StrengthenProduceNum                                   // people, work drills
}
