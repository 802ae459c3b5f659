/*
 * Keeps a list of sound units whose order is the order of play. PlaySound only enters a unit;
 * OnFrame starts it once it has loaded and hands over to the next one near its end. Stop drops
 * units that end at once and leaves fading ones in the list, where OnFrame updates and finally
 * removes them. PropIsPlaying gates OnFrame, so it must be true while any unit still needs frames.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Plays long pieces, the music and the sea: one at a time for whoever asks so.
/// What is asked for in the last second of another follows without a gap.
/// </summary>
public class BgSoundMgrMono : Component, IFrame
{
    readonly List<SoundUnitData> mBGMDataList = [];
    public ESoundType Kind = ESoundType.EST_Background;
    public bool PropIsPlaying { get; private set; }
    public bool IsPlaying(string sound) =>
        mBGMDataList.Exists(unit => unit.PropSoundPath == sound && unit is { PropIsStopped: false, PropIsStoping: false, IsHushed: false });

    public uint PlaySound(string sound, float volume, float fadeIn, float fadeOut)
    {
        PropIsPlaying = true;
        var unit = mBGMDataList.Find(u => u.PropSoundPath == sound);
        // A path that is already listed reuses its unit at its old place, so the list holds one
        // entry for each path.
        if (unit == null) mBGMDataList.Add(unit = new SoundUnitData()); else unit.ClearSoundUnit(false);
        unit.InitUnitData(sound, Kind, volume, fadeIn, fadeOut, 0, false);
        return unit.PropSoundID;
    }

    public uint PlayExclusive(string sound, float volume, float fadeIn, float fadeOut, float exclusiveFadeOut)
    {
        Stop(exclusiveFadeOut);
        return PlaySound(sound, volume, fadeIn, fadeOut);
    }

    public void Stop(float fadeOut)
    {
        for (int i = 0; i < mBGMDataList.Count; i++)
        {
            var unit = mBGMDataList[i];
            if (!unit.PropIsStart) unit.StopUnit(0);
            else if (!unit.PropIsStoping || fadeOut <= SoundSystem.cOffTime) unit.StopUnit(fadeOut);
            if (!unit.PropIsStopped) continue;
            unit.ClearSoundUnit(false);
            // Stepping back keeps the unit that moves into this place from being skipped.
            mBGMDataList.RemoveAt(i--);
        }
        PropIsPlaying = mBGMDataList.Count > 0;            // what still fades needs its frames
    }
    public void Pause(float fadeOut) { foreach (var unit in mBGMDataList) unit.PauseUnit(fadeOut); }
    public void Mute(float fadeOut) { foreach (var unit in mBGMDataList) unit.MuteUnit(fadeOut); }

    public void OnFrame()
    {
        if (!PropIsPlaying) return;
        for (int i = 0; i < mBGMDataList.Count; i++)
        {
            var unit = mBGMDataList[i];
            unit.UpdateUnit();
            // A loading unit is passed over and not waited for, so a later one that is ready can
            // start before it.
            if (unit.PropIsLoading) continue;
            if (!unit.PropIsStart && !unit.PropIsStopped) { unit.PlayUnit(0); break; }
            if (i + 1 == mBGMDataList.Count || !unit.IsCanPlayNext()) continue;
            var next = mBGMDataList[i + 1];
            // The remaining length is passed as the delay: with 0.8 seconds left, the next piece
            // is started 0.8 seconds ahead. The PropIsStart test keeps later frames from starting
            // it again.
            if (next is { PropIsStart: false, PropIsLoading: false }) next.PlayUnit(unit.GetRemainLength());
            break;
        }
        // Running backwards lets RemoveAt shift only units that were already checked.
        for (int i = mBGMDataList.Count - 1; i >= 0; i--)
            if (mBGMDataList[i].IsCanRemove()) { mBGMDataList[i].ClearSoundUnit(true); mBGMDataList.RemoveAt(i); }
    }

    protected override void OnDestroy()
    {
        foreach (var unit in mBGMDataList) unit.ClearSoundUnit(true);
        mBGMDataList.Clear();
    }
}
