namespace Orvelund.Engine;

/// <summary>A recording as its file has it: whoever plays it decodes it.</summary>
public sealed class Sound : Asset
{
    public string Kind = ".ogg";
    public byte[] File = [];
    public float Length;                                   // in seconds, measured when packed
    public bool Stream => Length > 10;                     // long pieces are read while they play

    /// <summary>A Vorbis stream tells its rate in its first page and its last sample in its last one.</summary>
    public static Sound Ogg(byte[] file)
    {
        int rate = BitConverter.ToInt32(file, file.AsSpan().IndexOf("vorbis"u8) + 11);
        long samples = BitConverter.ToInt64(file, file.AsSpan().LastIndexOf("OggS"u8) + 6);
        return new Sound { File = file, Length = (float)samples / rate };
    }
}

/// <summary>Every voice of a group plays at its volume: 0 is as recorded, -7 nearly half.</summary>
public sealed class SoundGroup { public float Decibel; public float Gain => MathF.Pow(10, Decibel / 20); }
