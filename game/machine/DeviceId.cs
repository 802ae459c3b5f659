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
            if (file.Read(text => _Id(Encoding.ASCII.GetString(text).Trim())) is { } known) return known;
            if (_LastSailed() is not { } id) id = App.Current.Single<Made>().Id;
            file.Write(Encoding.ASCII.GetBytes(id));
            return id;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)       // a full or locked disk keeps nobody ashore
        {
            LoggerHelper.Warning("the device's id cannot be kept: " + e.Message);
            return _LastSailed() ?? App.Current.Single<Made>().Id;
        }
    }

    sealed class Made { public readonly string Id = Guid.NewGuid().ToString("N"); }

    /// <summary>The id in the name of the newest save: so the ship is found although the id's own file is lost, or only the saves were copied here.</summary>
    static string? _LastSailed()
    {
        var (folder, name) = (ResourcePath.sGetLocalCacheCachePath(), ResourcePath.strBaseResPath_DBBytes);
        return !Directory.Exists(folder) ? null : Directory.GetFiles(folder, name + "*.db*").OrderByDescending(File.GetLastWriteTimeUtc)
            .Select(save => _Id(Path.GetFileName(save)[name.Length..].Split('.')[0])).FirstOrDefault(id => id != null);
    }

    static string? _Id(string text) => text.Length == 32 && text.All(char.IsAsciiLetterOrDigit) ? text : null;
}
