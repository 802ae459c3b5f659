using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Letters and digits that stand for this machine. They name the player's save, so they are made once, kept, and never logged.</summary>
public static class DeviceId
{
    public static string Get(string folder)
    {
        var file = new SafeFile(Path.Combine(folder, "device"));
        if (file.Read(text => _Id(Encoding.ASCII.GetString(text))) is { } known) return known;
        var id = _LastSailed() ?? Guid.NewGuid().ToString("N");
        file.Write(Encoding.ASCII.GetBytes(id));
        return id;
    }

    /// <summary>Whoever lost the file, or brought only the saves from another machine, still finds the ship.</summary>
    static string? _LastSailed()
    {
        var (folder, name) = (ResourcePath.sGetLocalCacheCachePath(), ResourcePath.strBaseResPath_DBBytes);
        return !Directory.Exists(folder) ? null : Directory.GetFiles(folder, name + "*.db").OrderByDescending(File.GetLastWriteTimeUtc)
            .Select(save => _Id(Path.GetFileNameWithoutExtension(save)[name.Length..])).FirstOrDefault(id => id != null);
    }

    static string? _Id(string text) => text.Length == 32 && text.All(char.IsAsciiLetterOrDigit) ? text : null;
}
