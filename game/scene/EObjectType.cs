/*
 * Sorts scene objects by kind, which PathNode uses to pick out its occupants.
 */
namespace Orvelund.Game;

public enum EObjectType
{
    None = 0, DragDweller = 1, MovieShowRole = 2, DwellerActor = 3, FighterActor = 4, Effect = 5, InitObj = 6, Room = 7, BuildZone = 8, Max = 9
}
