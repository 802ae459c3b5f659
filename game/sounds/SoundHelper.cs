using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The sounds of the interface: rows of the table AllSound.</summary>
public enum ESound : uint
{
    Click1 = 1001, Notice, Click3, RoomTap = 1010, Open, Close, DragRoleStart = 1021, DragRoleFinish, RecieveTask = 1031,
    BuildingStart = 1041, BuildingFinish, Alarm = 1100, RoleLv1, RoleLv2, RoomResGet, FightVictory, FightDefeat
}

/// <summary>One plain call for each sound of the interface. Returns the id of the sound, 0 when nothing plays.</summary>
public static class SoundHelper
{
    sealed class Records { public readonly Dictionary<ESound, RecordSound> All = []; }
    static Dictionary<ESound, RecordSound> Known => App.Current.Single<Records>().All;

    /// <summary>Once, when the tables are there; before it nothing sounds.</summary>
    public static void InitAllUIRecord()
    {
        foreach (var row in Enum.GetValues<ESound>()) if (TableHelper.GetSoundRecord((uint)row) is { } record) Known[row] = record;
    }

    public static uint PlaySound_UIClick1() => _Play(ESound.Click1);
    public static uint PlaySound_UINotice() => _Play(ESound.Notice);
    public static uint PlaySound_UIClick3() => _Play(ESound.Click3);
    public static uint PlaySound_UIRoomTap() => _Play(ESound.RoomTap);
    public static uint PlaySound_UIOpen() => _Play(ESound.Open);
    public static uint PlaySound_UIClose() => _Play(ESound.Close);
    public static uint PlaySound_UIRoleStartDrag() => _Play(ESound.DragRoleStart);
    public static uint PlaySound_UIRoleEndDrag() => _Play(ESound.DragRoleFinish);
    public static uint PlaySound_UIRecieveTask() => _Play(ESound.RecieveTask);
    public static uint PlaySound_UIBuildStart() => _Play(ESound.BuildingStart);
    public static uint PlaySound_UIBuildFinish() => _Play(ESound.BuildingFinish);
    public static uint PlaySound_UIAlarm() => _Play(ESound.Alarm);
    public static uint PlaySound_UIRoleLvUp1() => _Play(ESound.RoleLv1);
    public static uint PlaySound_UIRoleLvUp2() => _Play(ESound.RoleLv2);
    public static uint PlaySound_GetRes() => _Play(ESound.RoomResGet);
    public static uint PlaySound_FightVictory() => SoundSystem.Instance.PlaySFXSoundByTableID((uint)ESound.FightVictory);
    public static uint PlaySound_FightDefeat() => SoundSystem.Instance.PlaySFXSoundByTableID((uint)ESound.FightDefeat);

    static uint _Play(ESound row) =>
        Known.TryGetValue(row, out var record) ? SoundSystem.Instance.PlaySkillSfxSound(record.SoundResName, record.UseSoundVolume, 0, 0) : 0;
}
