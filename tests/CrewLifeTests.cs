using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class CrewLifeTests
{
    /// <summary>Thirty people live on the ship. Nobody may stand still for long, wait for ever, walk on air, leave the ship or stand in somebody else.</summary>
    static void Live(double hours)
    {
        using var app = Stage.Ship(save: Voyage.Full);
        var people = MainSceneSystem.Instance.GetAllDwellerActor()!;
        Assert.Equal(Voyage.People.Length, people.Count);
        var (seen, since, states) = (new Vector3[people.Count], new double[people.Count], new Dictionary<string, int>());
        static bool Free(DwellerActor one) => one.PropStateMachine.CharacterIdle.IsFree;
        double end = app.Clock.Now + hours * 3600;
        while (app.Clock.Now < end)
        {
            for (int i = 0; i < 50; i++) app.Step(0.1);
            for (int i = 0; i < people.Count; i++)
            {
                var (one, at) = (people[i], people[i].PropPosition);
                string where = $"{one.PropName} {at} {one.PropStateMachine.CurDwellerState?.StateType} {one.PropCurMoveState} after {app.Clock.Now:0} s";
                if (Vector3.Distance(at, seen[i]) > 0.3f) (seen[i], since[i]) = (at, app.Clock.Now);
                Assert.True(app.Clock.Now - since[i] < 300, "stuck: " + where);
                Assert.True(ConstructionSystem.Instance.GetConstructionGrid()!.WorldPointToGridCell(at)?.GridElement is Room, "not in a room: " + where);
                string state = $"{one.PropStateMachine.CurDwellerState?.StateType}";
                states[state] = states.GetValueOrDefault(state) + 1;
                if (Free(one) && people.Find(other => other != one && Free(other) && Vector3.Abs(other.PropPosition - at) is { X: < 0.6f, Y: < 1 }) is { } inside) Assert.Fail($"{where} stands in {inside.PropName}");
            }
        }
        Assert.True(states[nameof(ECharacterState.Wandering)] > 0);      // they see more than their own room
    }

    [Fact]
    public void Thirty_people_live_for_ten_minutes() => Live(1 / 6.0);

    [Fact, Trait("Category", "Slow")]
    public void Thirty_people_live_for_a_day() => Live(24);
}
