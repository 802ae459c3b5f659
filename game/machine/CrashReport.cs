using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>When the game breaks down it leaves a page beside the logs that people can read and send.</summary>
public sealed class CrashReport : Component
{
    const int cLastLines = 60;
    string mFolder = "", mVersion = "";
    Clock mClock = null!;

    protected override void OnCreate()
    {
        // noted now, for the breakdown may come from any thread
        (mFolder, mVersion, mClock) = (ResourcePath.sGetLogCachePath(), PluginSetting.GetCurUsePlatform()?.BundleVersion ?? "", App.Clock);
        AppDomain.CurrentDomain.UnhandledException += OnCrash;
    }
    protected override void OnDestroy() => AppDomain.CurrentDomain.UnhandledException -= OnCrash;

    void OnCrash(object sender, UnhandledExceptionEventArgs crash) => Write((Exception)crash.ExceptionObject);

    /// <returns>the file</returns>
    public string Write(Exception reason)
    {
        Directory.CreateDirectory(mFolder);
        var file = Path.Combine(mFolder, $"crash_{mClock.Utc.ToLocalTime():yyyyMMdd_HHmmss}.txt");
        File.WriteAllText(file, $"""
            Orvelund {mVersion} came to a stop. We are sorry.
            System: {System.Runtime.InteropServices.RuntimeInformation.OSDescription}

            What happened:
            {reason}

            The last lines of the log:
            {string.Join('\n', LastLines())}

            """);
        return file;
    }

    IEnumerable<string> LastLines()
    {
        if (new DirectoryInfo(mFolder).GetFiles("log_*.txt").MaxBy(f => f.Name) is not { } log) return [];
        using var reader = new StreamReader(new FileStream(log.FullName, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));   // still open for writing
        return reader.ReadToEnd().Split('\n').TakeLast(cLastLines);
    }
}
