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
    /// <summary>Shows the alarm again, whose place the builders' signs have taken meanwhile.</summary>
    public override void InitRoomProduceIcon() => SetRoomAlarmVisible(RoomUpdateSystem.Instance.IsHasAlarm());
}
