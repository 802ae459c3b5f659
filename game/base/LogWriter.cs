using System.Diagnostics;
using System.Globalization;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The log file of the day, and the engine's log beside it. Any thread may write; every line is safe at once.</summary>
public sealed class LogWriter
{
    readonly Lock m_locker = new();
    readonly Host host;
    StreamWriter? m_sw;
    bool mIsEcho;                                          // what the engine's log tells back meanwhile is our own line

    public eLogLevel m_sCurrentLogLevels = eLogLevel.eLOG_ALL;
    ulong index;

    public LogWriter(string logPath, Host host)
    {
        this.host = host;
        try
        {
            Directory.CreateDirectory(logPath);
            var file = Path.Combine(logPath, $"log_{host.Moment.ToLocalTime():yyyyMMdd}.txt");
            m_sw = new StreamWriter(new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true, NewLine = "\n" };
        }
        catch (Exception e) { Log.Error(e.Message); }      // the game goes on without a file
        Log.Written += ProcessExceptionReport;
    }

    public bool IsOn(eLogLevel level) => (m_sCurrentLogLevels & level) != 0;
    public static LogKind KindOf(eLogLevel level) => level switch
    {
        eLogLevel.eLOG_DEBUG or eLogLevel.eLOG_INFO => LogKind.Info,
        eLogLevel.eLOG_WARNING => LogKind.Warning,
        _ => LogKind.Error
    };
    public ulong NextIndex() => Interlocked.Increment(ref index) - 1;

    public void WriteLog(string text, eLogLevel level, bool writeEditorLog)
    {
        var msg = host.Moment.ToLocalTime().ToString("yyyy-MM-dd HH:mm:ss,fff", CultureInfo.InvariantCulture) + text;
        lock (m_locker)
        {
            try { m_sw?.WriteLine(msg); } catch (Exception e) { Echo(LogKind.Error, e.Message); }
            if (writeEditorLog) Echo(KindOf(level), msg);
        }
    }

    void Echo(LogKind kind, string msg)
    {
        mIsEcho = true;
        try { Log.Write(kind, msg); } finally { mIsEcho = false; }
    }

    /// <summary>Messages of the engine and the window go into the same file.</summary>
    void ProcessExceptionReport(LogKind kind, string message)
    {
        if (m_locker.IsHeldByCurrentThread && mIsEcho) return;
        var level = kind switch
        {
            LogKind.Error => eLogLevel.eLOG_ERROR,
            LogKind.Warning => eLogLevel.eLOG_WARNING,
            LogKind.Exception => eLogLevel.eLOG_EXCEPT,
            _ => eLogLevel.eLOG_DEBUG
        };
        // an error is told with the calls that led to it
        if (IsOn(level)) WriteLog($" [SYS_{level}]: {message}" + (kind == LogKind.Error ? "\n" + new StackTrace(3) : ""), level, false);
    }

    public void Release()
    {
        Log.Written -= ProcessExceptionReport;
        lock (m_locker) { m_sw?.Dispose(); m_sw = null; }
    }
}
