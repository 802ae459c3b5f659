using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// When the game breaks down it leaves a page beside the logs that people can read and send.
/// Whoever catches the exception asks for it; this component hears of those that nobody catches, from any thread.
/// </summary>
public sealed class CrashReport : Component
{
    const int cLastLines = 60;
    string mSavedFolder = "";

    protected override void OnCreate()
    {
        mSavedFolder = App.Host.SavedFolder;               // noted now, for other threads know no game
        AppDomain.CurrentDomain.UnhandledException += OnCrash;
    }
    protected override void OnDestroy() => AppDomain.CurrentDomain.UnhandledException -= OnCrash;

    void OnCrash(object sender, UnhandledExceptionEventArgs crash) => Write(mSavedFolder, (Exception)crash.ExceptionObject);

    /// <returns>the file; nothing when it can't be written</returns>
    public static string? Write(string savedFolder, Exception reason)
    {
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(savedFolder, ResourcePath.m_strLocalCache, ResourcePath.m_strLogDir));
            var file = Path.Combine(folder.FullName, $"crash_{DateTime.Now:yyyyMMdd_HHmmss}.txt");
            File.WriteAllText(file, $"""
                Orvelund {typeof(CrashReport).Assembly.GetName().Version?.ToString(3)} came to a stop. We are sorry.
                System: {System.Runtime.InteropServices.RuntimeInformation.OSDescription}

                What happened:
                {reason}

                The last lines of the log:
                {string.Join('\n', LastLines(folder))}

                """);
            return file;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    static IEnumerable<string> LastLines(DirectoryInfo folder)
    {
        if (folder.GetFiles("log_*.txt").MaxBy(f => f.Name) is not { } log) return [];
        using var reader = new StreamReader(new FileStream(log.FullName, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));   // still open for writing
        return reader.ReadToEnd().Split('\n').TakeLast(cLastLines);
    }
}
