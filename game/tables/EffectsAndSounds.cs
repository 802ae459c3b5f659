namespace Orvelund.Game;

/// <summary>A visual effect and how it is shown.</summary>
public sealed class RecordEffect : RecordBase
{
    public uint EffectID;
    public string EffectResName = "";
    public uint EffectSlot;                                // the place on a person; 0 stands free in the world
    public uint EffectLastTime;                            // milliseconds; 0 goes on until it is removed
}

public sealed class TableAllEffect() : UniqueTable<RecordEffect, uint>("AllEffect", row => row.EffectID)
{
    public List<RecordEffect> AllEffectRecord => Rows;
}

/// <summary>A sound and how it is played.</summary>
public sealed class RecordSound : RecordBase
{
    public uint SoundID;
    public string SoundResName = "";
    public uint SoundVolume;                               // percent
    public byte ByteLoop, Byte3DSound;
    public uint PitchSway;                                 // percent by which each playing is higher or lower: for blows, which come by the dozen
    public uint VerseTime;                                 // milliseconds; such music goes on with its next verse when it comes back, others begin anew
    public float UseSoundVolume = 1;
    public bool IsLoop, Is3DSound;

    public override void DealRecordData() => (UseSoundVolume, IsLoop, Is3DSound) = (SoundVolume * 0.01f, ByteLoop == 1, Byte3DSound == 1);
}

public sealed class TableAllSound() : UniqueTable<RecordSound, uint>("AllSound", row => row.SoundID)
{
    public List<RecordSound> AllSoundRecord => Rows;

    /// <summary>How a file is played, for whoever asks for it without a row.</summary>
    public RecordSound? Of(string sound)
    {
        foreach (var row in Rows) if (row.SoundResName == sound) return row;
        return null;
    }
}
