/*
 * Checks the log file that LoggerHelper writes between Begin and Release, and what is still heard
 * without a file. Lines come from LoggerHelper itself, from the engine's Log and from a worker,
 * and the tests read the only file in the folder after Release.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What people send when something went wrong.</summary>
public class LogTests
{
    [Fact]
    public void The_log_holds_every_line_once()
    {
        using var app = Stage.Empty();
        var folder = app.Host.SavedFolder + "/Log/";
        var heard = Stage.Told();
        LoggerHelper.Begin(folder);
        LoggerHelper.Debug("a");
        LoggerHelper.Info("b");
        app.Assets.Load(() => { LoggerHelper.Debug("from a worker"); return ""; });
        app.Step();
        Log.Warning("the window complains");
        LoggerHelper.Except(new Exception("outer", new Exception("inner")), "while testing");
        LoggerHelper.Release();
        LoggerHelper.Info("too late for the file");
        var lines = File.ReadAllLines(Directory.GetFiles(folder).Single());
        // A line that starts with "20" opens with a time stamp of 23 characters, which is cut off.
        // Index goes up with Debug lines only: "b" comes between 0 and 1 and takes no number.
        Assert.Equal([" [DEBUG]: a Index = 0", " [INFO]: b", " [DEBUG]: from a worker Index = 1", " [SYS_eLOG_WARNING]: the window complains",
            " [EXCEPT]: while testing", "outer"], lines.Select(l => l.StartsWith("20") ? l[23..] : l));
        // Five entries are in the file, the exception being one entry on two lines. The sixth came
        // after Release and is heard all the same.
        Assert.Equal(6, heard.Count);
    }

    [Fact]
    public void The_log_tells_when_and_where_and_levels_can_be_left_out()
    {
        using var app = Stage.Empty();
        var folder = app.Host.SavedFolder + "/Log/";
        LoggerHelper.Begin(folder);
        // The levels are flags, so clearing this bit silences Info and leaves the others as they
        // are.
        LoggerHelper.m_sCurrentLogLevels &= ~eLogLevel.eLOG_INFO;
        LoggerHelper.Info("left out");
        Log.Error("the engine complains");
        app.Host.Time = app.Host.Time.AddMilliseconds(700);              // within one frame
        LoggerHelper.Warning(LoggerHelper.GetStackInfo());
        LoggerHelper.Critical("she sinks");
        LoggerHelper.Release();
        var log = File.ReadAllText(Directory.GetFiles(folder).Single());
        Assert.DoesNotContain("left out", log);
        // The stamps follow the host's time, 0 and then 700 milliseconds, although no step lies
        // between. With (?s) a dot also crosses line ends; the last part wants the name of this
        // class on the line right after the critical message.
        Assert.Matches(@"(?s):00,000 \[SYS_eLOG_ERROR\]: the engine complains\n.*LogTests.*:00,700 \[WARNING\].*\[CRITICAL\]: she sinks\n[^\n]*LogTests", log);
    }

    [Fact]
    public void The_game_goes_on_when_no_log_can_be_written()
    {
        using var app = Stage.Empty();
        // A file stands where the folder should be, so Begin cannot make one.
        var file = Path.Combine(app.Host.SavedFolder, "taken");
        File.WriteAllText(file, "");
        var heard = Stage.Told();
        LoggerHelper.Begin(file);
        LoggerHelper.Info("still here");
        Assert.Contains("still here", heard[^1]);
        Assert.Equal(2, heard.Count);                                            // the reason, once, and the line
    }
}
