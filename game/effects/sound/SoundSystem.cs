/*
 * Takes the calls for music and sounds through one shared Instance, but holds no state: the
 * methods that play and return an id return 0, and the rest have empty bodies. A caller can
 * therefore stop, pause or switch sounds in any order, even when nothing was started.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum ESoundType { EST_None, EST_Background, EST_SFX, EST_UI, EST_Tank }

/// <summary>Everything the player hears: one piece of music at a time, and up to ten sounds beside it.</summary>
public class SoundSystem : GameSystemBase
{
    public const uint cLoginUISoundID = 1;
    public static SoundSystem Instance => App.Current.Single<SoundSystem>();

    public void PlayBgmByTableID(uint soundId) { }
    public uint PlayBGMExclusive(string path, float volume, float fadeIn, float fadeOut, float exclusiveFadeOut) => 0;
    public void StopBGM() { }
    public void PauseBGM() { }
    public void EnableSound(bool open) { }
    public void EnableSfxSound(bool open) { }
    /// <summary>
    /// Is a constant, so it does not depend on what EnableSfxSound or EnableSound was given before.
    /// </summary>
    public bool IsEnableSfcSound() => true;
    public uint PlaySFXSoundByTableID(uint soundId) => 0;
    public uint PlaySkillSfxSound(string path, float volume, float fadeIn, float fadeOut) => 0;
    public uint PlayUISfxSound(string path, float volume, float fadeIn, float fadeOut) => 0;
    public uint PlaySfxSound(string path, float volume, Vector3 worldPos, float fadeIn, float fadeOut) => 0;
    public void StopSfxByID(uint soundId, float fadeOut) { }
    public void StopSfxByName(string clipName, float fadeOut) { }
    public void StopSfx(float fadeOut) { }
    public void StopAllSound() { }
    public void DestroySfx() { }
}
