using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>Numbers in the texts of older skills.</summary>
static class SkillText
{
    /// <summary>All of them; none, and a line in the log, when one is no number.</summary>
    public static T[] Numbers<T>(string text, char between) where T : struct, ISpanParsable<T>
    {
        if (text == "") return [];
        var parts = text.Split(between);
        var numbers = new T[parts.Length];
        for (int i = 0; i < parts.Length; i++) if (!CStringAttrParser.IsNumber(parts[i], out numbers[i])) return [];
        return numbers;
    }
}
