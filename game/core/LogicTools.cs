using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Small services that many parts of the game share.</summary>
public static class LogicTools
{
    /// <summary>The platform tells that the player logged out; nothing has to happen here.</summary>
    public static void BeginReturnGameLogin() { }
    public static void ReturnGameLogic() => MainSceneSystem.Instance.GotoScene(MainSceneSystem.cLoginSceneID);

    /// <summary>Takes the object mark "#obj_…#" out of a text; any other mark stays.</summary>
    public static string ParseTableVar(string var)
    {
        int from = var.IndexOf('#'), to = var.IndexOf('#', from + 1);
        return from >= 0 && to > from && var.AsSpan(from + 1, to - from - 1).StartsWith("obj_") ? var[..from] + var[(to + 1)..] : var;
    }

    /// <summary>"12 of %d" becomes "12 of {0}".</summary>
    public static string GetYuyanBaoDesc(string sourcedesc)
    {
        int count = 0;
        return System.Text.RegularExpressions.Regex.Replace(sourcedesc, "%(s|d|u|ld|lu)", _ => $"{{{count++}}}");
    }

    public static string FormatStringVar(string stringformat, string[] vararray) => vararray.Length is > 0 and <= 8 ? string.Format(stringformat, vararray) : "";

    /// <summary>Shortens large numbers by their unit.</summary>
    public static string GetTallyNum(ulong ulNum) => ulNum switch
    {
        < 10_000 => ulNum.ToString(),
        < 100_000_000 => ulNum / 10_000 + TableHelper.GetTextByYYBID(10160),
        _ => ulNum / 100_000_000 + TableHelper.GetTextByYYBID(10161)
    };
    /// <summary>"1,000,005"</summary>
    public static string GetFormatNum(ulong ulNum) => ulNum.ToString("N0", System.Globalization.CultureInfo.InvariantCulture);

    public static bool IsStrOutOfBuf(string str, int len) => System.Text.Encoding.UTF8.GetByteCount(str) >= len;
    public static bool IsByteMemDiffent(byte[] byte1, byte[] byte2) => !byte1.AsSpan().SequenceEqual(byte2);

    /// <summary>The width of a text: small letters and digits 1, blanks 0, all others 2.</summary>
    public static int GetStringToSelfCharBytes(string tarStr) => tarStr.Sum(c => char.IsAsciiLetterLower(c) || char.IsAsciiDigit(c) ? 1 : c == ' ' ? 0 : 2);

    /// <summary>Leads a number along a line from (start1, start2) to (end1, end2); beyond the ends it stays there.</summary>
    public static float GetRatioNumber(float curnum, float startpara1, float startpara2, float endpara1, float endpara2) =>
        (endpara2 - startpara2) * ((Math.Clamp(curnum, startpara1, endpara1) - startpara1) / (endpara1 - startpara1)) + startpara2;
}
