/*
 * Sends dwellers through the ship and follows them step by step through PropCurMoveState: None at
 * rest, WaitingElevator and UsingElevator around a lift, Moving and SimpleMoving on foot. Middle
 * finds a room's node and Walk sets somebody down at one node and sends him to another. The tests
 * then interrupt him in various ways and check that lifts and nodes forget him, or run him
 * undisturbed and check where he ends.
 */
using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>People find their way through the ship, on foot and by lift.</summary>
public class WayTests
{
    /// <summary>
    /// Needs a room with a section at that deck and column, otherwise it throws.
    /// </summary>
    static PathNode Middle(int deck, int column) => Voyage.At(deck, column).GetRoomSectionMono()!.PathNode;
    /// <summary>
    /// Freed from his work and set down before he gets a target, so that the way starts at the
    /// given node. It is dweller 301 each time, so a second Walk in a test moves the same person.
    /// </summary>
    static DwellerActor Walk(PathNode from, PathNode to)
    {
        var walker = Voyage.Dweller(301);
        walker.UnassignFromWorkingRoom();
        walker.TeleportToTarget(from);
        walker.SetTarget(to, EMovementMode.Running);
        return walker;
    }

    /// <summary>Two lifts stand side by side on the decks 1 and 2.</summary>
    static void TwinLifts(DBAccountData account)
    {
        Voyage.Late(account);
        // One string to a deck, each entry column:type. On the decks 1 and 2 the lifts, type 101,
        // stand at column 2 and at columns 10 and 11.
        string[] decks = ["2:101 3:103 5:20", "2:101 3:102 5:302 7:601 8:201 9:501 10:101 11:101 12:602", "2:101 3:202 5:401 6:301 7:105 9:501 10:101 11:101 12:603"];
        account.RoomData = [.. decks.SelectMany((deck, row) => deck.Split(' ').Select(e => e.Split(':')).Select(e => Voyage.Room(uint.Parse(e[1]), row, int.Parse(e[0]))))];
    }

    [Fact]
    public void Who_passes_two_lifts_on_one_deck_walks_and_nobody_awaits_a_lift_after_his_ride()
    {
        using var app = Stage.Ship(save: TwinLifts);
        var walker = Walk(Middle(1, 8), Middle(1, 12));
        // Column 8 to 12 leads past both lifts on the same deck, so he must not stop for either.
        // The loop ends only when he has arrived or the check fails.
        while (walker.PropCurMoveState != EMoveState.None) { app.Step(); Assert.NotEqual(EMoveState.WaitingElevator, walker.PropCurMoveState); }
        Walk(Middle(1, 3), Middle(2, 3));
        app.Until(() => walker.PropCurMoveState == EMoveState.None);
        // A lift that still counted him as waiting after the ride would show here.
        Assert.DoesNotContain(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Elevator)!, lift => ((ElevatorRoom)lift).IsAwaited);
    }

    /// <summary>
    /// First he is picked up while waiting, then set down on another deck. In both cases the lift
    /// he called must not take him along.
    /// </summary>
    [Fact]
    public void Who_waits_for_a_lift_and_is_put_elsewhere_or_carried_leaves_its_queue()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var walker = Walk(Middle(1, 3), Middle(3, 3));
        app.Until(() => walker.PropCurMoveState == EMoveState.WaitingElevator);
        GameViewSystem.Instance.SwitchToAssignDwellerView(walker);
        // Five seconds, time for the called lift to come while he is held.
        for (int i = 0; i < 300; i++) { app.Step(); Assert.False(walker.IsObjActive(), "he hangs on the finger already"); }
        GameViewSystem.Instance.SwitchToVaultView();
        app.Until(() => walker.PropCurMoveState == EMoveState.WaitingElevator);          // goes on
        walker.TeleportToTarget(Middle(5, 15));
        // Another five seconds, in which neither the old target nor the lift may set him moving
        // again.
        for (int i = 0; i < 300; i++) { app.Step(); Assert.Equal(EMoveState.None, walker.PropCurMoveState); }
    }

    /// <summary>
    /// A node is taken as soon as somebody has it as his target, not only when he arrives.
    /// </summary>
    [Fact]
    public void Who_only_looks_in_finds_a_place_of_his_own()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var section = Voyage.At(1, 5).GetRoomSectionMono()!;
        var (first, second) = (Voyage.Dweller(301), Voyage.Dweller(302));
        Assert.Same(section.PathNode, section.GetFreeNode());
        first.SetTarget(section.PathNode, EMovementMode.Running);        // on the way
        Assert.Same(first, section.PathNode.GetTargetable(EObjectType.DwellerActor));
        var other = section.GetFreeNode();
        // The second visitor must not be sent to the node the first is running to. With no other
        // node free the answer may be null.
        Assert.NotEqual(section.PathNode, other);
        if (other != null) second.SetTarget(other, EMovementMode.Running);
        // Setting the first one down elsewhere must also give up the node he had claimed.
        first.TeleportToTarget(Middle(2, 3));
        Assert.True(section.PathNode.IsEmptyEverything());
    }

    [Fact]
    public void A_direct_move_runs_straight_to_its_place_and_ends_there()
    {
        using var app = Stage.Ship();
        var walker = Voyage.Dweller(301);
        walker.UnassignFromWorkingRoom();
        walker.ChangeState(ECharacterState.FightSuccess);                // has no plans of his own
        var goal = walker.PropPosition + new Vector3(2, 0, 0);
        walker.MoveToTargetPos(goal);
        Assert.True(walker.IsMoving());
        app.Until(walker.IsReachTargetPos);
        Assert.False(walker.IsMoving());
        Assert.InRange(Vector3.Distance(goal, walker.PropPosition), 0, 0.25f);
    }

    /// <summary>
    /// A call during a ride does not break it off. It is kept, and the move begins when he has left
    /// the lift.
    /// </summary>
    [Fact]
    public void Who_is_called_while_he_rides_runs_there_when_he_is_out()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var walker = Walk(Middle(1, 3), Middle(3, 3));
        app.Until(() => walker.PropCurMoveState == EMoveState.UsingElevator);
        var (place, goal) = (Middle(3, 3), Middle(3, 3).NodePosition + new Vector3(1, 0, 0));
        walker.StartSimpleMove(place, goal, useWalking: true);
        // Checked right after the call: he is still riding.
        Assert.True(walker.IsUsingElevator() && walker.PropCurMoveState == EMoveState.UsingElevator);
        app.Until(() => walker.PropCurMoveState == EMoveState.SimpleMoving);
        // By the time the move starts he belongs to the node he was called to, and the lift has
        // let him go.
        Assert.Same(place, walker.ObjCurrentPathNode);
        Assert.False(walker.IsUsingElevator());
        app.Until(() => walker.PropCurMoveState == EMoveState.None);
        Assert.InRange(Vector3.Distance(goal, walker.PropPosition), 0, 0.12f);
    }

    [Fact]
    public void Somebody_crosses_the_ship_on_foot_and_by_lift()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var (walker, goal) = (Voyage.Dweller(301), Voyage.At(5, 15));
        walker.UnassignFromWorkingRoom();
        // Makes room for him first. The list is copied, as unassigning may change it while it is
        // walked through.
        goal.GetInRoomDweller()!.ToList().ForEach(d => d.UnassignFromWorkingRoom());
        Assert.True(goal.TryAssignDweller(walker, 0));
        var before = walker.PropPosition;
        float longest = 0;
        bool seen = true;
        // Allows him a minute at 60 steps to the second; he is done when he turns idle at his new
        // work.
        for (int i = 0; i < 60 * 60 && !walker.IsInState(ECharacterState.Idle); i++)
        {
            app.Step();
            var at = walker.PropPosition;
            // Measured only between two steps in which he is visible, so the way inside the shaft
            // does not count as a leap.
            if (seen && walker.IsObjActive()) longest = MathF.Max(longest, Vector3.Distance(at, before));
            seen = walker.IsObjActive();                   // not in the shaft
            if (walker.PropCurMoveState == EMoveState.Moving) Assert.InRange(at.Z, 0.5f, 2.6f);          // never through the furniture
            before = at;
        }
        Assert.Same(goal, walker.GetCurrentNodeRoom());
        Assert.InRange(walker.PropPosition.X, 90, 96);
        // The lower bound proves that he moved at all, the upper one that no single step carried
        // him too far.
        Assert.InRange(longest, 0.05f, 0.3f);              // runs, and never leaps
    }

    /// <summary>
    /// Five people start from one place on deck 0, each to another deck, so the lift has to stop on
    /// the way and let out only the right one.
    /// </summary>
    [Fact]
    public void A_lift_carries_several_at_once_and_everybody_gets_out_where_he_wants()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        uint[] riders = [101, 102, 103, 104, 201];
        Room[] goals = [Voyage.At(1, 5), Voyage.At(2, 3), Voyage.At(3, 3), Voyage.At(4, 0), Voyage.At(5, 3)];
        foreach (var rider in riders) Voyage.Dweller(rider).TeleportToTarget(Voyage.At(0, 2).GetRoomSectionMono()!.PathNode);
        // Targets are given only after all have been set down, so that they set out together.
        for (int i = 0; i < riders.Length; i++) Voyage.Dweller(riders[i]).SetTarget(goals[i].GetRoomSectionMono()!.PathNode, EMovementMode.Running);
        int together = 0;
        // Runs the full 40 seconds without stopping early; by then all five must have arrived.
        for (int i = 0; i < 60 * 40; i++)
        {
            app.Step();
            // Keeps the largest number seen riding in the same step.
            together = Math.Max(together, riders.Count(r => Voyage.Dweller(r).PropCurMoveState == EMoveState.UsingElevator));
        }
        Assert.True(together >= 3, $"only {together} rode together");
        for (int i = 0; i < riders.Length; i++) Assert.Equal(goals[i].RoomType, Voyage.Dweller(riders[i]).GetCurrentNodeRoom()!.RoomType);
    }
}
