using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The player moves and splits rooms with the buttons of the bar.</summary>
public class RearrangeTests
{
    static ConstructionSystem Construction => ConstructionSystem.Instance;
    static string Tip(App app) => app.Keep.Below("LabelMainTip")!.Get<Text>()!.Words;

    static App Begin(uint kitchens)
    {
        var app = Stage.Ship(save: account => account.RoomData = [.. account.RoomData, Voyage.Room(kitchens, 3, 3)]);
        app.Wait(1.5);                                     // the loading screen still covers the ship
        app.Tap("EvtReconstructBtn");
        app.Wait(0.5);
        return app;
    }

    [Fact]
    public void Nobody_leaves_with_a_changed_layout_unasked()
    {
        using var app = Begin(301);
        var kitchen = Voyage.At(3, 3);
        Construction.ChangeRoomToNewPos(kitchen, 2, 3);
        app.Tap("EvtSeparateBtn");                         // first one thing, then the other
        Assert.False(Construction.IsSeparating);
        app.Tap("EvtExit");
        app.Wait(0.5);
        app.Tap("EvtDoubleCancel");
        app.Wait(0.5);
        Assert.Equal((true, kitchen), (Construction.IsHasReconstructChanged, Voyage.At(2, 3)));
        app.Tap("EvtExit");
        app.Wait(0.5);
        app.Tap("EvtDoubleConfirm");
        app.Wait(0.5);
        Assert.Equal((false, kitchen, false), (Construction.IsInReconstructMode, Voyage.At(3, 3), UIReconstructSystem.Instance.IsUIOpend()));

        app.Tap("EvtReconstructBtn");
        app.Wait(0.5);
        Construction.ChangeRoomToNewPos(kitchen, 2, 3);
        app.Tap("EvtSaveBtn");
        app.Tap("EvtExit");                                // saved: no question
        app.Wait(0.5);
        Assert.Equal((false, kitchen), (Construction.IsInReconstructMode, Voyage.At(2, 3)));
    }

    [Fact]
    public void Splitting_has_only_one_way_out()
    {
        using var app = Begin(302);
        var move = Tip(app);
        app.Tap("EvtSeparateBtn");
        Assert.Equal((true, TableHelper.GetTextByYYBID(11707)), (Construction.IsSeparating, Tip(app)));
        Assert.Equal(["EvtExitSeparate"], app.Keep.Below("EvtExit")!.Parent!.Children.Where(button => button.Active).Select(button => button.Name));
        app.Step();
        app.Tap("EvtExitSeparate");
        Assert.Equal((false, move, true), (Construction.IsSeparating, Tip(app), app.Keep.Below("EvtExit")!.Active));
    }
}
