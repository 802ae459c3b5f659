using static Orvelund.Net.QuestClientCmd;

namespace Orvelund.Game;

public enum enumTextLabelType { eTextLabelType_HyperLink, eTextLabelType_Image }
public sealed record stTextLabel(string tag, enumTextLabelType type);

/// <summary>Links in the texts of quests, such as "ql='2:101:0;'": event, quest, place in the talk. What is no number there counts as 0.</summary>
public static class TaskHelper
{
    public static readonly stTextLabel[] TextLabelList =
    [
        .. "wl= fb= tl= kl= ql= zqt= nc= obj= team= link=".Split(' ').Select(tag => new stTextLabel(tag, enumTextLabelType.eTextLabelType_HyperLink)),
        new("img=", enumTextLabelType.eTextLabelType_Image)
    ];

    /// <summary>The first link in a text, with its mark and both quotes; empty without a whole one.</summary>
    public static string ParseTaskLink(string text)
    {
        foreach (var label in TextLabelList)
        {
            int from = text.IndexOf(label.tag, StringComparison.Ordinal);
            if (from is < 0 or >= ushort.MaxValue) continue;
            int open = text.IndexOf('\'', from), close = open < 0 ? -1 : text.IndexOf('\'', open + 1);
            return close < 0 ? "" : text[from..(close + 1)];
        }
        return "";
    }

    /// <summary>Follows a link. Only those to quests lead to the server.</summary>
    public static void ParseAddr(string address)
    {
        if (address.Replace("'", "").Replace('=', ' ').Replace(':', ',').Replace(';', ',').Split(' ', 2) is not ["ql", var rest]) return;
        _Request(rest.Split(',')[..^1]);                   // what no comma ends is not said
    }

    /// <summary>Follows what stands in the quotes of such a link.</summary>
    public static void SendQl(string text)
    {
        if (text == "") return;
        text = text[(text.IndexOf('\'') + 1)..];
        int first = text.IndexOf(':');
        if (first < 0) first = text.IndexOf(',');
        if (first < 0) first = text.Length;
        var parts = text[Math.Min(first + 1, text.Length)..].Split(':', 2);
        _Request([text[..first], parts[0], parts is [_, var last] && last.Contains(';') ? last[..last.IndexOf(';')] : ""]);
    }

    static void _Request(string[] parts) => TaskSystem.Request(eReqQuestType.eReqQuest_ql, Number(parts, 1), Number(parts, 0), (byte)Number(parts, 2));

    internal static uint Number(string[] parts, int index) => index < parts.Length && uint.TryParse(parts[index], out uint number) ? number : 0;
    /// <summary>What stands behind the first mark and before the next one of the other kind, or the end.</summary>
    internal static string Between(string text, char open, char close)
    {
        int from = text.IndexOf(open) + 1, to = text.IndexOf(close, from);
        return from == 0 ? "" : to < 0 ? text[from..] : text[from..to];
    }
}
