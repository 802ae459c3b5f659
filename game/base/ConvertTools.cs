/*
 * Turns text cells into numbers without throwing on bad text: the numeric methods share Parse,
 * which uses the invariant culture, so "1.5" reads alike on every device. StrToGroups is lazy, so
 * its parsing and logging run again each time the result is enumerated.
 */
using System.Globalization;
using System.Numerics;

namespace Orvelund.Game;

/// <summary>Numbers in texts of the data. What is no number counts as 0 and is logged.</summary>
public static class ConvertTools
{
    /// <summary>"200_3;300_2" as groups of so many numbers; pieces of another length are left out.</summary>
    public static IEnumerable<uint[]> StrToGroups(string text, int numbers, char between = '_') =>
        text.Split(';').Select(piece => piece.Split(between)).Where(piece => piece.Length == numbers)
            .Select(piece => Array.ConvertAll(piece, part => StrToUint(part)));

    /// <summary>"101;203" as its numbers.</summary>
    public static uint[] StrToNumbers(string text, char between = ';') =>
        Array.ConvertAll(text.Split(between, StringSplitOptions.RemoveEmptyEntries), part => StrToUint(part));

    /// <summary>
    /// The group and list methods leave isAllowEmpty false: "200_" as a group of two gives 200 and
    /// 0, and the empty part is logged.
    /// </summary>
    public static uint StrToUint(string? toConStr, bool isAllowEmpty = false) => Parse<uint>(toConStr, isAllowEmpty, "字符串转UINT，错误字符串： ");
    public static int StrToInt(string? toConStr, bool isAllowEmpty = false) => Parse<int>(toConStr, isAllowEmpty, "字符串转INT，错误字符串： ");
    public static ushort StrToUshort(string? toConStr) => Parse<ushort>(toConStr, false, "字符串转USHORT，错误字符串： ");
    public static short StrToShort(string? toConStr) => Parse<short>(toConStr, false, "字符串转SHORT，错误字符串： ");
    public static float StrToFloat(string? toConStr) => Parse<float>(toConStr, false, "字符串转FLOAT，错误字符串： ");
    public static byte StrToByte(string? toConStr) => Parse<byte>(toConStr, false, "字符串转BYTE，错误字符串： ");
    /// <summary>
    /// Accepts just "true" and "false", in any case; "1" is logged and gives false.
    /// </summary>
    public static bool StrToBool(string? toConStr)
    {
        if (!bool.TryParse(toConStr, out bool value)) LoggerHelper.Error("字符串转BOOL，错误字符串： " + toConStr);
        return value;
    }

    static T Parse<T>(string? text, bool isAllowEmpty, string error) where T : struct, INumberBase<T>
    {
        // Overflow fails TryParse, so StrToByte("256") gives 0. A float that is too large parses
        // as infinity, and "NaN" parses too, hence the second test.
        if (T.TryParse(text, CultureInfo.InvariantCulture, out var value) && T.IsFinite(value)) return value;
        // The flag silences the log for null or "" alone; a blank " " is still logged.
        if (!isAllowEmpty || !string.IsNullOrEmpty(text)) LoggerHelper.Error(error + text);
        return T.Zero;
    }
}
