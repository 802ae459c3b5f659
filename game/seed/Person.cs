/*
 * Runs a crew member as a small loop: Choose picks a goal, Step walks there frame by frame, Arrive
 * starts a pause, and Choose runs again once until has passed. About one time in three it looks
 * for a neighbour to talk to instead of a post. People change each other's state directly: a
 * friend is made to wait, stopped and turned for the talk.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>One of the crew at home: works at a post, walks to the next one, stops for a word.</summary>
public sealed class Person : Component, IFrame
{
    const float Pace = 1.6f;                               // units a second

    public int Role;
    Ship ship = null!;
    Figure figure = null!;
    bool walks, works;
    double until;                                          // end of what it does now
    Vector3 goal;
    float lane, yaw, turn, side;                           // own depth on the walkway; where it shall look, looks, and will look at work
    Person? friend;                                        // it walks there to talk

    public Room? Room => ship.At(Node.LocalPosition);
    public RoleInfo Data => Tables.Of<RoleInfo>()[Role];

    protected override void OnStart()
    {
        (ship, figure) = (App.Scene.Find<Ship>()!, Node.Get<Figure>()!);
        // Needed before Somewhere, which uses it as depth. The position in turn must be set before
        // Choose, which looks up the room from it.
        lane = 0.9f + App.Random.NextSingle();
        Node.LocalPosition = Somewhere(ship.Quietest());
        ship.People.Add(this);
        Choose();
    }
    protected override void OnDestroy() => ship?.People.Remove(this);

    public void OnFrame()
    {
        if (walks) Step(); else if (App.Clock.Now >= until) Choose();
        float most = 500 * App.Clock.Step;
        // The remainder picks the shorter way round: from 350 to 10 it gives +20, not -340. The
        // turn is held to 500 degrees a second.
        turn += Math.Clamp(MathF.IEEERemainder(yaw - turn, 360), -most, most);
        Node.LocalAngles = new(0, turn, 0);
        figure.Tint = ship.LightAt(Node.LocalPosition);
    }

    /// <summary>
    /// Stays 1.5 units clear of each side wall: a room 9 wide gives offsets from -3 to 3.
    /// </summary>
    Vector3 Somewhere(Room room) => room.Node.LocalPosition + new Vector3((App.Random.NextSingle() - 0.5f) * (room.Width * Ship.CellWidth - 3), 0.2f, lane);

    void Choose()
    {
        friend = App.Random.Next(3) == 0 ? Neighbour() : null;
        if (friend != null)
        {
            // Max never shortens a longer pause. The friend is less than 9 away, so the walk along
            // the deck takes under 5 seconds.
            friend.until = Math.Max(friend.until, App.Clock.Now + 10);                   // waits
            Go(friend.Node.LocalPosition + new Vector3(Node.LocalPosition.X < friend.Node.LocalPosition.X ? -1.2f : 1.2f, 0, 0), false);
            return;
        }
        // Tries the cell just left or just right of this room, and stays here if there is no room.
        var room = ship.At(Room!.Row, Room.Column + (App.Random.Next(2) == 0 ? -1 : Room.Width)) ?? Room;
        foreach (var post in room.Scenery.Model.Posts)
        {
            var place = room.Node.LocalPosition + post.At;
            // Even a free post is passed over half the time, so all may be skipped; then any spot
            // in the room will do.
            if (App.Random.Next(2) == 0 || !ship.Free(place)) continue;
            side = post.Right ? 90 : 270;
            Go(place, true);
            return;
        }
        Go(Somewhere(room), false);
    }

    /// <summary>Somebody near on the same deck who stands and has time.</summary>
    Person? Neighbour()
    {
        var (from, to) = ship.Walk(Room!);
        foreach (var other in ship.People)
        {
            float x = other.Node.LocalPosition.X;
            if (other == this || other.walks || other.Room?.Row != Room!.Row) continue;
            if (x > from + 1 && x < to - 1 && MathF.Abs(x - Node.LocalPosition.X) < 9) return other;
        }
        return null;
    }

    /// <summary>
    /// The goal outlives the walk, so a place stays wanted while its person stands there. The reach
    /// is about 0.7 units.
    /// </summary>
    public bool Wants(Vector3 place) => Vector3.DistanceSquared(goal, place) < 0.5f;

    void Go(Vector3 place, bool work)
    {
        (goal, walks, works) = (place, true, work);
        figure.Play("Walk");
        figure.Speed = Pace / 3;                           // the clip is made for 3 units a second
    }

    /// <summary>To the walkway, along it, then to the place itself.</summary>
    void Step()
    {
        var at = Node.LocalPosition;
        // Moves along one axis a frame. While x is off, z aims at the lane, so it goes to the
        // lane, then sideways, and only then to the goal's depth. The clamps keep it from
        // overshooting.
        float step = Pace * App.Clock.Step, x = goal.X - at.X, z = (MathF.Abs(x) > 0.05f ? lane : goal.Z) - at.Z;
        if (MathF.Abs(z) > 0.02f) { yaw = z > 0 ? 0 : 180; at.Z += Math.Clamp(z, -step, step); }
        else if (MathF.Abs(x) > 0.05f) { yaw = x > 0 ? 90 : 270; at.X += Math.Clamp(x, -step, step); }
        else { Arrive(); return; }
        Node.LocalPosition = at;
    }

    void Arrive()
    {
        // Comes first because Stop plays Stand, which Work must then replace.
        Stop(4 + App.Random.NextDouble() * 8);
        if (works) { figure.Play("Work"); yaw = side; } else yaw = 180;
        // No talk if the friend has walked off meanwhile.
        if (friend is not { walks: false }) return;
        var talk = Tables.Of<SmallTalk>().Rows[App.Random.Next(Tables.Of<SmallTalk>().Rows.Count)];
        var other = friend;
        Stop(5.2);
        other.Stop(5.2);
        (yaw, other.yaw) = other.Node.LocalPosition.X > Node.LocalPosition.X ? (90, 270) : (270, 90);
        Marks.Instance.Say(Node, talk.AskEnglish);
        // The answer comes after the question's 2.5 seconds are over. It uses the local other,
        // since the friend field may have changed by then.
        Later(2.6, () => Marks.Instance.Say(other.Node, talk.AnswerEnglish));
    }

    void Stop(double seconds)
    {
        (walks, until) = (false, App.Clock.Now + seconds);
        figure.Speed = 1;
        figure.Play("Stand");
    }
}
