/*
 * Reads and sets the pose, layer and facing of the wrapped engine object; while mEntityObj is
 * null, reads give zero and writes do nothing.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

partial class EngineBase
{
    public Vector3 PropObjEulerAngles { get => mEntityObj?.LocalAngles ?? Vector3.Zero; set { if (mEntityObj != null) mEntityObj.LocalAngles = value; } }
    public virtual void SetObjectLayer(int tarLayer) { if (mEntityObj != null) mEntityObj.Layer = tarLayer; }
    public void LookAtTargetPos(Vector3 tarPos) { if (mEntityObj != null) mEntityObj.Rotation = Space.Look(tarPos - mEntityObj.Position, Vector3.UnitY); }
    public Vector3 GetObjForward() => mEntityObj?.Forward ?? Vector3.Zero;

    /// <summary>
    /// Asks the load state and not mEntityObj, so true does not prove the object is there.
    /// </summary>
    public bool IsHasObj() => mLoadState != ELoadState.None;
    /// <summary>Stays true after the release.</summary>
    public bool IsLoadFinish() => mIsLoadFinish;
}
