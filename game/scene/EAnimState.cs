/*
 * Lists the poses and actions that ObjectBase.PlayAnim hands to its engine wrapper.
 */
namespace Orvelund.Game;

public enum EAnimState { None = 0, IdleStand = 1, ShowStand = 2, Walk = 3, Run = 4, Die = 5, BeHit = 6, Attack = 7, Skill = 8, Cheer = 9, Vertigo = 10, Work, Read, Sleep, Dragged }
