using System.Numerics;

namespace Orvelund.Game;

// Size, layer and signs of a scene object, for those that are more than rooms and people.
partial class ObjectBase
{
    public uint PropHeadboardID { get; set; }              // what hangs above it
    public Vector3 PropScale { set { if (mEngObj != null) mEngObj.PropObjScale = value; } }
    public void SetObjectLayer(int layer) => mEngObj?.SetObjectLayer(layer);
    public Vector3 PropForwardDir => mEngObj?.GetObjForward() ?? Vector3.Zero;

    public virtual uint GetRadarInfoID() => 0;
    public virtual bool IsDisableRadarInfo() => false;
    public virtual bool IsMonster() => false;
    public virtual bool IsDropItem() => false;
    public bool IsCharacter() => false;                    // people are told by their kind
    /// <summary>The one whom a player leads in person. Here nobody is, until somebody says so.</summary>
    public bool PropIsMainRole { get; set; }
    public bool IsMainRole() => PropIsMainRole;
}
