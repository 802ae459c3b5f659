namespace Orvelund.Game;

/// <summary>What a step of the guide asks of the player.</summary>
public enum EGuideType : byte
{
    GameStart = 1,                                         // reads the opening text
    Dialog = 2,                                            // hears somebody out
    ScreenClick = 3,                                       // presses a button of a screen
    RoomClick = 4,                                         // taps a room, or a place for a new one
    ScreenDrag = 5,                                        // carries a head to a place on a screen
    RoomDrag = 6,                                          // carries somebody to a room of the ship
    AnyClick = 10,                                         // closes a screen
    Fight = 20,                                            // wins a map
    Show = 30,                                             // looks on
}
