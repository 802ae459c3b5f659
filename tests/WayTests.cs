using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>People find their way through the ship, on foot and by lift.</summary>
public class WayTests
{
    [Fact]
    public void Somebody_crosses_the_ship_on_foot_and_by_lift()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var (walker, goal) = (Voyage.Dweller(301), Voyage.At(5, 15));
        walker.UnassignFromWorkingRoom();
        goal.GetInRoomDweller()!.ToList().ForEach(d => d.UnassignFromWorkingRoom());
        Assert.True(goal.TryAssignDweller(walker, 0));
        var before = walker.PropPosition;
        float longest = 0;
        bool seen = true;
        for (int i = 0; i < 60 * 60 && !walker.IsInState(ECharacterState.Idle); i++)
        {
            app.Step();
            var at = walker.PropPosition;
            if (seen && walker.IsObjActive()) longest = MathF.Max(longest, Vector3.Distance(at, before));
            seen = walker.IsObjActive();                   // not in the shaft
            if (walker.PropCurMoveState == EMoveState.Moving) Assert.InRange(at.Z, 0.5f, 2.6f);          // never through the furniture
            before = at;
        }
        Assert.Same(goal, walker.GetCurrentNodeRoom());
        Assert.InRange(walker.PropPosition.X, 90, 96);
        Assert.InRange(longest, 0.05f, 0.3f);              // runs, and never leaps
    }

    [Fact]
    public void A_lift_carries_several_at_once_and_everybody_gets_out_where_he_wants()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        uint[] riders = [101, 102, 103, 104, 201];
        Room[] goals = [Voyage.At(1, 5), Voyage.At(2, 3), Voyage.At(3, 3), Voyage.At(4, 0), Voyage.At(5, 3)];
        foreach (var rider in riders) Voyage.Dweller(rider).TeleportToTarget(Voyage.At(0, 2).GetRoomSectionMono()!.PathNode);
        for (int i = 0; i < riders.Length; i++) Voyage.Dweller(riders[i]).SetTarget(goals[i].GetRoomSectionMono()!.PathNode, EMovementMode.Running);
        int together = 0;
        for (int i = 0; i < 60 * 40; i++)
        {
            app.Step();
            together = Math.Max(together, riders.Count(r => Voyage.Dweller(r).PropCurMoveState == EMoveState.UsingElevator));
        }
        Assert.True(together >= 3, $"only {together} rode together");
        for (int i = 0; i < riders.Length; i++) Assert.Equal(goals[i].RoomType, Voyage.Dweller(riders[i]).GetCurrentNodeRoom()!.RoomType);
    }
}
