/*
 * Drives an ElevatorRoom frame by frame and compares what its users are told and when. A Rider
 * writes each call of the lift into a list and answers at once with the notification that belongs
 * to it. The tests queue riders and call RunFrame by hand after each step of the app, then read
 * the shared list and the clock.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>One deck of a lift and those who ride it.</summary>
public class LiftTests
{
    sealed class Rider(string name, ElevatorRoom lift, List<string> told) : ElevatorUser
    {
        /// <summary>
        /// Reports itself inside within the same call, so walking takes no time here and only the
        /// lift's own delays are measured.
        /// </summary>
        public void EnterElevator(int slotIndex) { told.Add($"{name} in {slotIndex % 7}"); lift.UserInElevatorNotified(this); }
        public void ElevatorDoorClosed() => told.Add($"{name} rides");
        public void WaitingToLeaveElevator(int slotIndex) { }
        public void StartLeaveElevator() { }
        public void LeaveElevator(ElevatorRoom elevator) { told.Add($"{name} out"); lift.UserLeftElevatorNotified(this); }
    }

    /// <summary>A lift that waits for somebody glows.</summary>
    [Fact]
    public void A_lift_is_awaited_until_its_rider_stands_inside()
    {
        using var app = Stage.Empty();
        var lift = new ElevatorRoom();
        lift.ResetState();
        var rider = new Rider("1", lift, []);
        lift.AddPotencialUser(rider);
        lift.UserWaitingNotified(rider);
        Assert.True(lift.IsAwaited);
        for (int i = 0; i < 120; i++) { app.Step(); lift.RunFrame(); }
        Assert.False(lift.IsAwaited);
    }

    [Fact]
    public void Six_ride_at_a_time_on_places_of_their_own_and_arrivals_leave_first()
    {
        using var app = Stage.Empty();
        var lift = new ElevatorRoom();
        lift.ResetState();
        var told = new List<string>();
        for (int i = 1; i <= 8; i++) lift.UserWaitingNotified(new Rider($"{i}", lift, told));
        lift.UserOutWaitingNotified(new Rider("guest", lift, told));
        // Each call starts counting where the one before stopped, so it measures a single phase.
        // After 30 seconds it gives up, and a line that never comes fails the comparison instead
        // of hanging the test.
        double Until(string what) { double start = app.Clock.Now; while (!told.Contains(what) && app.Clock.Now < start + 30) { app.Step(); lift.RunFrame(); } return app.Clock.Now - start; }

        Assert.Equal(ElevatorRoom.GetOpeningTime + ElevatorRoom.GetOutTimeMax, Until("guest out"), 0.1);
        Assert.Equal(6 * ElevatorRoom.DelayInBetweenDwellerEnteringElevator, Until("6 in 4"), 0.25);
        Assert.Equal(ElevatorRoom.GetClosingTime, Until("6 rides"), 0.1);
        // The places go up by three, modulo 7: 3, 6, 2, 5, 1, 4. The guest asked last but is out
        // before anybody enters.
        Assert.Equal(["guest out", "1 in 3", "2 in 6", "3 in 2", "4 in 5", "5 in 1", "6 in 4", "1 rides", "2 rides", "3 rides", "4 rides", "5 rides", "6 rides"], told);
        Until("8 rides");                                  // the doors open again at once for the rest
        Assert.Equal(["7 in 0", "8 in 3", "7 rides", "8 rides"], told[^4..]);
        app.Wait(0.1);
        Assert.Equal(EElevatorState.Closed, lift.ElevatorState);
    }
}
