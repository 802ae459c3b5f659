namespace Orvelund.Window;

/// <summary>The player's own folder. One game at a time has it: two would write over each other.</summary>
public sealed class Home : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);         // the game before this one may still be closing
    readonly FileStream? key;                              // the system takes it back, however the game ends
    /// <summary>Nothing when there is no place to write to.</summary>
    public readonly string? Folder;
    public readonly bool IsTaken;

    /// <summary>Where it lies, also when it isn't there yet; nothing when the system has no place for such folders.</summary>
    public static string? Place =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } place
            ? Path.Combine(place, "Orvelund") : null;

    public Home()
    {
        if (Place is not { } folder) return;
        try { Directory.CreateDirectory(folder); } catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return; }
        Folder = folder;
        var door = Path.Combine(folder, "lock");
        for (var until = DateTime.UtcNow + patience; key == null && !IsTaken;)
        {
            try { key = new(door, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
            catch (IOException) when (!File.Exists(door)) { return; }    // a full disk may not even hold an empty file
            catch (IOException) when (DateTime.UtcNow < until) { Thread.Sleep(100); }
            catch (IOException) { IsTaken = true; }
            catch (UnauthorizedAccessException) { return; }              // nobody can write there
        }
    }

    public void Dispose() => key?.Dispose();
}
