using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The short effect when a room is put into its place; tells once when it has been seen.</summary>
public sealed class RoomBuildingMono : Component, IFrame
{
    public static string Template(int columns) => $"BuildingEffect_{columns}";

    public float FinishTime = 1;
    double mStartTime;
    bool mPlayEnd;

    public Room? TargetRoom { get; set; }
    public Action<Room>? AnimFinishCb { get; set; }

    protected override void OnCreate() => mStartTime = App.Clock.Now;
    public void OnFrame()
    {
        if (mPlayEnd || App.Clock.Now - mStartTime <= FinishTime) return;
        mPlayEnd = true;
        if (TargetRoom != null) AnimFinishCb?.Invoke(TargetRoom);
    }
}
