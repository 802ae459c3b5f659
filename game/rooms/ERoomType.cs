namespace Orvelund.Game;

/// <summary>The kinds of rooms, as tables and saves number them. <see cref="RoomKind"/> tells what each of them is.</summary>
public enum ERoomType : uint
{
    None = 0, BigLand = 20, Entrance = 100, Elevator = 101, Overseer = 102, FightReady = 103, ShipEngineRoom = 104,
    Training = 105, Library = 106, Research = 107, Geothermal = 200, Kitchen = 300, Water = 400, Recovery = 500,
    LivingRoom = 600, FightRoom = 2000
}
