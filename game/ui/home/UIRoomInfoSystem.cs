/*
 * Ties the dialog "HouseInfo:UIHouseInfo" to the control type UIRoomInfoCtrl. Callers share one
 * instance, got from App.Current, and must check the result of each button getter for null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What a room does and who works in it.</summary>
public sealed class UIRoomInfoSystem : UISystemBase<UIRoomInfoCtrl>
{
    public static UIRoomInfoSystem Instance => App.Current.Single<UIRoomInfoSystem>();

    public UIRoomInfoSystem() : base("HouseInfo:UIHouseInfo") { }
    public void OpenUIbyRoom(Room room) { }

    public Button? GetFirstWorker() => null;
    public Button? GetSecondWorker() => null;
    public Button? GetFirstDweller() => null;
    public Button? GetCloseBtn() => null;
    public Button? GetDwellerById(uint roleId) => null;
}
