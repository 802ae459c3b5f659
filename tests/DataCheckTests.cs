/*
 * Proves that DataChecks.Rules reports mistakes in the game's tables, by writing wrong values into
 * the loaded records. The rules first run on the untouched data and must log no error; then the
 * whole list of spoiling actions is applied, and a single second run has to name them. Log.Written
 * joins the two sides: error lines go into a list that is searched for the expected fragments.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Pack;
using Xunit;

namespace Orvelund.Tests;

/// <summary>
/// The mistakes are delegates, so a record is looked up when its action runs, after the tables are
/// loaded, and not when the static list is built. A record that does not exist ends the test with a
/// null reference. Role 101, skill 1 and task 21 are spoiled twice each, so the rules must go on
/// after a first mistake in a record.
/// </summary>
public class DataCheckTests
{
    /// <summary>One wrong cell each, and what the person who wrote it is told.</summary>
    static readonly (string Told, Action Spoil)[] mistakes =
    [
        ("text 901 misses a language", () => TableManager.sTableYuYanBao.FindRecord(901)!.LanEnglish = " "),
        ("text 10502 has other blanks in Chinese", () => TableManager.sTableYuYanBao.FindRecord(10502)!.LanChinese = "{0}"),
        ("Quest.bytes: QuestNameYYBID 5 is no text", () => TableManager.sTableQuest.FindRecord(21)!.QuestNameYYBID = 5),
        ("RoleLevel 301: MaxHp falls at level 7", () => TableHelper.GetRoleLevelRecord(301, 7)!.MaxHp = 1),
        ("Room200.bytes must go on from 0 without a gap", () => TableManager.sTableRoomGeothermal.FindRecord(4)!.Level = 44),
        ("role 101 points at Skill 4711", () => TableHelper.GetRoleInfoRecord(101)!.CommonSkill = 4711),
        ("role 101 must know an order", () => TableHelper.GetRoleInfoRecord(101)!.AttackOrder = "坦克-输出"),
        ("skill 1 cannot do 伤害-nobody", () => TableHelper.GetSkillRecord(1)!.SkillEffectArray[0] = "伤害-nobody"),
        ("skill 1 ends before its effect", () => TableHelper.GetSkillRecord(1)!.SkillLastTime = 10),
        ("state 501 does nothing that exists", () => TableHelper.GetStateDataRecord(501)!.StateEffectArray[0] = 9),
        ("hit swing needs effect", () => TableHelper.GetSkillEffectHitValue("swing")!.BeHitEffectID = 999),
        ("task 21 has no sound list of items", () => TableHelper.GetTaskById(21)!.QuestAward = "401_100"),
        ("task 21 has no sound condition", () => TableHelper.GetTaskById(21)!.QuestCondition = "1-1"),
        ("Kitchen 6 costs", () => TableManager.sTableRoomKitchen.FindRecord(6)!.CostMaterial = "401_90000"),
        ("Kitchen 0: the price must begin with power", () => TableManager.sTableRoomKitchen.FindRecord(0)!.CostMaterial = "401-90"),
        ("map 102 points at MapData 5", () => TableHelper.GetMapDataRecord(102)!.OpenCondition = 5),
        ("map 101: visitors may come from map", () => TableHelper.GetMapDataRecord(101)!.RuqinRange = "0-99"),
        ("guide 31 points at nothing", () => TableHelper.GetNewUserGuide(31)!.GuideTypeParam = "301-7"),
        ("room 201 needs Room_0:Room_0", () => TableHelper.GetRoomDataRecord(201)!.RoomResourceName = "Room_0:Room_0"),
    ];

    [Fact]
    public void Every_wrong_cell_is_named()
    {
        using var app = Captain.Reads();
        ItemManager.Instance.InitAllItemData(new GameEvent(0));
        var told = new List<string>();
        // Has to be attached before the first run, or the empty list below would prove nothing.
        Log.Written += (kind, text) => { if (kind == LogKind.Error) told.Add(text); };
        DataChecks.Rules(app);
        // The same list is used again, so being empty here ties later lines to the spoiled cells.
        Assert.Empty(told);
        foreach (var (_, spoil) in mistakes) spoil();
        DataChecks.Rules(app);
        // Fragments are searched for, so longer lines and further errors that follow from the same
        // cells do no harm.
        Assert.All(mistakes, mistake => Assert.Contains(told, line => line.Contains(mistake.Told)));
    }
}
