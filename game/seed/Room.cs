using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>One room of the ship, one to three cells wide.</summary>
public sealed class Room : Component
{
    public int Id, Row, Column;
    public Scenery Scenery => Node.Get<Scenery>()!;
    public RoomData Data => Tables.Of<RoomData>()[Id];
    public int Width { get; private set; } = 1;
    public string Name => App.Translate(Data.RoomNameYYBID);
    public bool Built => Id < 2000;                        // 2001 to 2003 are marked places

    /// <summary>Middle of the floor's front edge.</summary>
    public static Vector3 Place(int row, int column, int width) => new(Ship.CellWidth * column + Ship.CellWidth / 2f * width, -Ship.CellHeight * (row + 1), 0);

    protected override void OnCreate()
    {
        Width = Data.RoomColNum;
        Node.LocalPosition = Place(Row, Column, Width);
    }

    internal void Open(Ship ship) => Scenery.Without = (ship.At(Row, Column - 1) == null ? "" : "left ") + (ship.At(Row, Column + Width) == null ? "" : "right");
}
