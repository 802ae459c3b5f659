using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Letters and digits that stand for this machine. They name the player's save, so they are made once, kept, and never logged.</summary>
public static class DeviceId
{
    public static string Get(string folder)
    {
        var file = new SafeFile(Path.Combine(folder, "device"));
        try
        {
            var known = file.Read(text => _Id(Encoding.ASCII.GetString(text).Trim()));
            if (known != null && DatabaseSystem.IsKnown(known)) return known;
            var id = _LastSailed() ?? known ?? App.Current.Single<Made>().Id;
            if (id != known) file.Write(Encoding.ASCII.GetBytes(id));
            return id;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)       // a full or locked disk keeps nobody ashore
        {
            LoggerHelper.Warning("the device's id cannot be kept: " + e.Message);
            return _LastSailed() ?? App.Current.Single<Made>().Id;
        }
    }

    sealed class Made { public readonly string Id = Guid.NewGuid().ToString("N"); }

    /// <summary>
    /// The id in the name of the newest save:
    /// so the ship is found although the id's own file is lost, or the saves came from another machine.
    /// </summary>
    static string? _LastSailed()
    {
        var (folder, name) = (ResourcePath.sGetLocalCacheCachePath(), ResourcePath.strBaseResPath_DBBytes);
        return !Directory.Exists(folder) ? null : Directory.GetFiles(folder, name + "*.db*").OrderByDescending(File.GetLastWriteTimeUtc)
            .Select(save => _Id(Path.GetFileName(save)[name.Length..].Split('.')[0])).FirstOrDefault(id => id != null);
    }

    static string? _Id(string text) => text.Length == 32 && text.All(char.IsAsciiLetterOrDigit) ? text : null;
}
