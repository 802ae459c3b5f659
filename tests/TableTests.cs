/*
 * Checks how the game's tables are read from their files and how rows are looked up. The tables
 * are static members of TableManager, and TableHelper is the shorter way to the same rows. Loading
 * is spread over frames and runs only while app.Finish drives it; tests that just look things up
 * begin with Captain.Reads, which has the rows ready. Stage.Trouble collects complaints from the
 * moment it is called, so it comes before the step that may cause them.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class TableTests
{
    [Fact]
    public void All_tables_load_one_a_frame_and_again_without_a_change()
    {
        using var app = Stage.Empty();
        var said = Stage.Trouble();
        long start = app.Clock.Frame;
        app.Finish(TableManager.Instance.LoadAllTableData());
        // A table takes a frame, so loading them all at once would fall below this range.
        Assert.InRange(app.Clock.Frame - start, 46, 52);
        // This row comes from no file. All() reads map 21 again after the second load, so the row
        // has to survive it.
        TableManager.sTableMapData.AddNewRuQinMapRecord(21, 101, "RuQinScene21:RuQinScene21");
        // A fingerprint of the loaded data: the highest ID of each table and a few samples. The
        // count of the skills would show rows that were added twice.
        string All() => string.Join("|", TableManager.Instance.AllTables.Select(table => table.PropMaxID)) + TableHelper.GetRoomDataRecord(201)!.RoomName
            + TableManager.sTableRoleLevel.GetMaxLevel(301) + TableHelper.GetMovieScriptList(1012)?.Count + TableHelper.GetMapDataRecord(21)!.MapName + TableManager.sTableSkill.AllSkillRecord.Count;
        var before = All();
        app.Finish(TableManager.Instance.LoadAllTableData());
        Assert.Equal(before, All());
        Assert.Contains("Dynamo Room", before);
        Assert.Empty(said);
    }

    [Fact]
    public void A_damaged_or_missing_file_leaves_the_old_rows()
    {
        using var app = Captain.Reads();
        var said = Stage.Trouble();
        // The row for skill 1 is complete before the text breaks off, yet the old row with its
        // icon must stay: a file that can't be read to its end replaces nothing.
        Assert.ThrowsAny<Exception>(() => TableManager.sTableSkill.ParseJosnToRes("{ \"AllSkillRecord\": [ { \"SkillID\": 1 }, { \"SkillID\": "));
        Assert.Equal("Skill_1", TableHelper.GetSkillRecord(1)!.SkillIcon);
        // Unknown fields are skipped, whether numbers or lists. The ID is the largest uint, which
        // a signed int couldn't hold. Of two rows with one ID the first is kept, so QuestType
        // stays 2, and the second is reported.
        TableManager.sTableQuest.ParseJosnToRes("{ \"Other\": [1], \"AllQuestRecord\": [ { \"QuestID\": 4294967295, \"QuestType\": 2, \"Odd\": [] }, { \"QuestID\": 4294967295 } ] }");
        Assert.Equal((2u, uint.MaxValue), (TableHelper.GetTaskById(uint.MaxValue)!.QuestType, TableManager.sTableQuest.PropMaxID));
        Assert.Contains(said, line => line.Contains("解析表格ID有重复，表格名字：Quest.bytes,重复ID：4294967295"));
    }

    [Fact]
    public void Levels_are_found_from_the_first_to_the_last()
    {
        using var app = Captain.Reads();
        int top = TableManager.sTableRoleLevel.GetMaxLevel(301), skill = TableManager.sTableSkillLevel.GetMaxLevel(TableHelper.GetRoleInfoRecord(301)!.ActiveSkill);
        uint group = TableHelper.GetRoleInfoRecord(301)!.ActiveSkill;
        // Roles count their levels from 0 and skills from 1. One step outside the range gives
        // null.
        Assert.Equal((0, top, null), (TableHelper.GetRoleLevelRecord(301, 0)!.RoleLevel, TableHelper.GetRoleLevelRecord(301, top)!.RoleLevel, TableHelper.GetRoleLevelRecord(301, top + 1)));
        Assert.Equal((1, skill, null), (TableManager.sTableSkillLevel.FindRecord(group, 1)!.SkillLevel, TableManager.sTableSkillLevel.FindRecord(group, skill)!.SkillLevel, TableManager.sTableSkillLevel.FindRecord(group, 0)));
        // For an unknown group the highest level is one below the first: -1 for roles and 0 for
        // skills.
        Assert.Equal((-1, 0), (TableManager.sTableRoleLevel.GetMaxLevel(9), TableManager.sTableSkillLevel.GetMaxLevel(9)));
        Assert.Equal((16u, null), (TableHelper.GetRoomMaxLevel(ERoomType.Overseer), TableHelper.GetRoomDetailRecord(ERoomType.Kitchen, 999)));
    }

    [Fact]
    public void Texts_follow_the_language_of_the_moment()
    {
        using var app = Captain.Reads();
        // A missing name or text is an empty string and not null.
        Assert.Equal(("Galley", "", ""), (TableHelper.GetRoomNameByType(ERoomType.Kitchen), TableHelper.GetRoomNameByType(ERoomType.BigLand), TableHelper.GetTextByYYBID(4)));
        // Nothing is loaded again after the change, so the language is chosen when a text is asked
        // for.
        AllCommonData.CurLanguage = ELanguageType.Lan_Chinese;
        Assert.Equal("厨房", TableHelper.GetRoomNameByType(ERoomType.Kitchen));
    }

    [Fact]
    public void Visiting_strays_bring_a_map_that_is_found_but_never_drawn()
    {
        using var app = Captain.Reads();
        var maps = TableManager.sTableMapData;
        // Map 21 is made from the fight on map 103 and takes over its enemy, but gets the given
        // scene and no movies. It can be found by its ID, yet it stays out of the list and so out
        // of random draws and searches by type.
        maps.AddNewRuQinMapRecord(21, 103, "RuQinScene22:RuQinScene22");
        var (visit, fight) = (TableHelper.GetMapDataRecord(21)!, TableHelper.GetMapDataRecord(103)!);
        Assert.Equal((21u, 10u, "RuQinScene22:RuQinScene22", 0u, 0u, fight.MapMainEnemy), (visit.MapID, visit.LevelType, visit.ResourceName, visit.StartMovieID, visit.SuccessMovieID, visit.MapMainEnemy));
        Assert.DoesNotContain(visit, maps.AllMapDataRecord);
        int place = maps.AllMapDataRecord.IndexOf(fight);
        // The range counts places in the list, not IDs: two before to one after, both ends
        // included. With 200 draws it is next to impossible to miss one of the four.
        var drawn = Enumerable.Range(0, 200).Select(_ => maps.AllMapDataRecord.IndexOf(maps.GetRecordByRandomRange(103, 2, 1)!) - place).ToHashSet();
        Assert.Equal([-2, -1, 0, 1], drawn.Order());
        // A range that reaches far beyond the first row stops there and doesn't overflow.
        Assert.Same(maps.AllMapDataRecord[0], maps.GetRecordByRandomRange(maps.AllMapDataRecord[0].MapID, int.MaxValue, 0));
        Assert.DoesNotContain(visit, TableHelper.GetMapDataRecordByType(visit.MapType));
        Assert.Contains(fight, TableHelper.GetMapDataRecordByType(visit.MapType));
        maps.RemoveNewRuQinMapRec(21);
        Assert.Null(TableHelper.GetMapDataRecord(21));
    }

    [Fact]
    public void Rows_are_found_by_whoever_asks_for_one()
    {
        using var app = Captain.Reads();
        var talk = TableHelper.GetNpcDialog(1);
        app.Finish(TableManager.Instance.LoadTable(TableManager.sTableNpcDialog));
        Assert.Equal(talk.Select(line => line.DialogMsgID), TableHelper.GetNpcDialog(1).Select(line => line.DialogMsgID));          // and not twice
        // The rows are fetched again because loading made new ones; a change to the old list
        // wouldn't reach the table.
        talk = TableHelper.GetNpcDialog(1);
        talk[1].RoleID = 305;
        // A role with a line of its own gets that line, any other role gets the first line of the
        // talk, and an unknown talk gives null.
        Assert.Equal((talk[1], talk[0], null), (TableManager.sTableNpcDialog.FindRecord(1, 305), TableManager.sTableNpcDialog.FindRecord(1, 7), TableManager.sTableNpcDialog.FindRecord(99, 7)));
        Assert.Equal((2u, null), (TableHelper.GetBuildingList(1)?.LevelLimit, TableHelper.GetTeamInfoById(1)));
        foreach (var (type, row) in ((EStateEffectType, RecordStateEffectBase)[])[(EStateEffectType.Control, new RecordStateEffectControl()), (EStateEffectType.AttrChange, new RecordStateEffectAttrChange()),
            (EStateEffectType.InterTrigger, new RecordStateEffectInterTrigger()), (EStateEffectType.ConditionTrigger, new RecordStateEffectConditionTrigger())]) Assert.Equal(type, row.GetStateEffectType());
    }

    [Fact]
    public void Tools_read_rooms_and_their_names_and_nothing_else()
    {
        using var app = Stage.Empty();
        app.Finish(TableManager.Instance.LoadTableInEditorUse());
        Assert.NotEqual("", TableManager.sTableRoomData.AllRoomDataRecord[0].RoomName);
        Assert.Empty(TableManager.sTableSkill.AllRows);
        TableManager.Instance.InitAllTable();
        // The rows have been cleared, but the tool's loading remembers that it has run and does
        // nothing until ClearEditorUse.
        app.Finish(TableManager.Instance.LoadTableInEditorUse());        // once
        Assert.Empty(TableManager.sTableRoomData.AllRows);
        TableManager.Instance.ClearEditorUse();
        app.Finish(TableManager.Instance.LoadTableInEditorUse());
        Assert.NotEmpty(TableManager.sTableRoomData.AllRows);
    }
}
