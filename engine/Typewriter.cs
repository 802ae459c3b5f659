namespace Orvelund.Engine;

/// <summary>Writes the text of its node letter by letter.</summary>
public sealed class Typewriter : Component
{
    public float Speed = 20;                               // letters a second; may change while it writes
    public Action? Finished;
    public bool Writing { get; private set; }

    public void Restart() { }
    public void Finish() { }
}
