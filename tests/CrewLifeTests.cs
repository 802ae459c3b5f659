/*
 * Lets a fully manned ship run in simulated time and watches its people. Live steps the app and
 * samples everybody's place and state every few seconds, failing with a line that tells who, where
 * and when. The short and the day-long run share it and differ only in the hours. The last test
 * looks at one moment instead and measures the speech bubbles against the edges of the screen.
 */
using System.Numerics;
using Orvelund.Engine;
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
        // All three start empty: the first round normally records where people are, and from then
        // on since holds the time of their last real move.
        var (seen, since, states) = (new Vector3[people.Count], new double[people.Count], new Dictionary<string, int>());
        static bool Free(DwellerActor one) => one.PropStateMachine.CharacterIdle.IsFree;
        double end = app.Clock.Now + hours * 3600;
        while (app.Clock.Now < end)
        {
            // Five seconds pass between two looks, so ten minutes are 120 rounds.
            for (int i = 0; i < 50; i++) app.Step(0.1);
            for (int i = 0; i < people.Count; i++)
            {
                var (one, at) = (people[i], people[i].PropPosition);
                string where = $"{one.PropName} {at} {one.PropStateMachine.CurDwellerState?.StateType} {one.PropCurMoveState} after {app.Clock.Now:0} s";
                // Compares with the last recorded place, not with the last round, so slow walking
                // adds up and swaying on the spot does not count.
                if (Vector3.Distance(at, seen[i]) > 0.3f) (seen[i], since[i]) = (at, app.Clock.Now);
                Assert.True(app.Clock.Now - since[i] < 300, "stuck: " + where);
                Assert.True(ConstructionSystem.Instance.GetConstructionGrid()!.WorldPointToGridCell(at)?.GridElement is Room, "not in a room: " + where);
                string state = $"{one.PropStateMachine.CurDwellerState?.StateType}";
                states[state] = states.GetValueOrDefault(state) + 1;
                // Only people who are both free are compared. Depth is ignored: side by side means
                // less than 0.6 across on nearly the same height.
                if (Free(one) && people.Find(other => other != one && Free(other) && Vector3.Abs(other.PropPosition - at) is { X: < 0.6f, Y: < 1 }) is { } inside) Assert.Fail($"{where} stands in {inside.PropName}");
            }
        }
        Assert.True(states[nameof(ECharacterState.Wandering)] > 0);      // they see more than their own room
    }

    [Fact]
    public void Thirty_people_live_for_ten_minutes() => Live(1 / 6.0);

    [Fact, Trait("Category", "Slow")]
    public void Thirty_people_live_for_a_day() => Live(24);

    /// <summary>Everybody speaks while a room is chosen: no line hangs behind its panel, the flags, the stores or the edge of the window.</summary>
    [Fact]
    public void What_is_said_on_the_ship_can_be_read()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        var galley = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![^1];
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(galley);
        app.Wait(2);
        var people = MainSceneSystem.Instance.GetAllDwellerActor()!;
        var cook = people.Find(one => one.WorkingRoom == galley && !one.IsOnWalk)!;
        // A copy of the position, moved left until it lies within 15 pixels of the window's edge
        // and only then given back to the cook.
        var edge = cook.PropPosition;
        while (Stage.Pixel(edge).X > 15) edge.X -= 0.1f;
        cook.PropPosition = edge;                          // behind the flags
        foreach (var one in people) one.ShowChatPop("What did you dream about?");
        app.Step();
        // Pixels divided by Unit are layout units, in which the boxes below are measured.
        var (width, height, heard) = (app.Input.Width / app.Input.Unit, app.Input.Height / app.Input.Unit, 0);
        foreach (var head in people.Select(one => one.GetAvatarObj.GetCharacterHeadUI()!))
            foreach (var bubble in new[] { head.WidgetCharPopLeftParent, head.WidgetCharPopRightParent })
            {
                if (!bubble.Node.Active || bubble.Node.LocalScale.X == 0) continue;
                var (at, size) = (head.Node.Get<Box>()!, head.Node.LocalScale.X);
                // The bubble's offset and width are scaled with the head, while the head's own
                // place is not.
                float middle = at.X + bubble.X * size, half = bubble.Width * size / 2;
                Assert.InRange(middle - half, 99, width);
                Assert.InRange(middle + half, 0, width - 99);
                Assert.InRange(at.Y, 54 + bubble.Height * size, height - 198);
                float speaker = CameraSystem.Instance.PropMainCam.View.ToScreen(head.Node.Get<Follow>()!.Target!.Position).X / app.Input.Unit;
                Assert.InRange(speaker, middle - half - 40, middle + half + 40);           // else the tail would point at somebody else
                heard++;
            }
        // At least one bubble must show, or nothing was tested; but not everybody gets one at the
        // same time.
        Assert.InRange(heard, 1, people.Count - 1);
    }
}
