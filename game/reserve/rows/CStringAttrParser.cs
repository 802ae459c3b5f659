/*
 * Turns texts of pieces and numbers into values or lists, without keeping any state between calls.
 * A method splits at ";" where several pieces are allowed, then matches the parts between "-" by
 * their count. Numbers go through IsNumber, which can refuse them, except in ParseCardSkill and
 * ParseAwardString, which use ConvertTools and judge the shape alone. Lists belong to the caller
 * and are only added to, so after a false result they may hold entries from pieces read before the
 * bad one.
 */
using System.Globalization;

namespace Orvelund.Game.ByteRows;

public sealed class stStringItemInfo { public uint dwID, dwNum; }

/// <summary>Texts in older rows: pieces parted by ";", numbers within a piece by "-". A text with a wrong number is refused with a line in the log.</summary>
public static class CStringAttrParser
{
    /// <summary>The smallest second and the largest third number of all pieces.</summary>
    public static bool ParseValueMinMax(string text, out int min, out int max)
    {
        (min, max) = (int.MaxValue, 0);
        // Stays false when no piece has three parts; min is then still int.MaxValue and max 0, so
        // look at the result first.
        bool isAny = false;
        foreach (var piece in text.Split(';'))
        {
            // "7-5-20;8-3-10" gives min 3 and max 20. Shorter pieces are passed over, and a fourth
            // number is ignored.
            if (piece.Split('-') is not [_, var from, var to, ..]) continue;
            if (!IsNumber(from, out int low) || !IsNumber(to, out int high)) return false;
            (min, max, isAny) = (Math.Min(min, low), Math.Max(max, high), true);
        }
        return isAny;
    }

    public static void ParseSkillDefine(string text, out int value1, out int value2)
    {
        value2 = 0;
        // One bad number clears both, so "12-x" gives 0 and 0, while "12-3-9" gives 12 and 3.
        if (text.Split('-') is not [var first, var second, ..] || !IsNumber(first, out value1) || !IsNumber(second, out value2)) (value1, value2) = (0, 0);
    }

    public static bool ParseCardSkill(string text, out ushort id, out ushort level)
    {
        (id, level) = (0, 0);
        if (text.Split('-') is not [var first, var second]) return false;
        (id, level) = (ConvertTools.StrToUshort(first), ConvertTools.StrToUshort(second));
        return true;
    }

    public static bool ParseAwardString(string? text, List<stStringItemInfo> items)
    {
        if (text == null) return false;
        // An empty text is one piece without "-", so it adds nothing and the result is still true.
        foreach (var piece in text.Split(';'))
            if (piece.Split('-') is [var id, var num, ..]) items.Add(new() { dwID = ConvertTools.StrToUint(id), dwNum = ConvertTools.StrToUint(num) });
        return true;
    }

    /// <summary>The last number of each piece, from the last piece to the first.</summary>
    public static bool ParseSkillBuffString(string text, List<uint> buffs)
    {
        foreach (var piece in text.Split(';').Reverse())
        {
            if (!piece.Contains('-')) continue;
            if (!IsNumber(piece[(piece.LastIndexOf('-') + 1)..], out uint buff)) return false;
            // "1-20;2-0;3-40" adds 40 and then 20; the 0 is left out.
            if (buff != 0) buffs.Add(buff);
        }
        return true;
    }

    /// <summary>The sound alone, whatever the other four numbers say.</summary>
    public static bool ParseBuffSoundString(string text, out ushort soundID)
    {
        soundID = 0;
        return text.Split('-') is [var id, _, _, _, _] && IsNumber(id, out soundID);
    }
    public static bool ParseBuffSoundString(string text, out ushort soundID, out ushort interval, out float volume, out float fadeIn, out float fadeOut)
    {
        (soundID, interval, volume, fadeIn, fadeOut) = (0, 0, 0, 0, 0);
        if (text.Split('-') is not [var id, var pause, var loud, var begin, var end]) return false;
        // All five are read before one is handed out, so a false result leaves zeros.
        // "12-3-80-500-1000" gives volume 0.8, fadeIn 0.5 and fadeOut 1.
        if (!IsNumber(id, out ushort sound) || !IsNumber(pause, out ushort between) || !IsNumber(loud, out int percent)
            || !IsNumber(begin, out int into) || !IsNumber(end, out int outOf))
            return false;
        (soundID, interval, volume, fadeIn, fadeOut) = (sound, between, percent / 100f, into / 1000f, outOf / 1000f);
        return true;
    }

    public static bool ParseCardEquipString(string text, List<uint> equipment)
    {
        foreach (var piece in text.Split(';'))
        {
            // The second part must be there but is not read, so "1001-x" adds 1001.
            if (piece.Split('-') is not [var first, _]) continue;
            if (!IsNumber(first, out uint id)) return false;
            equipment.Add(id);
        }
        return true;
    }

    /// <summary>What is no number is told in the log.</summary>
    internal static bool IsNumber<T>(string text, out T value) where T : struct, ISpanParsable<T>
    {
        // The target type sets the range, so 70000 is refused as a ushort. The invariant culture
        // keeps the device's language out of the reading.
        if (T.TryParse(text, CultureInfo.InvariantCulture, out value)) return true;
        LoggerHelper.Error("属性字符串错误： " + text);
        return false;
    }
}
