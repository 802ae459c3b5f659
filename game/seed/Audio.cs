/*
 * Looks up a sound's row by id and plays it in the looping or the effects group.
 */
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Plays sounds by their row in the table AllSound.</summary>
public sealed class Audio
{
    public static Audio Instance => App.Current.Single<Audio>();

    public readonly SoundGroup Music = new() { Decibel = -7 }, Effects = new();

    public Voice? Play(int id)
    {
        var row = Tables.Of<AllSound>()[id];
        // Drops everything up to the first colon; without one, IndexOf gives -1 and the whole name
        // stays.
        var sound = App.Current.Assets.Get<Sound>(row.SoundResName[(row.SoundResName.IndexOf(':') + 1)..]);
        return sound == null ? null : App.Current.Voices.Play(sound, row.ByteLoop ? Music : Effects, row.SoundVolume / 100f);
    }
}
