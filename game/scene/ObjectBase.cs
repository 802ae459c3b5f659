using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The logic side of everything that lives in a scene: its id, kind, place and yaw. What the player sees of it hangs on the engine wrapper;
/// without one every visual operation does nothing.
/// </summary>
public abstract partial class ObjectBase
{
    public const uint cNoID = uint.MaxValue;

    protected uint mTempID = cNoID;
    protected EngineBase? mEngObj;
    protected EObjectType mObjType;
    protected bool mIsNeedDelete;
    protected string mObjName = "";
    protected Vector3 mCurPostion;
    protected float mCurRotYAngle;

    public uint PropTempID { get => mTempID; set => mTempID = value; }
    public bool PropIsNeedDelete { get => mIsNeedDelete; set => mIsNeedDelete = value; }       // its scene removes it after the next pass
    public string PropName { get => mObjName; set => mObjName = value; }
    public EngineBase? PropEngineObj { get => mEngObj; set => mEngObj = value; }
    public EObjectType PropObjType => mObjType;

    public Vector3 PropPosition
    {
        get => mCurPostion;
        set { mCurPostion = value; if (mEngObj != null) mEngObj.PropObjPos = value; }
    }
    public float PropRotYAngle
    {
        get => mCurRotYAngle;
        set { if (mEngObj != null) mEngObj.PropRotY = mCurRotYAngle = value; }
    }

    public virtual void InitObj() { }
    public virtual void ClearObjData()
    {
        (mTempID, mIsNeedDelete, mObjName, mCurPostion, mCurRotYAngle, PropHeadboardID) = (cNoID, false, "", Vector3.Zero, 0, 0);
        mEngObj?.ReleaseEngineObj();
        mEngObj = null;
    }
    public virtual void RunFrame() => mEngObj?.UpdateFrame();

    /// <summary>Asks for the model at the first call; true once it stands in the scene.</summary>
    public virtual bool LoadObjResource(string resName)
    {
        if (mEngObj == null) { LoggerHelper.Error("没有引擎对象，严重错误！"); return false; }
        if (mEngObj.PropCurLoadState == ELoadState.None) mEngObj.LoadEngineObj(resName);
        return mEngObj.PropCurLoadState == ELoadState.LoadFinish;
    }
    protected virtual void _OnObjResLoadFinish() { }
    public virtual void SetObjActive(bool isActive) => mEngObj?.SetObjActive(isActive);
    public virtual bool IsObjActive() => mEngObj?.IsObjActive() ?? false;
    public virtual void OnWidgetTap() { }
    public virtual void OnWidgetDoubleTap() { }

    public void SetObjScale(float scale) => mEngObj?.SetScale(scale);

    public bool IsCreateObj() => mEngObj is { PropCurLoadState: not ELoadState.None };
    public bool IsLoadObjResFinish() => mEngObj is { PropCurLoadState: ELoadState.LoadFinish };
    public void PlayAnim(EAnimState state) => mEngObj?.PlayAnimation(state);
    public void EnableAnimator(bool enable) => mEngObj?.EnableAnimator(enable);
    /// <summary>The pointer rests on it: it lights up.</summary>
    public bool IsPointed => InputSystem.Instance.PointedObject == this;
    public void SetParent(Node? parent) => mEngObj?.SetParentObj(parent, true);
}
