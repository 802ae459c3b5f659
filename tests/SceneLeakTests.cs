/*
 * Travels from the ship to the login and back, then checks that the tree under Keep has stopped
 * growing and that a scene left behind can be collected.
 */
using System.Runtime.CompilerServices;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class SceneLeakTests
{
    [Fact]
    public void A_scene_that_was_left_leaves_nothing_behind()
    {
        using var app = Stage.Ship();
        // A trip to warm up: what is made once and then kept is already there when the nodes are
        // counted.
        Turn(app);
        var first = Turn(app);
        var nodes = Count(app.Keep);
        for (int i = 0; i < 2; i++) Turn(app);
        Assert.Equal(nodes, Count(app.Keep));
        GC.Collect();
        Assert.False(first.IsAlive);
    }

    /// <summary>To the login and back. What remains is only asked whether it still exists.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Turn(App app)
    {
        // Held weakly and in a frame of its own, so no local of the test keeps the scene alive.
        var ship = new WeakReference(app.Scene);
        foreach (uint map in (uint[])[MainSceneSystem.cLoginSceneID, MainSceneSystem.cMainCityID])
        {
            MainSceneSystem.Instance.GotoScene(map);
            app.Wait(0.2);
            app.Until(() => MainSceneSystem.Instance.IsInState("Running"));
            app.Wait(0.5);
        }
        return ship;
    }
    static int Count(Node node) => 1 + node.Children.Sum(Count);
}
