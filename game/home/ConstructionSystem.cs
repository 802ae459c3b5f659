/*
 * Gathers the calls that change which rooms stand on the ship's grid. They fall into groups:
 * setting up the grid, adding and removing rooms, showing build zones, merging and separating, and
 * reconstruction. IsRoomCanMerge admits five room types and refuses all others, so a new type that
 * should merge has to be added there. The mode and change flags can be read from outside but set
 * only within this class.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Puts rooms on the grid: from the save, newly built, merged, separated and moved.</summary>
public sealed class ConstructionSystem : GameSystemBase
{
    public static ConstructionSystem Instance => App.Current.Single<ConstructionSystem>();
    public const uint cMaxMergeLevel = 3;

    public void InitConstrcutionGrid(int rows, int cols, Vector3 topLeftPos) { }
    public void LockGridRange(int rowFrom, int rowTo, int colFrom, int colTo) { }
    /// <summary>
    /// May be null, so test it before asking for cells.
    /// </summary>
    public ConstructionGrid? GetConstructionGrid() => null;

    /// <summary>
    /// This and the two calls below can give null instead of a room; callers must be ready for
    /// that.
    /// </summary>
    public Room? InitRoomBySaved(DBRoomData saved) => null;
    public Room? InitFightRoom(FightRoomConfig config) => null;
    public Room? AddRoomByBuild(ERoomType type, int row, int col) => null;
    public void RemoveRoom(Room room) { }
    public void OnRoomResourceLoadFinish(Room room) { }
    public void ReleaseAllData() { }

    /// <summary>
    /// Gives a list and not null, so the result can be looped over without a test.
    /// </summary>
    public List<BuildZone> ShowActiveBuildZones(RecordRoomData record) => [];
    public void HideActiveBuildZones() { }
    public void AddBuildAnim(Room room) { }
    public void RemoveBuildAnim(Room room) { }

    // ---- merging and separating
    public static bool IsRoomCanMerge(ERoomType type) => type is ERoomType.Geothermal or ERoomType.Kitchen or ERoomType.Water or ERoomType.Recovery or ERoomType.LivingRoom;
    public void NotifyRoomUpgraded(Room room) { }
    public void NotifyRoomPosChanged(Room room) { }
    public bool IsSeparating { get; private set; }
    public void StartSeparate() { }
    public void EndSeparate() { }
    public void SeparateRoom(Room room) { }

    // ---- reconstruction
    public bool IsInReconstructMode { get; private set; }
    public bool IsHasRoomPosChanged { get; private set; }
    public bool IsHasReconstructChanged { get; private set; }
    public List<BuildZone> ShowReconstructBuildZones(Room room) => [];
    public void HideReconstructBuildZones() { }
    public void ChangeRoomToNewPos(Room room, int row, int col) { }
    public void SaveReconstructChanged() { }
    public void CancelReconstructChanged() { }
    /// <summary>
    /// Takes null as well, and answers false for it.
    /// </summary>
    public bool CanReachEntrance(Room? room) => false;
}
