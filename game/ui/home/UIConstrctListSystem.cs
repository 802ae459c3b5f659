/*
 * Ties the building list's prefab name to UIConstructListCtrl and keeps the screen out of the
 * recorded open state. IsCanBuild answers false and the room getters null, so callers must handle
 * both.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The rooms that can be built.</summary>
public sealed class UIConstrctListSystem : UISystemBase<UIConstructListCtrl>
{
    public static UIConstrctListSystem Instance => App.Current.Single<UIConstrctListSystem>();

    public UIConstrctListSystem() : base("ConstructList:UIConstructList") => mIsNeedRecordOpenState = false;

    public bool IsCanBuild() => false;
    public void StartBuild() { }
    public Button? GetFirstRoomItem() => null;
    public Button? GetSecendRoomItem() => null;
    public Button? GetThirdRoomItem() => null;
    public Button? GetFourthRoomItem() => null;
}
