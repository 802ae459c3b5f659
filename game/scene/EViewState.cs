/*
 * Numbers the ways to view the scene, and the camera placements for a view's start. EVaultInitPos
 * has None at -1, so its default is Back.
 */
namespace Orvelund.Game;

public enum EViewState
{
    None = 0, Home = 1, Build = 2, ReConstruct = 3, AssignDweller = 4, Section = 5, Fight = 6, FightOverall = 7, FightFinish = 8, FightSimple = 9,
    VaultRoom = 10, Pause = 11, DwellerSelection = 12, AssignDragable = 13, TapDragable = 14
}

/// <summary>Where the camera goes when a view begins.</summary>
public enum EVaultInitPos { None = -1, Back = 0, Custom = 1, MidCentered = 2, Closer = 3, CloserIfRequired = 4, SavedZoom = 5, CloserIfRequiredSlow = 6, Wasteland = 7 }
