/*
 * Shows a chest open or shut according to pickTag in its data, first when the model has loaded and
 * then at each refresh.
 */
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>A chest. It stays open when somebody has been there.</summary>
public sealed partial class InitObjectChest() : InitObjectRow(EInitObjectType.Chest, "宝箱物件ID在表中没找到： ")
{
    const uint cOpenSound = 32;

    public bool IsOpen => mInitObjData is { pickTag: 1 };

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        _CalTriggerState();
    }
    public override void RefreshObjData(stMapObjectData data)
    {
        base.RefreshObjData(data);
        // Earlier there is no model to animate; _OnObjResLoadFinish catches up with the newest
        // data.
        if (IsLoadInitObjFinish()) _CalTriggerState();
    }
    void _CalTriggerState() => PlayInitObjAnim(IsOpen ? 1 : 0);

    public override void DealInteractive(uint charID)
    {
        base.DealInteractive(charID);
        // The sound depends on pickTag 0, the command below doesn't.
        if (mInitObjData is { pickTag: 0 }) SoundSystem.Instance.PlaySFXSoundByTableID(cOpenSound);
        _SendPickUpItemCmd();
    }
}
