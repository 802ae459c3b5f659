/*
 * Plays the game through its own controls, as two slow tests. Beginner goes through the guide on a
 * new ship, then a Player carries on in the same app and passes its remarks to a list, which
 * appears in the failure message of the chapter check. The first test looks at the task list after
 * one long sitting; the second repeats short sittings over fourteen days and checks people,
 * stores, logged trouble and memory.
 */
using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>After the guide the task list leads: a captain who does what stands there gets on.</summary>
public class FirstHourTests
{
    [Fact, Trait("Category", "Slow")]
    public void The_task_list_leads_through_the_first_forty_minutes()
    {
        using var app = Stage.Ship(guide: true);
        Beginner.Play(app);
        app.Host.Time = app.Host.Time.AddMinutes(7);       // people read slower than tests
        var said = new List<string>();
        new Player(app, said.Add).Play(1, 31);
        Assert.True(MainDataManager.Instance.GetChapterId() == 3 && new uint[] { 61, 62 }.All(MainDataManager.Instance.GetChapterTaskId().Contains), string.Join('\n', said));      // scrap room, and an engine that brings visitors
    }

    /// <summary>An hour or so every day, with a look round every few minutes; nights are leapt over.</summary>
    [Fact, Trait("Category", "Slow")]
    public void Two_weeks_on_board_leave_nobody_stuck_and_nothing_behind()
    {
        using var app = Stage.Ship(guide: true);
        var trouble = Stage.Trouble();
        Beginner.Play(app);
        var said = new List<string>();
        var player = new Player(app, said.Add);
        var still = new Dictionary<uint, (Vector3 At, int Times)>();
        long memory = 0;
        for (int day = 1; day <= 14; day++)
        {
            for (int look = 0; look < 20; look++)
            {
                player.Play(day, 3);
                foreach (var one in MainSceneSystem.Instance.GetAllDwellerActor()!)
                {
                    var (at, times) = still.GetValueOrDefault(one.RoleID);
                    // The count grows while somebody is in the Moving state at the spot of the
                    // look before, and any other look sets it to 0. The check below reads the
                    // count from before this look, so it fails on the seventh look at one place.
                    still[one.RoleID] = one.IsInState(ECharacterState.Moving) && one.PropPosition == at ? (at, times + 1) : (one.PropPosition, 0);
                    Assert.True(times < 5, $"{one.RoleID} is stuck at {at} on day {day}");
                }
                var stores = MainDataManager.Instance;
                foreach (var item in new[] { EItemType.Power, EItemType.Food, EItemType.Water, EItemType.Metal })
                    Assert.InRange(BagSystem.Instance.GetItemCountById((uint)item), 0u, Math.Max(stores.GetItemMaxNum(item), 2000u));
            }
            app.Host.Time = app.Host.Time.AddHours(23);
            GC.Collect();
            // The measure starts on day 4, so what the first days load is not taken for a leak.
            if (day == 4) memory = GC.GetTotalMemory(true);
        }
        Assert.Empty(trouble);
        Assert.InRange(GC.GetTotalMemory(true) - memory, long.MinValue, 20_000_000);
        Assert.True(MainDataManager.Instance.GetChapterId() >= 4, string.Join('\n', said.TakeLast(30)));
    }
}
