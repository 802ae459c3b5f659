/*
 * Carries a usable thing from its map data to its removal. InitInitObjectData stores the data and
 * builds the engine object; when the model has loaded, the callback names it, hangs it under the
 * root of InitObjectSystem and registers it for touches. A tap is passed to DealInteractive with
 * the nearest living character, and a kind that calls _SendPickUpItemCmd there informs whoever set
 * PickUp. Removal ends in the flag PropIsNeedDelete, which a subclass can delay by overriding
 * StartRemoveShow.
 */
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>A thing that lies or stands somewhere and can be used.</summary>
public abstract partial class InitObjectBase : DymanicObj
{
    protected stMapObjectData? mInitObjData;
    protected uint mInteractivePlayerID;                   // who has used it last

    protected InitObjectBase(EInitObjectType type) => (mObjType, PropInitType) = (EObjectType.InitObj, type);

    public EInitObjectType PropInitType { get; private set; }
    public Action<InitObjectBase>? PickUp { get; set; }    // whoever has put it there hears that somebody reaches for it
    public uint InteractivePlayerID => mInteractivePlayerID;
    /// <summary>
    /// Gives 0 before the data has come and again after ClearObjData.
    /// </summary>
    public virtual uint GetObjectId() => mInitObjData?.dwObjectID ?? 0;
    public bool IsLoadInitObjFinish() => IsLoadObjResFinish();
    public bool IsCanReclaim => PropIsNeedDelete;

    // ---- its life
    public override void InitObj() => mEngObj = new EngineInitObj { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
    public virtual void InitInitObjectData(stMapObjectData data)
    {
        mTempID = data.dwMapObjectTempID;
        // Stored before InitObj, so that the data is there for whatever the loading calls.
        mInitObjData = data;
        InitObj();
    }
    public virtual void RefreshObjData(stMapObjectData data) => mInitObjData = data;
    protected override void _OnObjResLoadFinish()
    {
        mEngObj!.PropObjectName = $"{PropName}_{PropTempID}";
        mEngObj.SetParentObj(InitObjectSystem.Instance.PropInitObjectRoot, false);
        // A model without a WidgetReference is still named and placed, but is not registered for
        // touches.
        if (mEngObj.PropSceneObject?.Get<WidgetReference>() is not { } touch) return;
        touch.SetReference(EWidgetReference.InitObj, this);
        InputSystem.Instance.AddAreaGestureWidget(touch, 0);             // before people and the room behind
    }
    public override void ClearObjData()
    {
        base.ClearObjData();
        (mInitObjData, PickUp, PropInitType) = (null, null, EInitObjectType.None);
    }

    // ---- what happens to it
    /// <summary>The nearest person uses it.</summary>
    public override void OnWidgetTap()
    {
        // Squared distances sort the same way as real ones and need no root.
        float Way(Character one) => System.Numerics.Vector3.DistanceSquared(one.PropPosition, PropPosition);
        // Without a scene, or with nobody alive in it, the tap does nothing.
        if (MainSceneSystem.Instance.GetCurScene()?.GetAllCharacters().Where(one => !one.IsDead()).MinBy(Way) is { } nearest)
            DealInteractive(nearest.PropTempID);
    }
    public virtual void DealInteractive(uint charID) => mInteractivePlayerID = charID;
    public virtual void FinishInteractive() { }
    public virtual void EnterInitZone(Character who) { }
    public virtual void LeaveInitZone(Character who) { }
    protected void _SendPickUpItemCmd() => PickUp?.Invoke(this);

    /// <summary>It is taken or gone.</summary>
    public virtual void StartRemoveShow(uint initCharID) => _FinishRemoveShow();
    protected virtual void _FinishRemoveShow() => PropIsNeedDelete = true;

    public void PlayInitObjAnim(int tarParam) => (mEngObj as EngineInitObj)?.PlayInitObjAnim(tarParam);
}
