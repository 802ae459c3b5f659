namespace Orvelund.Engine;

/// <summary>One sound that can play. The engine keeps its time, so that it ends in the same frame with and without a sound device.</summary>
public sealed class Voice(Sound sound)
{
    public readonly Sound Sound = sound;
    public SoundGroup? Group;
    public SoundGroup? Chosen;                             // what the player has chosen for its kind; sounds when nothing is said
    public float Volume = 1, Pitch = 1;                    // above 1 higher, and sooner over
    public bool Loop, Mute, Paused;
    public float Position { get; internal set; }           // 0 before it starts and after it has ended
    public bool Playing => Live && !Paused;                // also while it waits for its delay
    public bool Ended { get; internal set; }               // by itself
    public float Loudness => Mute ? 0 : Volume * (Group?.Gain ?? 1) * (Chosen?.Gain ?? 1);
    public object? Device;
    internal bool Live;
    internal float Delay;
    public bool Waiting => Delay > 0;
    public void Stop() => (Live, Position) = (false, 0);
}
