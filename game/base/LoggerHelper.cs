using System.Diagnostics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's logger. Any thread may use it; a worker writes into the log of the game that started it.</summary>
public static partial class LoggerHelper
{
    static readonly AsyncLocal<LogWriter?> m_logWriter = new();

    /// <summary>Opens the log file; until then lines reach the engine's log only.</summary>
    public static void Begin(string logPath) => m_logWriter.Value = new LogWriter(logPath, App.Current.Host);
    public static void Release() => m_logWriter.Value?.Release();

    /// <summary>The levels that are written; all of them at first.</summary>
    public static eLogLevel m_sCurrentLogLevels
    {
        get => m_logWriter.Value?.m_sCurrentLogLevels ?? eLogLevel.eLOG_ALL;
        set { if (m_logWriter.Value is { } writer) writer.m_sCurrentLogLevels = value; }
    }

    public static void Debug(object? message, bool isNeedStack = false)
    {
        if (IsOn(eLogLevel.eLOG_DEBUG))
            Write($" [DEBUG]: {message} Index = {m_logWriter.Value?.NextIndex()}" + (isNeedStack ? "\n" + GetStacksInfo() : ""), eLogLevel.eLOG_DEBUG);
    }
    public static void Info(object? message) => Write(" [INFO]: " + message, eLogLevel.eLOG_INFO);
    public static void Warning(object? message, bool isNeedStack = false) =>
        Write(" [WARNING]: " + message + (isNeedStack ? "\n" + GetStacksInfo() : ""), eLogLevel.eLOG_WARNING);
    public static void Error(object? message) => Write(" [ERROR]: " + message + "\n" + GetStacksInfo(), eLogLevel.eLOG_ERROR);
    public static void Critical(object? message) => Write(" [CRITICAL]: " + message + "\n" + GetStacksInfo(), eLogLevel.eLOG_CRITICAL);

    /// <summary>The message of the exception, and where the innermost one came from.</summary>
    public static void Except(Exception ex, object? message = null)
    {
        var inner = ex;
        while (inner.InnerException != null) inner = inner.InnerException;
        Write(" [EXCEPT]: " + (message == null ? "" : message + "\n") + ex.Message + inner.StackTrace, eLogLevel.eLOG_EXCEPT);
    }

    static bool IsOn(eLogLevel level) => m_logWriter.Value?.IsOn(level) ?? true;

    static void Write(string text, eLogLevel level)
    {
        if (!IsOn(level)) return;
        if (m_logWriter.Value is { } writer) writer.WriteLog(text, level, true);
        else Log.Write(LogWriter.KindOf(level), text);
    }

    /// <summary>The calls that led to whoever asks for them.</summary>
    public static string GetStacksInfo() => new StackTrace(2).ToString();
}
