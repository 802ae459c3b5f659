/*
 * Taps its way over one running ship, from the main interface through the store and the builders'
 * list to the construction list, and saves a picture at each stop; every tap starts from the
 * screen the last one left.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The screens over the home ship, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class HomeScreenPictures
{
    [Fact]
    public void Main_interface_and_rooms()
    {
        using var app = Stage.Ship(Stage.Window());
        app.Wait(1);
        app.Save("UIMainInterface");
        app.Tap("EvtRes1");
        app.Wait(0.5);
        app.Save("UIMainInterface_store");
        app.Tap("EvtBuildingList");
        app.Wait(0.5);
        app.Save("UIMainInterface_builders");
        app.Tap("EvtConstructBtn");
        app.Wait(0.5);
        app.Save("UIConstructList");
    }
}
