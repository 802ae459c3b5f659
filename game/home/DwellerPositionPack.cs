/*
 * Holds the places of one room in a list and offers searches over it: the first match, all
 * matches, or a place by its index. Searches for one place may give null, while those for several
 * give a list.
 */
namespace Orvelund.Game;

/// <summary>The places of one room. Their order decides which place a newcomer takes.</summary>
public sealed class DwellerPositionPack
{
    /// <summary>
    /// Entries may be null, so test each one when looping. Reordering the list changes what an
    /// index means.
    /// </summary>
    public List<DwellerPosition?> DwellerPositionList = [];

    public void Initialize(EngineRoomSectionMono section) { }
    public void Prepare(EngineRoomSectionMono section) { }
    public void TransformPath() { }
    public void Clear(PathNode? node) { }
    public void Reset() { }
    public void ResetAssignPoints() { }
    public void ResetAssignPointsOfType(EDwellerPositionType type) { }
    public DwellerPosition? GetFirstAvailablePoint() => default;
    public DwellerPosition? GetFirstAvailableAssignPoint() => default;
    public DwellerPosition? GetFirstPointOfType(EDwellerPositionType type) => default;
    public DwellerPosition? GetFirstAvailablePointOfType(EDwellerPositionType type) => default;
    public List<DwellerPosition> GetAllAvailablePoints() => [];
    public List<DwellerPosition> GetAllAvailablePointsOfType(EDwellerPositionType type) => [];
    public List<DwellerPosition> GetAllPointsOfType(EDwellerPositionType type) => [];
    public DwellerPosition? GetPoint(int index) => default;
}
