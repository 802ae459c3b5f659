namespace Orvelund.Game;

/// <summary>Makes food.</summary>
public sealed class KitchenRoom : ProductionRoom
{
    public RecordRoomKitchen? GetCurRoomRecord => default;
    public RecordRoomKitchen? GetNextRoomRecord => default;
}
