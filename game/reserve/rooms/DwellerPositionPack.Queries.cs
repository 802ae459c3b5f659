/*
 * Picks dweller positions out of a pack by type, by emptiness and by who stands on them, and
 * empties or reorders them. The look-ups for a first place filter All and stop at the first match,
 * so the order of the list decides which one wins. Both sorts put a new list into
 * DwellerPositionList and so change which place an index means. The fight look-ups share
 * _FightPlaces, which narrows All to QuestFightPath afresh at each use.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// Places by their kind, and places to fight at. The first one in the order of the list is always the answer.
partial class DwellerPositionPack
{
    public void Clear(PathNode? node) { foreach (var position in All) position.Clear(); }
    public void Reset() => ResetAssignPoints();
    public void ResetAssignPoints() { foreach (var position in All) position.SetToEmpty(); }
    public void ResetAssignPointsOfType(EDwellerPositionType type) { foreach (var position in GetAllPointsOfType(type)) position.SetToEmpty(); }

    public DwellerPosition? GetFirstAvailableAssignPoint() => GetFirstAvailablePoint();
    public DwellerPosition? GetFirstPointOfType(EDwellerPositionType type) => All.FirstOrDefault(p => p.PositionType == type);
    public DwellerPosition? GetFirstAvailablePointOfType(EDwellerPositionType type) => All.FirstOrDefault(p => p.PositionType == type && p.IsEmpty());
    public List<DwellerPosition> GetAllAvailablePoints() => [.. All.Where(static p => p.IsEmpty())];
    public List<DwellerPosition> GetAllAvailablePointsOfType(EDwellerPositionType type) => [.. All.Where(p => p.PositionType == type && p.IsEmpty())];
    public List<DwellerPosition> GetAllPointsOfType(EDwellerPositionType type) => [.. All.Where(p => p.PositionType == type)];
    /// <summary>
    /// An index past the end wraps round, so with 4 places index 5 gives the one at 1. The index
    /// must not be negative, as % keeps the sign.
    /// </summary>
    public DwellerPosition? GetPoint(int index) => DwellerPositionList.Count == 0 ? null : DwellerPositionList[index % DwellerPositionList.Count];

    // ---- fights in a room
    IEnumerable<DwellerPosition> _FightPlaces => All.Where(static p => p.PositionType == EDwellerPositionType.QuestFightPath);

    /// <summary>Where a fighter stands to whom no dweller has come yet.</summary>
    public DwellerPosition? GetCombatPositionForDweller() =>
        _FightPlaces.FirstOrDefault(static p => p.HasTargetable(EObjectType.FighterActor) && !p.HasTargetable(EObjectType.DwellerActor));
    /// <summary>
    /// Asks about fighters alone, so a place where a dweller already waits is still offered.
    /// </summary>
    public DwellerPosition? GetCombatPositionForCreature() => _FightPlaces.FirstOrDefault(static p => !p.HasTargetable(EObjectType.FighterActor));
    public DwellerPosition? GetRandomEmptyCombatPosition()
    {
        // The list fixes the candidates once, so the count and the drawn index belong to the same
        // set; 3 free places draw from 0 to 2.
        var free = _FightPlaces.Where(static p => p.IsEmptyEverything()).ToList();
        if (free.Count > 0) return free[App.Current.Random.Next(free.Count)];
        LoggerHelper.Error("No valid empty combat position found");
        return null;
    }
    /// <summary>Always none: no room keeps places for a kind of people.</summary>
    public DwellerPosition? GetRandomCombatPositionWith(EObjectType wanted, EObjectType excluded) => null;
    public List<DwellerPosition>? GetAllCombatPositionWith(EObjectType wanted, EObjectType excluded) => null;

    // ---- order
    public void Sort() => DwellerPositionList = [.. DwellerPositionList.OrderBy(static p => p?.GetDwellerEntrancePathNode()?.LocalPostion.X ?? float.MaxValue)];
    /// <summary>
    /// Ordinal goes by character codes, so "P10" comes before "P2". Null entries come first here,
    /// while Sort gives them float.MaxValue and so puts them at the end.
    /// </summary>
    public void SortByName() => DwellerPositionList = [.. DwellerPositionList.OrderBy(static p => p?.Node.Name, StringComparer.Ordinal)];
}
