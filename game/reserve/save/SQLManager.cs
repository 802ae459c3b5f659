using Microsoft.Data.Sqlite;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One open database in a file, which begins as a copy of the bytes it is given.</summary>
public sealed class SQLManager : Component
{
    string mDbFileName = "", mDbFilePath = "";
    byte[] mOriginFileContent = [];

    /// <summary>What lies there already gives way to the given bytes.</summary>
    public bool OverwriteIfExists;
    /// <summary>The log hears every command.</summary>
    public bool DebugTrace;
    public Action<string>? DatabaseCreated;
    /// <summary>Nothing unless it is open.</summary>
    public SqliteConnection? Connection { get; private set; }

    protected override void OnCreate() => LoggerHelper.Info("数据库管理器初始化成功！");
    protected override void OnDestroy() => Close();

    public void InitDatabase(string fileName, byte[] tarFileBytes, string targetFilePath)
    {
        (mDbFileName, mOriginFileContent, mDbFilePath) = (fileName, tarFileBytes, targetFilePath);
        Initialize(false);
    }

    /// <param name="forceReinitialization">also when a database is open; that one is closed</param>
    public void Initialize(bool forceReinitialization)
    {
        if (Connection != null && !forceReinitialization) return;
        Close();
        var path = Path.Combine(mDbFilePath, mDbFileName);
        try
        {
            if (OverwriteIfExists || !File.Exists(path))
            {
                Directory.CreateDirectory(mDbFilePath);
                File.WriteAllBytes(path, mOriginFileContent);
                DatabaseCreated?.Invoke(path);
            }
            Connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
            Connection.Open();
            if (DebugTrace) SQLitePCL.raw.sqlite3_trace(Connection.Handle, static (_, command) => LoggerHelper.Debug(command), null);
        }
        catch (Exception e)
        {
            LoggerHelper.Error($"Failed to open database at the working path: {path}\n{e.Message}");
            Close();
        }
    }

    void Close()
    {
        Connection?.Dispose();
        Connection = null;
    }
}
