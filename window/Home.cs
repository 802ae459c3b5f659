namespace Orvelund.Window;

/// <summary>The player's own folder. One game at a time has it: two would write over each other.</summary>
sealed class Home : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);         // the game before this one may still be closing
    readonly FileStream? key;                              // the system takes it back, however the game ends
    /// <summary>Nothing when there is no place to write to.</summary>
    public readonly string? Folder;
    public readonly bool IsTaken;

    public Home()
    {
        var place = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (place == "") return;
        var folder = Path.Combine(place, "Orvelund");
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
