/*
 * Checks the table of texts against itself and against what refers to it. Run compares the two
 * languages of each row, then the calls in TextCalls.All with the blanks they fill, then the rows
 * of MorningWord, and last the columns of all tables that hold text numbers. Blanks turns a text
 * into a set, so order and repetition don't count in these comparisons.
 */
using System.Text.RegularExpressions;
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Both languages say everything, with the same blanks, and no number points at a missing text.</summary>
sealed partial class TextCheck(Action<string> mistake) : Check(mistake)
{
    public override void Run()
    {
        // A number that stands in two rows ends the check here with an exception, as ToDictionary
        // refuses a repeated key.
        var texts = sTableYuYanBao.AllYuYanBaoRecord.ToDictionary(text => text.YuYanID);
        foreach (var (id, text) in texts)
        {
            var place = $"YuYanBao, row {id}";
            Must(text.LanEnglish.Trim() != "" && text.LanChinese.Trim() != "", place, "one language is missing");
            Must(Blanks(text.LanEnglish).SetEquals(Blanks(text.LanChinese)), place, "the languages have different blanks");
        }
        // A call whose number is unknown may only fill in nothing. A number without a row is
        // reported unless it is 0.
        foreach (var (user, id, count) in TextCalls.All.Value)
            if (id == null) Must(count == 0, user, "it fills in a text, so the number of the text should stand in the call");
            else if (texts.TryGetValue(id.Value, out var text))
                Must(Blanks(text.LanEnglish).Count == count, $"YuYanBao, row {id}",
                    $"{user} gives {count} values for its {Blanks(text.LanEnglish).Count} blanks");
            else Must(id == 0, user, $"there is no text {id}");
        foreach (var word in sTableMorningWord.AllMorningWordRecord)
        {
            var (place, blanks) = ($"MorningWord, row {word.WordID}", Blanks(word.English));
            // With an empty About no blank is allowed, otherwise exactly one; "{0}, dear {0}" has
            // one, since the set holds it once.
            Must(blanks.SetEquals(Blanks(word.Chinese)) && blanks.Count == (word.About == "" ? 0 : 1), place,
                "both languages name what the words are about, once");
            Must(word.About is "" or "Room" or "Lesson" or "Newcomer" or "Visitors" || Goods.Made.Any(goods => goods.Item.ToString() == word.About),
                place, $"nothing is called {word.About}");
            Must(TableHelper.GetRoleInfoRecord(word.RoleID)?.IsCrew == true, place, $"there is no {word.RoleID} in the crew");
        }
        var ids = texts.Keys.ToHashSet();
        foreach (var table in TableManager.Instance.AllTables)
        {
            var fields = Fields.Of(table.RowType);
            // The key only tells the reader of a message which row is meant; it takes no part in
            // the check.
            var key = fields.FirstOrDefault(f => f.Name == nameof(RecordItem.TableID)) ?? fields.First(f => f.FieldType == typeof(uint) || f.Name == "SkillEffectName");
            foreach (var field in fields.Where(f => f.FieldType == typeof(uint) && (f.Name.EndsWith("YYBID") || f.Name is "DialogMsgID" or "GuideTextDesID")))
                foreach (var row in table.AllRows)
                    Known((uint)field.GetValue(row)!, ids, $"{table.mTableResName[..^6]}, row {key.GetValue(row)}, {field.Name}", "text");
        }
    }

    static HashSet<string> Blanks(string text) => [.. Blank().Matches(text).Select(match => match.Value)];
    /// <summary>
    /// One digit between the braces is all that matches: "{0}" is a blank, "{10}" is not.
    /// </summary>
    [GeneratedRegex(@"\{\d\}")] private static partial Regex Blank();
}
