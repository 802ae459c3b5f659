using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Letters and digits that stand for this machine. They name the player's save, so they are made once, kept, and never logged.</summary>
public static class DeviceId
{
    public static string Get(string folder)
    {
        var file = new SafeFile(Path.Combine(folder, "device"));
        if (file.Read(text => text.Length > 0 && text.All(c => char.IsAsciiLetterOrDigit((char)c)) ? Encoding.ASCII.GetString(text) : null) is { } known) return known;
        var id = Guid.NewGuid().ToString("N");
        file.Write(Encoding.ASCII.GetBytes(id));
        return id;
    }
}
