/*
 * Names four directions, up, down, left and right, numbered from 0.
 */
namespace Orvelund.Game;

public enum EAutoPosType { AutoPos_Up, AutoPos_Down, AutoPos_Left, AutoPos_Right }
