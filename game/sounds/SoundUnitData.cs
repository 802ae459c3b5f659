/*
 * Carries one sound through request, loading, play, fade and stop, with a Voice doing the
 * sounding. InitUnitData asks SoundSystem for the file, and OnClipLoaded makes the voice, within
 * that call or later. PlayUnit starts nothing before that, and UpdateUnit has to run every frame
 * afterwards, for it moves the fades. Stop, pause and mute go through _FadeTo, which acts at once
 * or leaves the act in mFadeOutOp for the end of the fade.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One sound from the request to its end: it waits for its file, plays, fades and gives its place free.</summary>
public partial class SoundUnitData
{
    public const uint sErrorSoundID = 0;
    public enum EFadeOutOp { EFOO_None, EFOO_Stop, EFOO_Pause, EFOO_Mute }

    Voice? mAudio;
    RecordSound? mRecord;
    ESoundType mSoundType;
    EFadeOutOp mFadeOutOp;                                 // what follows the running fade
    /// <summary>
    /// mVolume is the full loudness, while the voice's own Volume is what a fade has reached.
    /// mFadeInTime and mFadeOutTime are as requested, the last two belong to the running fade.
    /// </summary>
    float mVolume = 1, mFadeInTime, mFadeOutTime, mFadeTime, mCurFadeTime;
    bool mIsInitMute, mIsFadeOuting, mFading;

    public uint PropSoundID { get; private set; }
    public string PropSoundPath { get; private set; } = "";
    public string PropSoundName => mAudio?.Sound.Name ?? "";
    public float PropDelayTime { get; private set; }
    public bool PropIsLoading { get; private set; }
    public bool PropIsStart { get; private set; }
    public bool PropIsStopped { get; private set; }
    /// <summary>
    /// True in any fade-out, also one that ends in a pause, in mute or with the sound's own end.
    /// </summary>
    public bool PropIsStoping => mFading && mIsFadeOuting;
    public bool IsHushed => mAudio is { Paused: true } or { Mute: true };

    public void InitUnitData(string sound, ESoundType type, float volume, float fadeIn, float fadeOut, float delay, bool mute)
    {
        (PropSoundPath, mSoundType, mIsInitMute) = (sound, type, mute);
        (PropIsLoading, PropIsStart, PropIsStopped) = (true, false, false);
        // A known sound calls OnClipLoaded before this returns, so path, type and flags must be
        // set above; it reads none of the values set below.
        SoundSystem.Instance.GetAudioSource(sound, type, OnClipLoaded);
        (mVolume, mFadeInTime, mFadeOutTime, PropDelayTime) = (volume, fadeIn, fadeOut, delay);
        PropSoundID = SoundSystem.Instance.NextSoundID();
    }

    public void OnClipLoaded(Sound? sound)
    {
        if (!PropIsLoading) return;                        // it was asked for twice, and plays already
        PropIsLoading = false;
        if (PropIsStopped) return;                         // somebody stopped it before its file came
        if (sound == null)
        {
            LoggerHelper.Error("No sound is named " + PropSoundPath);
            PropIsStopped = true;
            return;
        }
        mRecord = TableManager.sTableAllSound.Of(PropSoundPath);
        mAudio = SoundSystem.Instance.Theme is { Playing: true } theme && theme.Sound.Name == sound.Name ? theme : _Voice(sound);
    }
    /// <summary>
    /// A sway of 5 gives a pitch between 0.95 and 1.05, drawn anew for each voice.
    /// </summary>
    Voice _Voice(Sound sound) => new(sound)
    {
        Loop = mRecord is { IsLoop: true },
        Pitch = 1 + (mRecord?.PitchSway ?? 0) * 0.01f * (2 * Random.Shared.NextSingle() - 1),
        Chosen = mSoundType == ESoundType.EST_Background ? App.Current.Voices.Music : App.Current.Voices.Sounds
    };

    public void PlayUnit(float delay)
    {
        PropIsStart = true;
        if (mAudio is null or { Playing: true }) return;   // the theme of the start movie plays on
        mAudio.Mute = mIsInitMute;
        mAudio.Volume = _StartFade(mFadeInTime, false) ? 0 : mVolume;
        mAudio.Group = SoundSystem.Instance.GetOutput(mAudio.Sound);
        App.Current.Voices.Play(mAudio, delay, SoundSystem.Instance.LeftAt.GetValueOrDefault(PropSoundPath));
    }

    public void UpdateUnit()
    {
        if (mAudio == null) return;
        mAudio.Group ??= SoundSystem.Instance.GetOutput(mAudio.Sound);   // some are quicker than the mixer
        // A sound of 10 seconds with a fade-out of 2 begins to fade at 8.
        if (mFading) _UpdateFade();
        else if (mFadeOutTime > 0 && !mAudio.Loop && mAudio.Position >= mAudio.Sound.Length - mFadeOutTime) _StartFade(mFadeOutTime, true);
    }

    // ---- at once, or after a fade
    public void StopUnit(float fadeOut) => _FadeTo(EFadeOutOp.EFOO_Stop, fadeOut);
    public void PauseUnit(float fadeOut) => _FadeTo(EFadeOutOp.EFOO_Pause, fadeOut);
    public void MuteUnit(float fadeOut) => _FadeTo(EFadeOutOp.EFOO_Mute, fadeOut);
    public void NotMuteUnit() { if (mAudio is { Playing: true }) mAudio.Mute = false; }
    public void SetVolume(float volume)
    {
        // During a fade only the target changes; _UpdateFade multiplies by it in its next step.
        mVolume = volume;
        if (mAudio != null && !mFading) mAudio.Volume = volume;
    }

    /// <summary>Can be heard: not while it is paused, nor before its delay is over.</summary>
    bool _Sounds => mAudio is { Playing: true, Waiting: false };

    void _FadeTo(EFadeOutOp what, float time)
    {
        bool fades = _Sounds && _StartFade(time, true);    // what is silent needs no fade, and would never end one
        if (fades) mFadeOutOp = what; else _Do(what);
    }

    void _Do(EFadeOutOp what)
    {
        if (what == EFadeOutOp.EFOO_Stop) { PropIsStopped = true; ClearSoundUnit(false); }
        else if (mAudio is { Playing: true }) { if (what == EFadeOutOp.EFOO_Pause) mAudio.Paused = true; else mAudio.Mute = true; }
    }

    bool _StartFade(float time, bool down)
    {
        if (time <= 0) return false;
        (mFading, mIsFadeOuting, mFadeTime) = (true, down, time);
        // At volume 0.4 of 0.8, a fade-out of 2 seconds starts at second 1, so the loudness
        // doesn't jump and silence comes after one second more. A volume of 0 would divide by zero
        // and starts at 0.
        mCurFadeTime = down && mVolume > 0 ? time * (1 - mAudio!.Volume / mVolume) : 0;          // it may have faded in halfway only
        return true;
    }

    void _UpdateFade()
    {
        // The fade waits with a paused or delayed sound, so a fade-in isn't used up before
        // anything is heard.
        if (!_Sounds) return;
        mCurFadeTime += App.Current.Clock.Step;
        float share = Math.Min(mCurFadeTime / mFadeTime, 1);
        mAudio!.Volume = mVolume * (mIsFadeOuting ? 1 - share : share);
        if (share < 1) return;
        var (down, then) = (mIsFadeOuting, mFadeOutOp);
        (mFading, mIsFadeOuting, mFadeOutOp, mFadeTime, mCurFadeTime) = (false, false, EFadeOutOp.EFOO_None, 0, 0);
        if (down && then != EFadeOutOp.EFOO_None) _Do(then);
    }

    /// <param name="unload">forgets the file too</param>
    public void ClearSoundUnit(bool unload)
    {
        if (unload && mAudio != null) SoundSystem.Instance.RemoveAudioSource(PropSoundPath, mSoundType);
        // Has to come before Stop, while the position is known. With verses of 8 seconds, music
        // left at 19 goes on at 24; if it is just 24 long, the remainder is 0 and it begins anew.
        // PlayUnit reads the place from LeftAt.
        if (mAudio is { Position: > 0 } && mRecord is { VerseTime: > 0 })
        {
            float verse = mRecord.VerseTime * 0.001f;
            SoundSystem.Instance.LeftAt[PropSoundPath] = MathF.Ceiling(mAudio.Position / verse) * verse % mAudio.Sound.Length;
        }
        mAudio?.Stop();
        mAudio = null;
        (mVolume, mFadeInTime, mFadeOutTime, mFading, mFadeTime, mCurFadeTime, mFadeOutOp) = (1, 0, 0, false, 0, 0, EFadeOutOp.EFOO_None);
    }

    public float GetRemainLength() => mAudio == null ? 0 : mAudio.Sound.Length - mAudio.Position;
    /// <summary>
    /// Position 0 tells a voice that has ended from one paused midway, which keeps its place.
    /// </summary>
    public bool IsCanRemove() => !PropIsLoading && (PropIsStopped || PropIsStart && mAudio is null or { Playing: false, Position: 0 });
    /// <summary>
    /// True already in the last second, so that the next sound can overlap this one.
    /// </summary>
    public bool IsCanPlayNext() => !PropIsLoading && (IsCanRemove() || GetRemainLength() <= 1);
}
