using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The sounds of the interface: rows of the table AllSound.</summary>
public enum ESound : uint
{
    Click1 = 1001, Click2, Click3, RoomTap = 1010, Open, Close, DragRoleStart = 1021, DragRoleFinish, RecieveTask = 1031,
    BuildingStart = 1041, BuildingFinish, Alarm = 1100, RoleLv1, RoleLv2, RoomResGet, FightVictory, FightDefeat, RoomResReady, LessonStart, FastForward, PowerReady
}

/// <summary>One plain call for each sound of the interface. Returns the id of the sound, 0 when nothing plays.</summary>
public static class SoundHelper
{
    const double cBetweenReady = 10;                       // seconds; rooms that are ready together are heard once
    sealed class Records { public readonly Dictionary<ESound, RecordSound> All = []; public double NextReady; }
    static Dictionary<ESound, RecordSound> Known => App.Current.Single<Records>().All;

    /// <summary>Looks all sounds up, once the tables are there; before that nothing sounds.</summary>
    public static void InitAllUIRecord()
    {
        foreach (var row in Enum.GetValues<ESound>()) if (TableHelper.GetSoundRecord((uint)row) is { } record) Known[row] = record;
    }

    public static uint PlaySound_UIClick1() => _Play(ESound.Click1);
    /// <summary>Two knocks on wood: it can't be done, and a notice says why.</summary>
    public static uint PlaySound_UIClick2() => _Play(ESound.Click2);
    /// <summary>A heavy lever: the mode in which rooms are moved begins or ends.</summary>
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
    /// <summary>The ship's bell: somebody new, or something larger than before.</summary>
    public static uint PlaySound_UIRoleLvUp2() => _Play(ESound.RoleLv2);
    public static uint PlaySound_GetRes() => _Play(ESound.RoomResGet);
    public static uint PlaySound_RoomResReady()
    {
        var (records, now) = (App.Current.Single<Records>(), App.Current.Clock.RealNow);
        if (now < records.NextReady) return SoundUnitData.sErrorSoundID;
        records.NextReady = now + cBetweenReady;
        return _Play(ESound.RoomResReady);
    }
    public static uint PlaySound_LessonStart() => _Play(ESound.LessonStart);
    public static uint PlaySound_FastForward() => _Play(ESound.FastForward);
    /// <summary>Somebody in a fight is ready for the power skill, which waits for the captain's click.</summary>
    public static uint PlaySound_PowerReady() => _Play(ESound.PowerReady);
    public static uint PlaySound_FightVictory() => PlaySfxSoundByTableID((uint)ESound.FightVictory);
    public static uint PlaySound_FightDefeat() => PlaySfxSoundByTableID((uint)ESound.FightDefeat);

    /// <summary>Any row of the table.</summary>
    public static uint PlaySfxSoundByTableID(uint soundId) => _Play(TableHelper.GetSoundRecord(soundId));
    static uint _Play(ESound row) => _Play(Known.GetValueOrDefault(row));
    static uint _Play(RecordSound? record) => record == null ? 0 : SoundSystem.Instance.PlayUISfxSound(record.SoundResName, record.UseSoundVolume, 0, 0);
}
