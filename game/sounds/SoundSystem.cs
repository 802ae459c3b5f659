using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum ESoundType { EST_None, EST_Background, EST_SFX, EST_UI, EST_Tank }

/// <summary>
/// Everything the player hears, by the row in the table of sounds: one piece of music at a time, up to ten sounds beside it, and below them the sea.
/// Ids tell which sound to stop; 0 means that nothing plays.
/// </summary>
public class SoundSystem : GameSystemBase
{
    public const string cAudioMixerResName = "AudioMixer:MainSoundMixer.mixer";
    public const float cDefaultBgmMixerVolum = -7;
    public const float cOffTime = 0.05f;                   // seconds; a sound that breaks off clicks
    public const uint cLoginUISoundID = 1, cSeaSoundID = 100;
    public static SoundSystem Instance => App.Current.Single<SoundSystem>();

    readonly Dictionary<string, Sound> mDicBgmAudioPool = [], mDicSfxAudioPool = [];
    Node? mSoundMgrObj;
    BgSoundMgrMono? mBgSoundMgr, mSeaMgr;
    SFXSoundMgrMono? mSfxSoundMgr;
    Mixer? mAllAudioMixer;
    SoundGroup? mBgmMixer;
    float mCurAudioMixerVolume;
    uint mCurBgmRecordID, mSoundIDCounter = 1;
    bool mSoundEnable = true, mSfxSoundEnable = true;

    public override void SysInitial()
    {
        base.SysInitial();
        mSoundMgrObj = new Node("SoundMgr", App.Current.Keep);
        mBgSoundMgr = new Node("BgSoundObj", mSoundMgrObj).Add<BgSoundMgrMono>();
        mSfxSoundMgr = new Node("SfxSoundObj", mSoundMgrObj).Add<SFXSoundMgrMono>();
    }

    public override void PreloadRes()
    {
        base.PreloadRes();
        ResourceSystem.Instance.LoadAudioMixerRes(cAudioMixerResName, mSoundMgrObj, mixer =>
        {
            if (mixer == null) return;
            (mAllAudioMixer, mBgmMixer) = (mixer, mixer.Groups.GetValueOrDefault("SoundBgm"));
            UserDefaultMixer();
        });
        mSeaMgr = new Node("SeaObj", mSoundMgrObj).Add<BgSoundMgrMono>(sea => sea.Kind = ESoundType.EST_SFX);
        _PlaySea();
    }

    public override void SysFinalize()
    {
        base.SysFinalize();
        ClearAllPool();
    }

    // ---- music
    public void PlayBgmByTableID(uint soundId)
    {
        if (TableHelper.GetSoundRecord(soundId) is not { } record) return;
        mCurBgmRecordID = soundId;                         // also while music is off: it begins when the player switches it on
        if (mBgSoundMgr?.IsPlaying(record.SoundResName) != true) PlayBGMExclusive(record.SoundResName, record.UseSoundVolume, 1, 0, 1);
    }
    public uint PlayBGMExclusive(string path, float volume, float fadeIn, float fadeOut, float exclusiveFadeOut) =>
        mSoundEnable && path != "" && mBgSoundMgr is { } mgr ? mgr.PlayExclusive(path, volume, fadeIn, fadeOut, exclusiveFadeOut) : 0;
    public void StopBGM(float fadeOut = 0) => mBgSoundMgr?.Stop(fadeOut);
    public void PauseBGM() => mBgSoundMgr?.Pause(0);
    public void EnableSound(bool open)
    {
        mSoundEnable = open;
        if (open && mCurBgmRecordID == 0) return;          // the theme of the start movie plays on
        StopBGM(open ? 0 : cOffTime);
        LeftAt.Clear();                                    // whoever switches music on hears it from its beginning
        if (open) PlayBgmByTableID(mCurBgmRecordID);
    }

    // ---- sounds
    public void EnableSfxSound(bool open)
    {
        mSfxSoundEnable = open;
        if (open) { _PlaySea(); return; }
        mSeaMgr?.Stop(1);
        StopSfx(cOffTime);                                 // an alarm doesn't ring on
    }
    /// <summary>Waves along the hull, quiet and everywhere: when nothing else sounds, the ship is still there.</summary>
    void _PlaySea()
    {
        if (mSfxSoundEnable && mSeaMgr != null && TableHelper.GetSoundRecord(cSeaSoundID) is { } sea && !mSeaMgr.IsPlaying(sea.SoundResName))
            mSeaMgr.PlayExclusive(sea.SoundResName, sea.UseSoundVolume, 3, 0, 1);
    }
    public bool IsEnableSfcSound() => mSfxSoundEnable;
    public uint PlaySFXSoundByTableID(uint soundId) =>
        TableHelper.GetSoundRecord(soundId) is { } record ? PlaySkillSfxSound(record.SoundResName, record.UseSoundVolume, 0, 0) : 0;
    public uint PlaySkillSfxSound(string path, float volume, float fadeIn, float fadeOut) =>
        mSfxSoundEnable && path != "" && mSfxSoundMgr is { } mgr ? mgr.PlaySound(path, volume, fadeIn, fadeOut, 0) : 0;
    public uint PlayUISfxSound(string path, float volume, float fadeIn, float fadeOut) => PlaySkillSfxSound(path, volume, fadeIn, fadeOut);
    /// <summary>A sound at a place. All places are equally near: the captain hears the whole ship.</summary>
    public uint PlaySfxSound(string path, float volume, Vector3 worldPos, float fadeIn, float fadeOut) => PlaySkillSfxSound(path, volume, fadeIn, fadeOut);
    public void StopSfxByID(uint soundId, float fadeOut) => mSfxSoundMgr?.StopByID(soundId, fadeOut);
    public void StopSfxByName(string clipName, float fadeOut) => mSfxSoundMgr?.StopByName(clipName, fadeOut);
    public void StopSfx(float fadeOut) => mSfxSoundMgr?.StopAllSfx(fadeOut);
    public void StopAllSound() { StopBGM(); StopSfx(0); }
    public void DestroySfx() => mSfxSoundMgr?.DestroyAll();

    // ---- what the sound units ask for
    internal readonly Dictionary<string, float> LeftAt = [];             // where music with verses goes on, by its path
    /// <summary>The music of the start movie, with which the login screen goes on.</summary>
    public Voice? Theme { internal get; set; }
    /// <summary>Ids grow with every sound of both players.</summary>
    internal uint NextSoundID()
    {
        if (mSoundIDCounter == 0) mSoundIDCounter = 1;
        return mSoundIDCounter++;
    }

    /// <summary>Which part of the mixer a sound plays through; nothing until the mixer is there.</summary>
    internal SoundGroup? GetOutput(Sound sound) => mAllAudioMixer?.Of(sound.Name);

    /// <summary>Gives a known sound within the call, others when they are loaded; a missing one ends in the callback with nothing.</summary>
    public Sound? GetAudioSource(string path, ESoundType type, Action<Sound?> callback)
    {
        if (_Pool(type) is not { } pool) return null;
        if (pool.TryGetValue(path, out var known)) { callback(known); return known; }
        ResourceSystem.Instance.LoadAudio(path, type == ESoundType.EST_Background ? mBgSoundMgr : mSfxSoundMgr, sound =>
        {
            callback(sound);
            if (sound != null) pool.TryAdd(path, sound);
        });
        return null;
    }
    public void RemoveAudioSource(string path, ESoundType type) => _Pool(type)?.Remove(path);
    public void ClearAllSFX() => mDicSfxAudioPool.Clear();
    public void ClearAllBgSound() => mDicBgmAudioPool.Clear();
    public void ClearAllPool() { ClearAllSFX(); ClearAllBgSound(); }
    Dictionary<string, Sound>? _Pool(ESoundType type) => type switch
    {
        ESoundType.EST_Background => mDicBgmAudioPool,
        ESoundType.EST_SFX or ESoundType.EST_UI => mDicSfxAudioPool,
        _ => null
    };

    // ---- loudness of the music, in decibels
    public void UserDefaultMixer()
    {
        if (mCurAudioMixerVolume == cDefaultBgmMixerVolum) return;
        mCurAudioMixerVolume = cDefaultBgmMixerVolum;
        if (mBgmMixer != null) mBgmMixer.Decibel = cDefaultBgmMixerVolum;
    }
    public void AddBgmMixerVolume() { if (mBgmMixer != null) mBgmMixer.Decibel += 0.5f; }
    public void SubBgmMixerVolume() { if (mBgmMixer != null) mBgmMixer.Decibel -= 0.5f; }
    public float GetCurBgmMixerVolume() => mBgmMixer?.Decibel ?? 10000;
}
