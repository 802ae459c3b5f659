/*
 * Answers each interface sound with 0 and keeps no state, so the calls need no order and no setup.
 * The two fight results hand their table ids, 1104 and 1105, to PlaySfxSoundByTableID, which
 * returns 0 as well. Callers must therefore take 0 as an ordinary answer and not wait for a sound
 * to end.
 */
namespace Orvelund.Game;

/// <summary>One plain call for each sound of the interface. Returns the id of the sound, 0 when nothing plays.</summary>
public static class SoundHelper
{
    public static void InitAllUIRecord() { }

    public static uint PlaySound_UIClick1() => 0;
    public static uint PlaySound_UIClick2() => 0;
    public static uint PlaySound_UIClick3() => 0;
    public static uint PlaySound_UIRoomTap() => 0;
    public static uint PlaySound_UIOpen() => 0;
    public static uint PlaySound_UIClose() => 0;
    public static uint PlaySound_UIRoleStartDrag() => 0;
    public static uint PlaySound_UIRoleEndDrag() => 0;
    public static uint PlaySound_UIRecieveTask() => 0;
    public static uint PlaySound_UIBuildStart() => 0;
    public static uint PlaySound_UIBuildFinish() => 0;
    public static uint PlaySound_UIAlarm() => 0;
    public static uint PlaySound_UIRoleLvUp1() => 0;
    public static uint PlaySound_UIRoleLvUp2() => 0;
    public static uint PlaySound_GetRes() => 0;
    public static uint PlaySound_FightVictory() => PlaySfxSoundByTableID(1104);
    public static uint PlaySound_FightDefeat() => PlaySfxSoundByTableID(1105);
    public static uint PlaySfxSoundByTableID(uint soundId) => 0;
}
