using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>A thing with a row of its own in the table of things.</summary>
/// <param name="missing">what the log says when there is none; then nobody ever sees the thing</param>
public abstract partial class InitObjectRow(EInitObjectType type, string missing) : InitObjectBase(type)
{
    protected RecordInitObj? mCurInitObjRec;

    public override void InitInitObjectData(stMapObjectData data)
    {
        base.InitInitObjectData(data);
        _LoadByRow(data.dwObjectID);
    }
    protected void _LoadByRow(uint objectID)
    {
        mCurInitObjRec = TableHelper.GetInitObjRecord(objectID);
        if (mCurInitObjRec == null) { LoggerHelper.Error(missing + objectID); return; }
        PropName = mCurInitObjRec.InitName;
        LoadObjResource(mCurInitObjRec.ResName);
    }
}

/// <summary>A lamp that somebody left burning.</summary>
public sealed class InitObjectMark() : InitObjectRow(EInitObjectType.Mark, "神符物件ID在表中没找到： ")
{
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        SetObjScale(2);
    }
    public override void DealInteractive(uint charID)
    {
        base.DealInteractive(charID);
        _SendPickUpItemCmd();
    }
}

/// <summary>A jar of pickles.</summary>
public sealed class InitObjectPot() : InitObjectRow(EInitObjectType.Pot, "神符物件ID在表中没找到： ")
{
    const uint cOpenSound = 31;

    public override void DealInteractive(uint charID)
    {
        base.DealInteractive(charID);
        _SendPickUpItemCmd();
        SoundSystem.Instance.PlaySFXSoundByTableID(cOpenSound);
    }
}

/// <summary>Stands in the way.</summary>
public sealed class InitObjectObstrcut() : InitObjectRow(EInitObjectType.Obstruct, "神符物件ID在表中没找到： ");

/// <summary>A way to another map.</summary>
public sealed class InitObjectTeleport() : InitObjectRow(EInitObjectType.Teleport, "交互物件ID在表中没找到： ")
{
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        LoggerHelper.Debug($"传送门位置： {PropPosition}");
    }
}
