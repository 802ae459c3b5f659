using System.Runtime.InteropServices;

namespace Orvelund.Window;

/// <summary>The game's last word where it has no window to say it in.</summary>
public static class Refusal
{
    const uint Stop = 0x10;                                // the sign beside the words
    [DllImport("user32", CharSet = CharSet.Unicode)] static extern int MessageBoxW(nint owner, string text, string title, uint kind);

    public static void Say(string why)
    {
        Console.Error.WriteLine(why);
        if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, why, "Orvelund", Stop);              // there the game has no console
        Environment.Exit(1);
    }
}
