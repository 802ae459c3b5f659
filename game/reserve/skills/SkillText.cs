using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>Numbers in the texts of older skills.</summary>
static class SkillText
{
    /// <summary>Each part of the text; nothing, and a line in the log, for one that is no number.</summary>
    public static T?[] Numbers<T>(string text, char between) where T : struct, ISpanParsable<T> =>
        text == "" ? [] : Array.ConvertAll(text.Split(between), part => CStringAttrParser.IsNumber(part, out T number) ? number : (T?)null);
}
