using System.Security.Cryptography;
using System.Text.Json;
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>What comes before the ship: the data of the game, and a captain who has logged in.</summary>
static class Captain
{
    /// <summary>A machine whose folder outlives the game: <c>using var home = new Host()</c> lends one for a test.</summary>
    public sealed class Disk(string folder) : Host { public override string SavedFolder => folder; }

    static readonly JsonSerializerOptions fields = new() { IncludeFields = true };
    public static byte[] Write(DBAccountData account) => JsonSerializer.SerializeToUtf8Bytes(account, fields);
    public static DBAccountData Read(byte[] account) => JsonSerializer.Deserialize<DBAccountData>(account, fields)!;
    /// <summary>Tells two states of an account apart; when they were written doesn't count.</summary>
    public static string Mark(DBAccountData account)
    {
        (long written, account.SaveTimeTick) = (account.SaveTimeTick, 0);
        var mark = Convert.ToHexString(SHA256.HashData(Write(account)));
        account.SaveTimeTick = written;
        return mark;
    }

    /// <summary>Tables and texts are there, and nothing else.</summary>
    public static App Reads(Host? host = null, ELanguageType language = ELanguageType.Lan_English)
    {
        var app = new App(host ?? new Host());
        AllCommonData.CurLanguage = language;
        app.Translate = id => TableHelper.GetTextByYYBID((uint)id);
        app.Finish(TableManager.Instance.LoadAllTableData());
        app.Finish(TextDataSystem.Instance.LoadAllTextData());
        return app;
    }

    /// <summary>Items, bag and account are there too; the ship is not.</summary>
    public static App Aboard(Host? host = null, string name = "captain", ELanguageType language = ELanguageType.Lan_English)
    {
        var app = Reads(host, language);
        ItemManager.Instance.InitManager();
        MainDataManager.Instance.InitManager();
        TaskManager.Instance.InitManager();
        DatabaseSystem.Instance.SysInitial();
        BagSystem.Instance.SysInitial();
        UIManagerSystem.Instance.SysInitial();
        EventDispatcher.TriggerEvent(EventEnum.AllTextDataLoadFinish);
        SDKManager.Instance.InitSDKManager();
        SDKManager.Instance.GetCurUseSDK().OpenAccount(name);
        return app;
    }

    /// <summary>Screens open too.</summary>
    public static App WithScreens(Host? host = null, ELanguageType language = ELanguageType.Lan_English)
    {
        var app = Aboard(host, language: language);
        app.Keep.Add<Drive>();
        return app;
    }

    sealed class Drive : Component, IFrame
    {
        public void OnFrame() { DatabaseSystem.Instance.SysUpdate(); UIManagerSystem.Instance.SysUpdate(); }
    }

    public static void Frame(this App app) { app.Step(); DatabaseSystem.Instance.SysUpdate(); }

    public static void Finish(this App app, IEnumerator<Wait> steps)
    {
        var routine = app.Routines.Start(steps);
        while (!routine.Done) app.Step();
    }
}
