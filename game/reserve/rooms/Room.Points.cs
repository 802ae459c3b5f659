/*
 * Passes questions about dweller positions from a room to its model and from there to the model's
 * DwellerPositionPack, which does the search. Room asks GetRoomSectionMono() anew at each call and
 * answers null as long as that gives null, while EngineRoomSectionMono goes straight to its pack.
 * Apart from this chain, a home room finds the record of its next level, and the elevator shows
 * its times to others.
 */
namespace Orvelund.Game;

// A room answers for its model's places; nothing before the model has loaded.
partial class Room
{
    public DwellerPosition? GetFirstPointOfType(EDwellerPositionType type) => GetRoomSectionMono()?.GetFirstPointOfType(type);
    /// <summary>
    /// Null means there is no model yet; a loaded model without such a place gives an empty list.
    /// </summary>
    public List<DwellerPosition>? GetAllPointsOfType(EDwellerPositionType type) => GetRoomSectionMono()?.GetAllPointsOfType(type);
    public DwellerPosition? GetFirstAvailableAssignPoint() => GetRoomSectionMono()?.GetFirstAvailableAssignPoint();
}

partial class EngineRoomSectionMono
{
    public Room? ParentRoom => GetAsRoom();
    public DwellerPosition? GetFirstAvailableAssignPoint() => DwellerPositionPack.GetFirstAvailableAssignPoint();
    public DwellerPosition? GetFirstPointOfType(EDwellerPositionType type) => DwellerPositionPack.GetFirstPointOfType(type);
    public DwellerPosition? GetFirstAvailablePointOfType(EDwellerPositionType type) => DwellerPositionPack.GetFirstAvailablePointOfType(type);
    public List<DwellerPosition> GetAllAvailablePoints() => DwellerPositionPack.GetAllAvailablePoints();
    public List<DwellerPosition> GetAllAvailablePointsOfType(EDwellerPositionType type) => DwellerPositionPack.GetAllAvailablePointsOfType(type);
    public List<DwellerPosition> GetAllPointsOfType(EDwellerPositionType type) => DwellerPositionPack.GetAllPointsOfType(type);
    public DwellerPosition? GetAvailablePoint(int index) => DwellerPositionPack.GetPoint(index);
    public void ResetAssignPoints() => DwellerPositionPack.ResetAssignPoints();
    public void ResetAssignPointsOfType(EDwellerPositionType type) => DwellerPositionPack.ResetAssignPointsOfType(type);
}

partial class HomeRoomBase
{
    /// <summary>Of the next level; at the highest one the room's own.</summary>
    public RecordRoomLevel? GetNextRoomRecord => IsMaxLevel() ? mCurRecord : TableHelper.GetRoomDetailRecord(mRoomType, mRoomCurLevel + 1);
}

partial class ElevatorRoom
{
    public static float GetOpeningTime => cOpenTime;
    public static float GetClosingTime => cCloseTime;
    /// <summary>
    /// Shares cStepTime with GetOutTimeMax, so a change to that value moves both.
    /// </summary>
    public static float DelayInBetweenDwellerEnteringElevator => cStepTime;
    public static float GetOutTimeMax => cStepTime;
}
