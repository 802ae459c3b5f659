/*
 * Lists the states of a room; an unset field reads None.
 */
namespace Orvelund.Game;

public enum ERoomState { None, Idle, Building, Upgrading, FastForward, Reconstructing }
