/*
 * Checks the quest table and then the steps of the new user guide. Quests are judged by chapter
 * and by the count of numbers in their condition. Guide steps must lead to another step or an end,
 * and their parameter must fit their kind and point at an existing row.
 */
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Tasks can be counted, and the guide points at what exists.</summary>
static class StoryChecks
{
    /// <summary>
    /// The index is QuestType: kind 1 takes no numbers, kind 6 takes three. Entry 0 only fills the
    /// place, as kinds begin at 1.
    /// </summary>
    static readonly int[] conditions = [-1, 0, 1, 1, 2, 2, 3, 2, 2, 2];                  // how many numbers each kind of task has
    static readonly uint[] ends = [10000, 20000, 30000];                                 // where the three parts of the guide end

    public static void Run()
    {
        foreach (var chapter in TableManager.sTableQuest.AllQuestRecord.GroupBy(quest => quest.ChapterID))
            Must(chapter.Count(quest => quest.QuestType == 1) == 1 && chapter.Count() > 1, $"chapter {chapter.Key} needs one row for itself and a task");
        // The range test must stay before the lookup, since a kind above 9 would run past the
        // array.
        foreach (var quest in TableManager.sTableQuest.AllQuestRecord)
            Must(quest.QuestID < 500 && quest.QuestType is >= 1 and <= 9 && quest.GetCondition().Length == conditions[quest.QuestType], $"task {quest.QuestID} has no sound condition: {quest.QuestCondition}");
        foreach (uint id in (uint[])[2, 3, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 101, 102, 103, 104, 105]) Must(TableManager.sTableAllParams.AllParamsRecord.Exists(row => row.ParamID == id), $"the game asks for parameter {id}");

        var steps = TableManager.sTableNewUserGuide.AllNewUserGuideRecord;
        Must(steps.Exists(step => step.GuideID == 1) && !steps.Exists(step => ends.Contains(step.GuideID)), "the guide begins with 1, and no step may bear the number of an end");
        foreach (var step in steps)
        {
            var what = $"guide {step.GuideID}";
            Must(ends.Contains(step.SaveStepID) || steps.Exists(other => other.GuideID == step.SaveStepID), what + " goes on nowhere");
            uint[] p = [.. Numbers(step.GuideTypeParam, '-')];
            // The kind decides how many numbers are wanted and where they are sought; a wrong
            // count falls through to false. For kind 4 only the first number is looked up.
            Must((step.GuideType, p) switch
            {
                (1 or 5 or 10 or 30, _) => true,
                (2, [var talk]) => TableManager.sTableNpcDialog.AllNpcDialogRecord.Exists(line => line.DialogID == talk),
                (3, [>= 1 and <= 25 or 30 or 31 or 40 or 41]) => step.ArrowType != 0,
                (4, { Length: 1 or 3 }) => TableManager.sTableRoomData.AllRoomDataRecord.Exists(row => row.RoomID == p[0]),
                (6, [var role, var kind]) => TableManager.sTableRoleInfo.AllRoleInfoRecord.Exists(row => row.RoleID == role) && TableHelper.GetRoomMaxLevel((ERoomType)kind) > 0,
                (20, [var map]) => TableManager.sTableMapData.AllMapDataRecord.Exists(row => row.MapID == map),
                _ => false
            }, $"{what} points at nothing: kind {step.GuideType}, {step.GuideTypeParam}");
        }
        // Pairs each step with its neighbour in table order, not along SaveStepID. Two talks (kind
        // 2) in a row need a delay on the second.
        foreach (var (step, next) in steps.Zip(steps.Skip(1))) Must(step.GuideType != 2 || next.GuideType != 2 || next.DelayTime > 0, $"guide {next.GuideID} needs a moment after the talk before");
    }
}
