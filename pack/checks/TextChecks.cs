/*
 * Compares the languages of each text, then looks up the numbers that are pointed at: first those
 * in the two lists kept here by hand, then those in the columns of all tables. The lists have to
 * follow the code that uses the texts, because nothing here reads that code.
 */
using System.Text.RegularExpressions;
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Every text that somebody points at exists in both languages, with the same blanks.</summary>
static partial class TextChecks
{
    // The code fills so many blanks in these.
    static readonly (uint Text, int Blanks)[] blanks =
    [
        (904, 1), (10107, 2), (10502, 2), (10602, 1), (10604, 2), (10606, 1), (10607, 2), (10703, 1), (11000, 2), (11111, 1), (11112, 2), (11200, 2),
        (11202, 2), (11417, 2), (11418, 1), (11809, 1), (12003, 1)
    ];
    static readonly uint[] names = [2101, 2102, 2103, 2104, 2105, 2106, 2107, 2200, 2300, 2400, 2500, 2600, 1102, 1103, 1104, 1105, 1106, 1107, 1108, 1109, 1110];

    public static void Run()
    {
        // A lookup gives an empty sequence for an absent number, so a missing text fails the test
        // below instead of throwing.
        var texts = TableManager.sTableYuYanBao.AllYuYanBaoRecord.ToLookup(row => row.YuYanID);
        foreach (var row in TableManager.sTableYuYanBao.AllYuYanBaoRecord)
        {
            Must(row.LanEnglish.Trim() != "" && row.LanChinese.Trim() != "", $"text {row.YuYanID} misses a language");
            Must(Blanks(row.LanEnglish).SetEquals(Blanks(row.LanChinese)), $"text {row.YuYanID} has other blanks in Chinese");
        }
        // Different blanks are counted, not places: "{0} of {1}, {0}" has 2. If a number has
        // several rows, one that fits is enough.
        foreach (var (id, count) in blanks) Must(texts[id].Any(row => Blanks(row.LanEnglish).Count == count), $"text {id} needs {count} blanks");
        foreach (uint id in names) Must(texts.Contains(id), $"the game asks for text {id}");

        // Columns are chosen by name; of their values, 0 and whatever is no uint are passed over.
        foreach (var table in TableManager.Instance.AllTables)
            foreach (var field in Fields.Of(table.RowType).Where(field => field.Name.EndsWith("YYBID") || field.Name is "DialogMsgID" or "GuideTextDesID"))
                foreach (var row in table.AllRows)
                    if (field.GetValue(row) is uint and not 0 and var id) Must(texts.Contains(id), $"{table.mTableResName}: {field.Name} {id} is no text");
    }

    static HashSet<string> Blanks(string text) => [.. Blank().Matches(text).Select(match => match.Value)];
    [GeneratedRegex(@"\{\d\}")] private static partial Regex Blank();
}
