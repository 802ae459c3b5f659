/*
 * Holds the visible node of a scene object and its load state, which runs from None through
 * Loading to LoadFinish and back to None on release. ObjectBase.LoadObjResource calls
 * LoadEngineObj only in None, so one request is made per load. Until a node exists, setters drop
 * their value and getters give defaults; the owner keeps the real position and yaw, which
 * OnLoadEngineObjFinish copies over.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the player sees of a scene object: loads its template, places the copy where the owner stands, then calls the owner back.</summary>
public abstract partial class EngineBase
{
    protected Node? mEntityObj;
    protected ObjectBase? mLogicObj;
    protected ELoadState mLoadState;
    protected Action? mloadFinishCb;
    bool mIsLoadFinish;

    public ObjectBase? PropLogicObj { get => mLogicObj; set => mLogicObj = value; }
    public ELoadState PropCurLoadState => mLoadState;
    public Action? PropLoadFinishCallback { get => mloadFinishCb; set => mloadFinishCb = value; }
    public Node? PropSceneObject => mEntityObj;
    public Node? PropTransform => mEntityObj;              // a node is its own transform
    public string PropObjectName { get => mEntityObj?.Name ?? ""; set { if (mEntityObj != null) mEntityObj.Name = value; } }

    public Vector3 PropObjPos { get => mEntityObj?.Position ?? Vector3.Zero; set { if (mEntityObj != null) mEntityObj.Position = value; } }
    public Vector3 PropObjScale { get => mEntityObj?.LocalScale ?? Vector3.One; set { if (mEntityObj != null) mEntityObj.LocalScale = value; } }
    public virtual void SetScale(float tarScale) => PropObjScale = new(tarScale);
    public float PropRotY
    {
        get => mEntityObj == null ? 0 : Space.Angles(mEntityObj.Rotation).Y;
        set { if (mEntityObj != null) mEntityObj.LocalAngles = mEntityObj.LocalAngles with { Y = value }; }
    }

    public virtual void LoadEngineObj(string resPath) => mLoadState = ELoadState.Loading;
    /// <summary>A copy that arrives after its owner has gone is thrown away.</summary>
    protected bool _Accept(Node? copy)
    {
        // Release resets the state and ClearObjData sets cNoID, so either one rejects a late copy.
        // With no owner at all the comparison still holds, and the state alone decides.
        if (mLoadState == ELoadState.Loading && mLogicObj?.PropTempID != ObjectBase.cNoID) return true;
        copy?.Destroy();
        LoggerHelper.Info("创建完成的时候，对象已经删除了");
        return false;
    }

    public virtual void OnLoadEngineObjFinish()
    {
        (mLoadState, mIsLoadFinish) = (ELoadState.LoadFinish, true);
        // The owner may have moved during loading, when there was no node to follow it.
        if (mLogicObj != null) (PropObjPos, PropRotY) = (mLogicObj.PropPosition, mLogicObj.PropRotYAngle);
        mloadFinishCb?.Invoke();
    }
    public virtual void ReleaseEngineObj()
    {
        // Dropped only here: ReleaseEngineRes alone keeps the callback for another load.
        mloadFinishCb = null;
        ReleaseEngineRes();
    }
    public virtual void ReleaseEngineRes()
    {
        // None lets LoadObjResource ask again.
        mLoadState = ELoadState.None;
        mEntityObj?.Destroy();
        mEntityObj = null;
    }
    /// <summary>The picture stays behind when its owner goes; whoever takes it destroys it.</summary>
    public Node? LeaveObj()
    {
        var left = mEntityObj;
        // Once forgotten here, the node escapes the Destroy in ReleaseEngineRes.
        mEntityObj = null;
        return left;
    }
    public virtual void UpdateFrame() { }
    public virtual void PlayAnimation(EAnimState state) { }
    public virtual void EnableAnimator(bool enable) { }
    public virtual void SetObjActive(bool isActive) { if (mEntityObj != null) mEntityObj.Active = isActive; }
    public virtual bool IsObjActive() => mEntityObj?.Active ?? false;

    public void SetParentObj(Node? parent, bool resetData) => mEntityObj?.SetParent(parent, resetData ? Keep.Nothing : Keep.World);
}
