namespace Orvelund.Game;

/// <summary>The copy of a dweller that hangs on the finger and tells what he would make in the room below.</summary>
public sealed class DragDweller : ObjectBase
{
    UIDragDwellerMono? mUIDragDwellerMono;
    (DwellerActor Who, Room Where)? mState;                // also while the copy is still on its way

    public DragDweller() => mObjType = EObjectType.DragDweller;

    public override void InitObj() => mEngObj = new EngineAvatar { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
    public void InitDragDweller(uint roleID) { if (TableHelper.GetRoleInfoRecord(roleID) is { } record) LoadObjResource(record.DragModelResPath); }

    protected override void _OnObjResLoadFinish()
    {
        mUIDragDwellerMono = UIDragDwellerMono.Create((EngineAvatar)mEngObj!);
        if (mUIDragDwellerMono == null) LoggerHelper.Error("拖拽角色的UI部分异常！");
        _ShowState();
        PropRotYAngle = 180;                               // faces the player
        PlayAnim(EAnimState.Dragged);
    }

    public override void ClearObjData()
    {
        base.ClearObjData();
        mUIDragDwellerMono?.Node.Destroy();
        mUIDragDwellerMono = null;
    }

    public void ShowDwellerState(DwellerActor dweller, Room room) { mState = (dweller, room); _ShowState(); }
    public void HideDwellerState() { mState = null; _ShowState(); }
    void _ShowState()
    {
        if (mState is { } state) mUIDragDwellerMono?.ShowDragDwellerState(state.Who, state.Where); else mUIDragDwellerMono?.HideDragDwellerState();
    }
}
