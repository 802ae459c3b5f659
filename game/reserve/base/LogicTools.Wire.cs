using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// What servers and older data ask for.
partial class LogicTools
{
    /// <summary>The reply comes whole; a routine can wait for it.</summary>
    public static Request SendHttpPost(string url, IEnumerable<KeyValuePair<string, string>> tarForm) => App.Current.Web.Post(url, tarForm);

    /// <summary>"12 of %d" becomes "12 of {0}".</summary>
    public static string GetYuyanBaoDesc(string sourcedesc)
    {
        int count = 0;
        return System.Text.RegularExpressions.Regex.Replace(sourcedesc, "%(s|d|u|ld|lu)", _ => $"{{{count++}}}");
    }

    public static string FormatStringVar(string stringformat, string[] vararray) =>
        vararray.Length is > 0 and <= 8 ? string.Format(stringformat, vararray) : "";

    /// <summary>Shortens large numbers by their unit.</summary>
    public static string GetTallyNum(ulong ulNum) => ulNum switch
    {
        < 10_000 => ulNum.ToString(),
        < 100_000_000 => ulNum / 10_000 + TableHelper.GetTextByYYBID(10160),
        _ => ulNum / 100_000_000 + TableHelper.GetTextByYYBID(10161)
    };
    public static bool IsStrOutOfBuf(string str, int len) => System.Text.Encoding.UTF8.GetByteCount(str) >= len;
    public static bool IsByteMemDiffent(byte[] byte1, byte[] byte2) => !byte1.AsSpan().SequenceEqual(byte2);

    /// <summary>The width of a text: small letters and digits 1, blanks 0, all others 2.</summary>
    public static int GetStringToSelfCharBytes(string tarStr) => tarStr.Sum(c => char.IsAsciiLetterLower(c) || char.IsAsciiDigit(c) ? 1 : c == ' ' ? 0 : 2);

    // Servers count in hundredths, and their y runs against our z.
    public static Vector3 ConvertPosToClient(uint posX, uint posY) => new(posX * 0.01f, 0, posY * -0.01f);
    public static (int X, int Y) ConvertPosToServer(Vector3 clientPos) => ((int)MathF.Round(clientPos.X * 100), (int)MathF.Round(clientPos.Z * -100));
    public static float ConvertRotYToClient(ushort serverRot) => serverRot * 0.01f;
    public static ushort ConvertRotYToServer(float clientRot) => (ushort)(int)MathF.Round(clientRot * 100);
    public static float ConvertSpeedToClient(ushort serverSpeed) => serverSpeed * 0.01f;
    public static ushort ConvertSpeedToServer(float clientSpeed) => (ushort)(int)MathF.Round(clientSpeed * 100);

    // What narrow windows need more of: nothing at 16:9, all of it at 4:3.
    const float cMinWHparam = 4 / 3f, cMaxWHparam = 16 / 9f, cMinWHScale = 1, cMaxWHScale = 1.4f, cMinLobbyCamFOV = 35, cMaxLobbyCamFOV = 45;
    public static float CalBackScaleValueByWHRate() => GetRatioNumber(_WHRate(), cMinWHparam, cMaxWHScale, cMaxWHparam, cMinWHScale);
    public static float CalCamFOVValueByWHRate() => GetRatioNumber(_WHRate(), cMinWHparam, cMaxLobbyCamFOV, cMaxWHparam, cMinLobbyCamFOV);
    static float _WHRate() => (float)App.Current.Input.Width / App.Current.Input.Height;

    /// <summary>Leads a number along a line from (start1, start2) to (end1, end2); beyond the ends it stays there.</summary>
    public static float GetRatioNumber(float curnum, float startpara1, float startpara2, float endpara1, float endpara2) =>
        (endpara2 - startpara2) * ((Math.Clamp(curnum, startpara1, endpara1) - startpara1) / (endpara1 - startpara1)) + startpara2;
}
