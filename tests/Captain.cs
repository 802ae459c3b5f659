using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>What comes before the ship: the data of the game, and a captain who has logged in.</summary>
static class Captain
{
    public sealed class Disk(string folder) : Host { public override string SavedFolder => folder; }

    /// <summary>Tables and texts are there, and nothing else.</summary>
    public static App Reads(Host? host = null)
    {
        var app = new App(host ?? new Host());
        app.Finish(TableManager.Instance.LoadAllTableData());
        app.Finish(TextDataSystem.Instance.LoadAllTextData());
        return app;
    }

    /// <summary>Items, bag and account are there too; the ship is not.</summary>
    public static App Aboard(Host? host = null, string name = "captain")
    {
        var app = Reads(host);
        ItemManager.Instance.InitManager();
        MainDataManager.Instance.InitManager();
        TaskManager.Instance.InitManager();
        DatabaseSystem.Instance.SysInitial();
        BagSystem.Instance.SysInitial();
        EventDispatcher.TriggerEvent(EventEnum.AllTextDataLoadFinish);
        SDKManager.Instance.InitSDKManager();
        SDKManager.Instance.GetCurUseSDK().OpenAccount(name);
        return app;
    }

    public static void Frame(this App app) { app.Step(); DatabaseSystem.Instance.SysUpdate(); }

    public static void Finish(this App app, IEnumerator<Wait> steps)
    {
        var routine = app.Routines.Start(steps);
        while (!routine.Done) app.Step();
    }
}
