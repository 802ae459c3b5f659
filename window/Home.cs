namespace Orvelund.Window;

/// <summary>The player's own folder. One game at a time has it: two would write over each other.</summary>
sealed class Home : IDisposable
{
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
        try { key = new(door, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) { IsTaken = File.Exists(door); }             // a full disk may not even hold an empty file
        catch (UnauthorizedAccessException) { }            // then nobody can write there
    }

    public void Dispose() => key?.Dispose();
}
