using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Orvelund.Game;

/// <summary>How far a file of an update has come. A pack is downloaded first, then unpacked.</summary>
public enum eVersionDataState { eVerState_None, eVerState_DownLoad, eVerState_UnPackOK, eVerState_Delete, eVerState_Packed = eVerState_Delete }

/// <summary>A file of the player's own list.</summary>
public sealed class VersionDataStruct(string name = "", string md5 = "", string size = "", eVersionDataState state = eVersionDataState.eVerState_None)
{
    public readonly string mNameStr = name;
    public string mMd5Str = md5, mSizeStr = size;          // kilobytes
    public eVersionDataState mState = state;
}

/// <summary>Lists of files: a line for each, its fields parted by "#".</summary>
public static partial class VersionText
{
    [SuppressMessage("Security", "CA5351", Justification = "Servers know files by this mark; it guards against accidents, not against people.")]
    public static string Mark(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    /// <summary>Lines with another number of fields mean nothing, and names that an update may not touch are refused.</summary>
    public static IEnumerable<string[]> Lines(string text, int fields)
    {
        foreach (var line in text.Trim('\uFEFF').Split('\n').Select(line => line.Trim('\r').Split('#')).Where(line => line.Length == fields))
            if (IsResource(line[0])) yield return line;
            else LoggerHelper.Error("an update may not touch " + line[0]);
    }

    /// <summary>Whether a name leads to something that the game shows and plays: below the player's own folder, and neither ships nor logs.</summary>
    public static bool IsResource(string name) => !Foreign().IsMatch(name);
    [GeneratedRegex("""^(log|update|version|database[^/]*)(\.[^/]*)?(/|$)|(^|/)[ .]*(/|$)|[\\:*?"<>|\p{Cc}]""", RegexOptions.IgnoreCase)] private static partial Regex Foreign();
}
