/*
 * Feeds hex messages, as a server would send them, to NetCmdHandle and checks what
 * InitObjectSystem then holds: chests, drops, marks, traps and the like. Hear delivers a message
 * at once, and Frames then lets the app, the things and the effects work it off; some answers are
 * right before any frame, others are checked only after a few. The system is a singleton, so the
 * constructor sets it up anew for each test. The last test sends no messages and reads places from
 * text trees instead.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>Things that a server puts on the map.</summary>
public sealed class ThingTests : IDisposable
{
    readonly App app = Captain.WithScreens();
    static InitObjectSystem Things => InitObjectSystem.Instance;

    /// <summary>
    /// xUnit makes a new instance for each test, and field initialisers run before this body, so
    /// the app already stands when the system is set up.
    /// </summary>
    public ThingTests() => Things.InitInitObjSystem();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Each round steps the app first and then updates both systems by hand, so they work after the
    /// step just made.
    /// </summary>
    void Frames(int count) { for (; count > 0; count--) { app.Step(); Things.SysUpdate(); EffectSystem.Instance.SysUpdate(); } }
    /// <summary>
    /// The zeros are 44 hex digits, so 22 bytes lie between the table id and the last field. A
    /// chest opens when that field is 1.
    /// </summary>
    static string Thing(uint id, uint what, uint taken = 0) => Number(id) + Number(what) + new string('0', 2 * 22) + Number(taken);
    /// <summary>
    /// The number is decimal in the calls and hex in the message: Hear(20, ...) writes 14.
    /// </summary>
    static void Hear(int number, string fields) => NetCmdHandle.HandleCommond(Hex($"05 00000000 {number:X2} 00000000 {fields}"));

    [Fact]
    public void Things_come_change_and_go()
    {
        // 0300 is the count 3, low byte first. Id 1 comes twice in one message, and the first
        // entry wins.
        Hear(20, "00 0300" + Thing(1, 11001) + Thing(1, 13001) + Thing(2, 1004));
        Hear(21, "02000000 00000000");                     // before anybody has seen it
        // Nobody has id 9: the change must neither fail nor create a thing.
        Hear(23, Thing(9, 11001, 1));
        Frames(3);
        var chest = (InitObjectChest)Assert.Single(Things.GetAllInitObject());
        Assert.Equal((11001u, "Sailor's Chest", false), (chest.GetObjectId(), chest.PropName, chest.IsOpen));
        Hear(23, Thing(1, 11001, 1));
        Frames(60);
        // W is the cosine of half the angle, so a value below 0.7 means more than about 91
        // degrees.
        Assert.True(chest.IsOpen && chest.PropEngineObj!.PropSceneObject!.Below("Lid")!.Rotation.W < 0.7f);       // by more than a right angle

        Hear(20, "00 0500" + Thing(3, 1004) + Thing(4, 5001) + Thing(5, 10001) + Thing(6, 99999) + Thing(7, 12001));
        Frames(3);
        Assert.Equal([3u], Things.GetAllDropObject().Select(drop => drop.PropTempID));
        Assert.Equal(["DropItem", "Mark", "Teleport", "Obstruct"], Things.GetAllInitObject().Skip(1).Select(thing => thing.PropInitType.ToString()));          // 99999 is no thing
        // 63 is id 99, which nobody has; it must not keep the three others from going.
        Hear(60, "0400 01000000 03000000 04000000 63000000");
        Frames(3);
        Assert.Equal([5u, 7], Things.GetAllInitObject().Select(thing => thing.PropTempID));
        Things.ClearInitObjSystem();
        Assert.Null(Things.GetInitObjectById(5));
    }

    /// <summary>
    /// The id is freed and taken again without a frame between. If the old thing were cleared away
    /// late by its id, the new one would go with it.
    /// </summary>
    [Theory]
    [InlineData(0)]                                        // frames between its coming and its going: nobody has seen it yet
    [InlineData(3)]
    public void What_goes_and_comes_back_in_the_same_frame_is_there(int frames)
    {
        Hear(20, "00 0100" + Thing(1, 11001));
        Frames(frames);
        Hear(21, "01000000 00000000");
        Hear(20, "00 0100" + Thing(1, 13001));
        Frames(3);
        // Both the lookup by id and the list are asked, because they could disagree about which
        // thing is there.
        Assert.Equal((13001u, 13001u), (Things.GetInitObjectById(1)?.GetObjectId(), Assert.Single(Things.GetAllInitObject()).GetObjectId()));
    }

    [Fact]
    public void A_thing_turns_grows_and_knows_what_it_is()
    {
        Hear(20, "00 0300" + Thing(1, 11001) + Thing(2, 1004) + Thing(3, 5001));
        var (chest, item, lamp) = (Things.GetInitObjectById(1)!, Things.GetInitObjectById(2)!, Things.GetInitObjectById(3)!);
        var model = chest.PropEngineObj!;
        // Before the first frame the model exists but has not finished loading, and the thing has
        // no direction yet.
        Assert.Equal((true, false, Vector3.Zero), (model.IsHasObj(), model.IsLoadFinish(), chest.PropForwardDir));
        Frames(3);
        chest.PropScale = new(2);
        chest.SetObjectLayer(LayerTools.SceneInitObjLayer);
        Assert.Equal((new Vector3(2), LayerTools.SceneInitObjLayer), (model.PropObjScale, model.PropSceneObject!.Layer));
        model.PropObjEulerAngles = new(10, 0, 20);
        chest.PropRotYAngle = 90;
        // Only the angle about Y is replaced; the 10 and 20 set through the model stay.
        Assert.Equal(0, Vector3.Distance(new(10, 90, 20), model.PropObjEulerAngles), 0.01f);
        model.LookAtTargetPos(model.PropObjPos + Vector3.UnitX);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, chest.PropForwardDir), 0.01f);
        Assert.Same(chest, model.PropSceneObject.Get<EngineInitObjMono>()!.PropOwnerInitObj);

        Assert.Equal((false, true, false), (chest.IsDropItem(), item.IsDropItem(), chest.IsDisableRadarInfo()));
        Hear(23, Thing(1, 11001, 1));
        Assert.True(chest.IsDisableRadarInfo());
        Assert.Equal((TableHelper.GetInitObjRecord(5001)!.MapIcon, 0u), (lamp.GetRadarInfoID(), item.GetRadarInfoID()));
        InitObjectBase? taken = null;
        lamp.PickUp = thing => taken = thing;
        lamp.DealInteractive(7);
        Assert.Equal((lamp, 7u), (taken, lamp.InteractivePlayerID));

        // Clearing twice must do no harm.
        chest.ClearObjData();
        chest.ClearObjData();
        Assert.Equal((false, true, Vector3.Zero, false), (model.IsHasObj(), model.IsLoadFinish(), chest.PropForwardDir, chest.IsObjActive()));
    }

    [Fact]
    public void A_trap_that_snaps_is_seen_as_long_as_it_is_shut()
    {
        // One byte of state and 12 bytes of zeros follow the two numbers.
        static string Trap(int state) => Number(7) + Number(21001) + $"{state:X2}" + new string('0', 24);
        Hear(96, "0100" + Trap(0));
        Frames(3);
        Assert.Single(Things.GetInitObjectByTableId(21001));
        // Counts the direct children of the trap's model that carry an FxPMain, so a second effect
        // would show as 2.
        int Effects() => Things.GetInitObjectById(7)!.PropEngineObj!.PropSceneObject!.Children.Count(child => child.Get<FxPMain>() != null);
        // The repeated state 1 and the change to 2 must keep the one effect, and 0 must take it
        // away.
        foreach (var (state, seen) in ((int, int)[])[(0, 0), (1, 1), (1, 1), (2, 1), (0, 0)])
        {
            Hear(99, Trap(state));
            Frames(5);
            Assert.Equal(seen, Effects());
        }
        Hear(97, "0100 07000000");
        Frames(3);
        Assert.Empty(Things.GetAllInitObject());
    }

    [Fact]
    public void Places_of_a_drawn_map_say_what_comes_there()
    {
        var place = Stage.Tree("node Place +refreshplacedata objects=11001-3;13001-1 bindgroups=4;5", app.Scene).Get<RefreshPlaceData>()!;
        // Semicolons part the entries, and a dash parts the id from its number.
        Assert.Equal([new(11001, 3), new(13001, 1)], place.RefreshObjList);
        Assert.Equal([4u, 5], place.BindGroupIDList);
        app.Wait(0.1);
        Assert.Equal(("Chest:Chest", true), (place.mShowObjResPath, place.mShowObj.Alive()));
        // Without bindgroups the list is empty and not null.
        Assert.Empty(Stage.Tree("node Place +refreshplacedata").Get<RefreshPlaceData>()!.BindGroupIDList);
        // Here an entry has four fields, in the order id, weight, radius, delay.
        var older = Stage.Tree("node Place +initobjplacetool objects=11001-3-2-5;13001-1-0-0 +initobjtool genetype=etypeeventtrigger");
        Assert.Equal([(11001, 3, 2, 5), (13001, 1, 0, 0)], older.Get<InitObjPlaceTool>()!.SceneObjInfoArr.Select(thing => (thing.Id, thing.Weight, thing.Radius, thing.Delay)));
        Assert.Equal(eGenerateType.eTypeEventTrigger, older.Get<InitObjTool>()!.GetCurType());
    }
}
