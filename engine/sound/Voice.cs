using System.Numerics;

namespace Orvelund.Engine;

/// <summary>How a sound becomes quieter on its way: soon and then hardly, or evenly.</summary>
public enum Rolloff { Logarithmic, Linear }

/// <summary>One sound that can play. The engine keeps its time, so that it ends in the same frame with and without a sound device.</summary>
public sealed class Voice(Sound sound)
{
    public readonly Sound Sound = sound;
    public SoundGroup? Group;
    public SoundGroup? Chosen;                             // the player's volume for its kind; that of sounds when it is not set
    public float Volume = 1, Pitch = 1;                    // above 1 higher, and sooner over
    public bool Loop, Mute, Paused;
    public Node? Place;                                    // without one it is everywhere
    public float Blend, Far = 500;                         // from 0, as loud from afar, to 1; units at which it grows no quieter or is gone
    public Rolloff Rolloff;
    public float Position { get; internal set; }           // 0 before it starts and after it has ended
    public bool Playing => Live && !Paused;                // also while it waits for its delay
    public bool Ended { get; internal set; }               // by itself
    public float Loudness => Mute ? 0 : Volume * near * (Group?.Gain ?? 1) * (Chosen?.Gain ?? 1);
    public object? Device;
    internal bool Live;
    internal float Delay;
    float near = 1;
    public bool Waiting => Delay > 0;
    internal void Hear(Node? ear)
    {
        if (Blend == 0 || !Place.Alive() || !ear.Alive()) { near = 1; return; }
        float way = Math.Clamp(Vector3.Distance(Place.Position, ear.Position), 1, Far);
        near = 1 - Blend + Blend * (Rolloff == Rolloff.Linear ? (Far - way) / (Far - 1) : 1 / way);
    }
    public void Stop() => (Live, Position) = (false, 0);
}
