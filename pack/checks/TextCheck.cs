using System.Text.RegularExpressions;
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Both languages say everything, with the same blanks, and no number points at a missing text.</summary>
sealed partial class TextCheck(Action<string> mistake) : Check(mistake)
{
    // Texts that the code fills in, and how many blanks it fills.
    static readonly Dictionary<uint, int> blanks = new()
    {
        [10107] = 2,
        [10502] = 2,
        [10602] = 1,
        [10604] = 2,
        [10606] = 1,
        [10607] = 2,
        [10703] = 1,
        [11000] = 2,
        [11111] = 1,
        [11112] = 2,
        [11200] = 2,
        [11202] = 2,
        [11417] = 2,
        [11418] = 1,
        [11809] = 1,
        [12003] = 1
    };

    public override void Run()
    {
        var texts = sTableYuYanBao.AllYuYanBaoRecord.ToDictionary(text => text.YuYanID);
        foreach (var (id, text) in texts)
        {
            var place = $"YuYanBao, row {id}";
            Must(text.LanEnglish.Trim() != "" && text.LanChinese.Trim() != "", place, "one language is missing");
            Must(Blanks(text.LanEnglish).SetEquals(Blanks(text.LanChinese)), place, "the languages have different blanks");
        }
        foreach (var (id, count) in blanks) Must(texts.TryGetValue(id, out var text) && Blanks(text.LanEnglish).Count == count, $"YuYanBao, row {id}", $"the game fills {count} blanks here");
        var ids = texts.Keys.ToHashSet();
        foreach (var table in TableManager.Instance.AllTables)
        {
            var fields = Fields.Of(table.RowType);
            foreach (var field in fields.Where(f => f.FieldType == typeof(uint) && (f.Name.EndsWith("YYBID") || f.Name is "DialogMsgID" or "GuideTextDesID")))
                foreach (var row in table.AllRows) Known((uint)field.GetValue(row)!, ids, $"{table.mTableResName[..^6]}, row {fields.First(f => f.FieldType == typeof(uint) || f.Name == "SkillEffectName").GetValue(row)}, {field.Name}", "text");
        }
    }

    static HashSet<string> Blanks(string text) => [.. Blank().Matches(text).Select(match => match.Value)];
    [GeneratedRegex(@"\{\d\}")] private static partial Regex Blank();
}
