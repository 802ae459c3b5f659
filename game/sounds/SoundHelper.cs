using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One plain call for each sound of the interface. Returns the id of the sound, 0 when nothing plays.</summary>
public static class SoundHelper
{
    enum Row
    {
        Click1 = 1001, Notice, Click3, RoomTap = 1010, Open, Close, DragRoleStart = 1021, DragRoleFinish, RecieveTask = 1031,
        BuildingStart = 1041, BuildingFinish, Alarm = 1100, RoleLv1, RoleLv2, RoomResGet
    }
    sealed class Records { public readonly Dictionary<Row, RecordSound> All = []; }
    static Dictionary<Row, RecordSound> Known => App.Current.Single<Records>().All;

    /// <summary>Once, when the tables are there; before it nothing sounds.</summary>
    public static void InitAllUIRecord()
    {
        foreach (var row in Enum.GetValues<Row>()) if (TableHelper.GetSoundRecord((uint)row) is { } record) Known[row] = record;
    }

    public static uint PlaySound_UIClick1() => _Play(Row.Click1);
    public static uint PlaySound_UINotice() => _Play(Row.Notice);
    public static uint PlaySound_UIClick3() => _Play(Row.Click3);
    public static uint PlaySound_UIRoomTap() => _Play(Row.RoomTap);
    public static uint PlaySound_UIOpen() => _Play(Row.Open);
    public static uint PlaySound_UIClose() => _Play(Row.Close);
    public static uint PlaySound_UIRoleStartDrag() => _Play(Row.DragRoleStart);
    public static uint PlaySound_UIRoleEndDrag() => _Play(Row.DragRoleFinish);
    public static uint PlaySound_UIRecieveTask() => _Play(Row.RecieveTask);
    public static uint PlaySound_UIBuildStart() => _Play(Row.BuildingStart);
    public static uint PlaySound_UIBuildFinish() => _Play(Row.BuildingFinish);
    public static uint PlaySound_UIAlarm() => _Play(Row.Alarm);
    public static uint PlaySound_UIRoleLvUp1() => _Play(Row.RoleLv1);
    public static uint PlaySound_UIRoleLvUp2() => _Play(Row.RoleLv2);
    public static uint PlaySound_GetRes() => _Play(Row.RoomResGet);
    public static uint PlaySound_FightVictory() => SoundSystem.Instance.PlaySFXSoundByTableID(1104);
    public static uint PlaySound_FightDefeat() => SoundSystem.Instance.PlaySFXSoundByTableID(1105);

    static uint _Play(Row row) =>
        Known.TryGetValue(row, out var record) ? SoundSystem.Instance.PlaySkillSfxSound(record.SoundResName, record.UseSoundVolume, 0, 0) : 0;
}
