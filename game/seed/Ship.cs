using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>The grid of rooms: 6 decks of 16 columns, a cell is 6 wide and 4 high, the top left corner is the origin.</summary>
public sealed class Ship : Component
{
    public const int Decks = 6, Columns = 16, CellWidth = 6, CellHeight = 4;
    public static readonly Vector3 Air = new(0.24f, 0.36f, 0.44f);       // light from outside, as room.material has it
    public Model? Frame;                                                 // stands in every free cell
    public readonly List<Room> Rooms = [];
    public readonly List<Person> People = [];
    readonly Room?[,] cells = new Room?[Decks, Columns];

    public Room? At(int row, int column) => row is >= 0 and < Decks && column is >= 0 and < Columns ? cells[row, column] : null;
    public Room? At(Vector3 place) => At((int)MathF.Floor(-place.Y / CellHeight), (int)MathF.Floor(place.X / CellWidth));

    /// <summary>Bow and stern narrow the upper decks.</summary>
    static bool Exists(int row, int column) => row switch { 0 => column is >= 2 and < 8, 1 => column is >= 2 and < 14, 2 => column is >= 1 and < 15, _ => true };

    protected override void OnStart()
    {
        foreach (var node in Node.Children) if (node.Get<Room>() is { Built: true } room) Rooms.Add(room);
        foreach (var room in Rooms) for (int i = 0; i < room.Width; i++) cells[room.Row, room.Column + i] = room;
        foreach (var room in Rooms) room.Open(this);
        for (int row = 0; row < Decks; row++)
            for (int column = 0; column < Columns; column++)
                if (Exists(row, column) && cells[row, column] == null)
                    new Node("Frame", Node) { LocalPosition = Room.Place(row, column, 1) }.Add<Scenery>(s => s.Model = Frame!);
    }

    /// <summary>The stretch of a deck that one can walk without a gap.</summary>
    public (float From, float To) Walk(Room room)
    {
        int from = room.Column, to = room.Column;
        while (At(room.Row, from - 1) != null) from--;
        while (At(room.Row, to + 1) != null) to++;
        return (from * CellWidth + 1, (to + 1) * CellWidth - 1);
    }

    public bool Free(Vector3 place)
    {
        foreach (var person in People) if (person.Wants(place)) return false;
        return true;
    }

    /// <summary>A room with work where nobody is yet, the nearest to the bridge first.</summary>
    public Room Quietest()
    {
        var bridge = Rooms.Find(r => r.Id == 102)!.Node.Position + new Vector3(12, -4, 0);
        return Rooms.Where(r => r.Scenery.Model.Posts.Length > 0).MinBy(r => People.Count(p => p.Room == r) * 20 / r.Width + Vector3.Distance(r.Node.Position, bridge))!;
    }

    /// <summary>Light on a figure at a place on a walkway, as a factor on its own colours.</summary>
    public Vector4 LightAt(Vector3 place)
    {
        if (At(place) is not { } room) return new(0.6f, 0.75f, 0.85f, 1);
        var light = room.Scenery.Model.Light;
        float k = Math.Clamp(place.X - CellWidth * room.Column - 1, 0, light.Length - 1.001f);
        var l = Vector4.Lerp(light[(int)k], light[(int)k + 1], k - (int)k);
        return new(Film(l.X + l.W * Air.X), Film(l.Y + l.W * Air.Y), Film(l.Z + l.W * Air.Z), 1);
        static float Film(float x)                         // what the curve of room.material makes of a middle grey
        {
            x *= 0.46f;
            return MathF.Pow(Math.Clamp(x * (2.51f * x + 0.03f) / (x * (2.43f * x + 0.59f) + 0.14f), 0, 1), 1 / 2.2f) / 0.665f;
        }
    }
}
