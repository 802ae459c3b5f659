namespace Orvelund.Engine;

/// <summary>Writes the text of its node letter by letter, from when it is first shown; hidden for a while it goes on where it was. Real time, as all motion of screens.</summary>
public sealed class Typewriter : Component, IFrame
{
    public float Speed = 20;                               // letters a second; may change while it writes
    public Action? Finished;                               // after the last letter, also when Finish brought it
    Text text = null!;
    float written;

    public bool Writing { get; private set; }

    protected override void OnCreate() => text = Node.Get<Text>()!;
    protected override void OnShow() { if (written == 0) Restart(); }

    public void Restart() { (Writing, written, text.Letters) = (true, 0, 0); if (text.Block.Glyphs.Count == 0) Finish(); }
    public void Finish()
    {
        if (!Writing) return;
        (Writing, text.Letters) = (false, int.MaxValue);
        Finished?.Invoke();
    }

    public void OnFrame()
    {
        if (!Writing) return;
        written += Speed * App.Clock.RealStep;
        text.Letters = (int)written;
        if (text.Letters >= text.Block.Glyphs.Count) Finish();
    }
}
