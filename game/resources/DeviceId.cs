namespace Orvelund.Game;

/// <summary>Letters and digits that stand for this machine. They name the player's save, so they are made once, kept, and never logged.</summary>
public static class DeviceId
{
    public static string Get(string folder)
    {
        var file = Path.Combine(folder, "device");
        if (File.Exists(file) && File.ReadAllText(file) is { Length: > 0 } known && known.All(char.IsAsciiLetterOrDigit)) return known;
        var id = Guid.NewGuid().ToString("N");
        File.WriteAllText(file + ".new", id);
        File.Move(file + ".new", file, overwrite: true);
        return id;
    }
}
