using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class WorkshopTests
{
    [Fact]
    public void Every_stand_begins_runs_and_clears_up()
    {
        var trouble = new List<string>();
        using var app = Stage.Workshop();
        void Listen(LogKind kind, string text) { if (kind is LogKind.Error or LogKind.Exception or LogKind.Warning) lock (trouble) trouble.Add(text); }
        Log.Written += Listen;
        var workshop = app.Scene.Get<Workshop>()!;
        int screens = 0;
        foreach (var name in workshop.Names.ToArray())
        {
            workshop.Show(name);
            app.Wait(1);
            if (screens == 0) screens = UIManagerSystem.Instance.sUIRoot.Children.Length;
            Assert.Equal(screens, UIManagerSystem.Instance.sUIRoot.Children.Length);
        }
        Log.Written -= Listen;
        Assert.Empty(trouble);
        app.Tap("EvtLeave");
        app.Until(() => MainSceneSystem.Instance.IsInState("Running") && app.Scene.Get<Workshop>() == null);
        Assert.Null(app.Keep.Below("EvtStand"));
    }
}
