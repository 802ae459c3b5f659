/*
 * Takes pictures of fights, with Blink carrying the time between them: it switches the main camera
 * off while coarse steps run and on again before a picture. The first test sends one app from map
 * to map, waits until the team is fighting, lets it fight on its own and saves twice. The second
 * goes through the rooms of one map by tapping them.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>A fight of every world, early and late, one with visitors of the ship, and the drowned rooms.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class FightPictures
{
    /// <summary>Time passes without a look at the stage.</summary>
    static void Blink(App app, double seconds, Func<bool>? done = null)
    {
        var eye = CameraSystem.Instance.PropMainCam;
        eye.Enabled = false;
        // The condition is asked before a step, so one that already holds costs none. If it never
        // holds, the wait simply ends when the time is used up, without an error.
        for (double t = 0; t < seconds && done?.Invoke() != true; t += 1 / 40.0) app.Step(1 / 40.0);
        eye.Enabled = true;
        for (int i = 0; i < 12; i++) app.Step();           // behind a screen that is closing the stage is painted anew only now and then
    }

    [Fact]
    public void Fights_on_stages()
    {
        using var app = Stage.Ship(Stage.Window(), Battle.Team(110));
        TableManager.sTableMapData.AddNewRuQinMapRecord(21, 208, "RuQinScene24:RuQinScene24");
        foreach (uint map in (uint[])[103, 110, 205, 304, 405, 509, 21])
        {
            // Map 21 was added above with 208 in its record, and the battle is prepared with 208
            // as well.
            Battle.Prepare(map == 21 ? 208 : map);
            var scene = app.Goto(map);
            Blink(app, 60, () => scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting));
            scene.SimpleMainTeam!.SetAllRoleIsAutoFight(true);
            Blink(app, 4);
            for (int i = 1; i <= 2; i++)
            {
                Blink(app, 2.5);
                app.Save($"fight_{map}_{i}");
            }
        }
    }

    [Fact]
    public void Fights_in_drowned_rooms()
    {
        using var app = Stage.Ship(Stage.Window(), Battle.Team(211));
        var scene = app.Goto(211);
        Blink(app, 1.5);
        app.Save("deep_1_begin");
        var view = GameViewSystem.Instance.CurrentState;
        view.OnTap(scene.GetAllRoomsList()[1].PropEngineObj!.PropSceneObject!.Get<WidgetReference>()!);
        Blink(app, 0.8);
        app.Save("deep_2_way");
        Blink(app, 20, () => scene.MainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting));
        Blink(app, 3);
        app.Save("deep_3_fight");
        // The state object kept before the first tap must be current again before the next room is
        // tapped through it.
        Blink(app, 60, () => GameViewSystem.Instance.CurrentState == view);
        Blink(app, 1);
        app.Save("deep_4_clear");
        view.OnTap(scene.GetAllRoomsList()[2].PropEngineObj!.PropSceneObject!.Get<WidgetReference>()!);
        Blink(app, 4);
        app.Save("deep_5_lift");
    }
}
