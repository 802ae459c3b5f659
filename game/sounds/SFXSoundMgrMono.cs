/*
 * Holds the sounds that are live and a pool of finished units for reuse. PlaySound only enters a
 * unit and returns its id; OnFrame starts it once loaded, updates it from the following frame on,
 * and moves it to the pool when it can be removed. The stop calls all end in _Stop, which frees
 * the place at once if the unit has stopped and otherwise leaves the fade to OnFrame.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays all sounds that are no music, ten at once at most.</summary>
public class SFXSoundMgrMono : Component, IFrame
{
    public const int sMaxHasSfxNum = 10;
    const float cCut = 0.1f;                               // seconds; a sound that breaks off clicks
    readonly List<SoundUnitData> mSfxDataList = [];
    readonly Stack<SoundUnitData> mSfxPoolList = [];
    public bool PropIsPlaying => mSfxDataList.Count > 0;

    public uint PlaySound(string sound, float volume, float fadeIn, float fadeOut, float delay)
    {
        // Units that are loading, delayed or fading count too. An eleventh request is dropped, not
        // queued, and the caller gets the error id.
        if (mSfxDataList.Count >= sMaxHasSfxNum) return SoundUnitData.sErrorSoundID;
        if (!mSfxPoolList.TryPop(out var unit)) unit = new SoundUnitData();
        mSfxDataList.Add(unit);
        unit.InitUnitData(sound, ESoundType.EST_SFX, volume, fadeIn, fadeOut, delay, false);
        return unit.PropSoundID;
    }

    /// <summary>
    /// Backwards, because _Stop may remove the unit at i.
    /// </summary>
    public void StopAllSfx(float fadeOut) { for (int i = mSfxDataList.Count - 1; i >= 0; i--) _Stop(i, fadeOut); }
    /// <summary>
    /// FindIndex gives -1 for an id that is no longer listed, and _Stop ignores that, so a late
    /// stop does no harm.
    /// </summary>
    public void StopByID(uint soundId, float fadeOut) => _Stop(mSfxDataList.FindIndex(u => u.PropSoundID == soundId), fadeOut);
    /// <summary>
    /// When a clip sounds twice, this stops only the first one in the list.
    /// </summary>
    public void StopByName(string clipName, float fadeOut) => _Stop(mSfxDataList.FindIndex(u => u.PropSoundName == clipName), fadeOut);
    public void Pause(float fadeOut) { foreach (var unit in mSfxDataList) unit.PauseUnit(fadeOut); }
    public void Mute(float fadeOut) { foreach (var unit in mSfxDataList) unit.MuteUnit(fadeOut); }
    public void DestroyAll()
    {
        StopAllSfx(cCut);
        SoundSystem.Instance.ClearAllSFX();
    }

    void _Stop(int index, float fadeOut)
    {
        if (index < 0) return;
        mSfxDataList[index].StopUnit(fadeOut);
        if (mSfxDataList[index].PropIsStopped) mSfxDataList.RemoveAt(index);       // its place is free at once
    }

    public void OnFrame()
    {
        for (int i = 0; i < mSfxDataList.Count; i++)
        {
            var unit = mSfxDataList[i];
            // PropIsStopped is tested as well, so a unit stopped before it began goes on to
            // removal and is not started.
            if (!unit.PropIsLoading && !unit.PropIsStart && !unit.PropIsStopped) { unit.PlayUnit(unit.PropDelayTime); continue; }
            unit.UpdateUnit();
            if (!unit.IsCanRemove()) continue;
            unit.ClearSoundUnit(false);
            mSfxPoolList.Push(unit);
            // The next unit slides into this place, so the index steps back to visit it in the
            // same frame.
            mSfxDataList.RemoveAt(i--);
        }
    }

    protected override void OnDestroy() => DestroyAll();
}
