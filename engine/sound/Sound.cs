namespace Orvelund.Engine;

public sealed class Sound : Asset
{
    public string Kind = ".ogg";
    public byte[] File = [];
    public float Length;                                   // in seconds, measured when packed
    public bool Stream => Length > 10;                     // long pieces are music: they are read while they play, and they loop
}

/// <summary>Every voice of a group plays at its volume: 0 is as recorded, -7 nearly half.</summary>
public sealed class SoundGroup { public float Decibel; public float Gain => MathF.Pow(10, Decibel / 20); }
