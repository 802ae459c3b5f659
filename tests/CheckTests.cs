/*
 * Puts one fault at a time into the sheets of the game and expects the checks to name it. The true
 * tables must pass first, so that what is told later comes from the fault. Each round swaps a
 * piece of text in a CSV file, loads the result into the living table, runs all data checks, and
 * loads the true sheet again. The files on disk are only read.
 */
using System.Text;
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Pack;
using Xunit;

namespace Orvelund.Tests;

/// <summary>A wrong number in a table must stop the packing, with its table and row, and never reach a player.</summary>
public class CheckTests
{
    static readonly string content = Path.Combine(Path.GetDirectoryName(new Host().PackedFolder)!, "content");
    /// <summary>
    /// Right is a piece of the true sheet, Wrong what replaces it, Told a part of the expected
    /// line. A leading line break ties the piece to the start of a row: it finds row 2, but not 12
    /// or 302.
    /// </summary>
    static readonly (string Table, string Right, string Wrong, string Told)[] faults =
    [
        ("YuYanBao", "901,确定,OK", "901,确定,", "YuYanBao, row 901: one language is missing"),
        ("YuYanBao", "\n10107,", "\n910107,", "UIFighterHeroHeadItem: there is no text 10107"),
        ("YuYanBao", "\n80066,", "\n80066,满了,Full\n980066,", "YuYanBao, row 80066: UIMainInterfaceSystem gives 1 values for its 0 blanks"),
        ("RoleInfo", "\n301,1,3,21301", "\n301,1,3,99999", "RoleInfo, row 301, RoleNameYYBID: there is no text 99999"),
        ("RoleInfo", "Role_302,2,21,32;36", "Role_302,2,21,32;77", "RoleInfo, row 302: there is no group of skills 77"),
        ("MapData", "\n102,32,1,101,", "\n102,32,1,999,", "MapData, row 102: there is no map 999"),
        ("MapData", "10201;10201,401-100;402-70", "10201;10201,401-100;40x-70", "MapData, row 102: '40x-70' should be item-count"),
        ("BuildingList", "\n2,", "\n7,", "BuildingList: 1 3 4 5 7 should begin with 1 and have no gap"),
        ("Room102", "401_250,", "401_25000,", "Room102, row 1: it costs 25000 of 401, and with bridge 1 the ship can store"),
        ("Room102", "\n16,,,0,170,101_8;", "\n16,,,0,170,101_9;", "Room102, row 16: it allows rooms for 74 cells, and the hull has 73"),
        ("NewUserGuide", "\n20,20,3,1,", "\n20,20,3,77,", "NewUserGuide, row 20: '77' doesn't fit a step of kind 3"),
        ("State", "\n501,", "\n5501,", "'加状态-501' is no effect"),
        ("Skill", ",2-9-350,", ",2-0-350,", "'2-0-350' is no target"),
        ("Quest", "401-100;405-6", "999-100;405-6", "Quest, row 21: there is no item 999"),
    ];

    [Fact]
    public void Every_fault_is_told_with_its_place()
    {
        using var app = Captain.Reads();
        Assert.Empty(Check());
        foreach (var (name, right, wrong, told) in faults)
        {
            var table = TableManager.Instance.AllTables.First(t => t.mTableResName == name + ".bytes");
            var sheet = File.ReadAllText(Path.Combine(content, "tables", name + ".csv"));
            // Without this, a sheet that has since changed would leave Replace with nothing to do,
            // and the failure would seem to lie in the check.
            Assert.Contains(right, sheet);
            Take(sheet.Replace(right, wrong));
            // One fault may set off several lines; it is enough that one of them tells the place.
            Assert.Contains(Check(), line => line.Contains(told));
            // The tables are shared, so a fault left in would be told in the next rounds too.
            Take(sheet);

            void Take(string text) => table.ParseJosnToRes(Encoding.UTF8.GetString(Csv.ToJson(text, table)));
        }
    }

    static List<string> Check()
    {
        var told = new List<string>();
        foreach (var check in Pack.Check.OfData(told.Add, content)) check.Run();
        return told;
    }
}
