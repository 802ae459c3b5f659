using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets a room arrive with weight: it drops into its place, raises dust and swings out.</summary>
public sealed class RoomArrival : Component
{
    const float cHeight = 1.1f, cFall = 0.17f, cBounce = 0.07f, cSwing = 0.16f;          // units and seconds

    public bool Falls = true;                              // rooms that grow together only raise dust
    Room mRoom = null!;
    Vector3 mPlace;

    protected override void OnCreate()
    {
        mRoom = Node.Get<EngineRoomSectionMono>()!.GetAsRoom()!;
        Run(_Arrive());
    }

    IEnumerator<Wait> _Arrive()
    {
        for (float t = 0; Falls && t < 1; t += App.Clock.Step / cFall) { _Lift(cHeight * (1 - t * t)); yield return default; }
        _Lift(0);
        ResourceSystem.Instance.LoadRoomHelpRes(RoomBuildingMono.Template(mRoom.GridShape.EleColNum), _ShowDust);
        for (float t = 0; Falls && t < 1; t += App.Clock.Step / cSwing) { _Lift(cBounce * MathF.Sin(t * MathF.PI)); yield return default; }
        _Lift(0);
        Node.Remove(this);
    }
    void _Lift(float height) => Node.Position = _Place() + new Vector3(0, height, 0);
    /// <summary>Where the room stands. One that grows together with a neighbour is gone, but its picture stays until the new one has loaded.</summary>
    Vector3 _Place() => mRoom.PropTempID == ObjectBase.cNoID ? mPlace : mPlace = mRoom.PropPosition;

    void _ShowDust(Node? effect)
    {
        if (effect?.Get<RoomBuildingMono>() is not { } building || !Node.Alive()) { effect?.Destroy(); return; }
        effect.Position = _Place();
        (building.TargetRoom, building.AnimFinishCb) = (mRoom, _ => effect.Destroy());
    }
}
