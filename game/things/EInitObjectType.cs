/*
 * Gives kinds of things explicit numbers, so reordering names changes no value.
 */
namespace Orvelund.Game;

public enum EInitObjectType { None = 0, Mark = 5, Teleport = 10, Chest = 11, Obstruct = 12, Pot = 13, Trap = 21, DropItem = 1000, Max = 1001 }
