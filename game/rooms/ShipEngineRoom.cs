namespace Orvelund.Game;

/// <summary>The ship's engine. From a certain level on strays find the ship, and the alarm lights up here.</summary>
public sealed class ShipEngineRoom : HomeRoomBase
{
    public RecordRoomShipEngine? GetCurRoomRecord => mCurRecord as RecordRoomShipEngine;

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        InitRoomProduceIcon();
    }
    /// <summary>The builders' signs have taken its place meanwhile.</summary>
    public override void InitRoomProduceIcon() => SetRoomAlarmVisible(RoomUpdateSystem.Instance.IsHasAlarm());
}
