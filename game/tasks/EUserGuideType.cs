namespace Orvelund.Game;

/// <summary>What a step of the guide asks of the player.</summary>
public enum EUserGuideType : byte
{
    eGuideType_StartGame = 1,                              // reads the opening text
    eGuideType_NPC_Dialog = 2,                             // hears somebody out
    eGuideType_2DUI_Click = 3,                             // presses a button of a screen
    eGuideType_3DUI_Click = 4,                             // taps a room, or a place for a new one
    eGuideType_2DUI_Drag = 5,                              // carries a head to a place on a screen
    eGuideType_3DUI_Drag = 6,                              // carries somebody to a room of the ship
    eGuideType_AnyClick = 10,                              // closes a screen
    eGuideType_Fight = 20,                                 // wins a map
    eGuideType_Show = 30,                                  // looks on
}
