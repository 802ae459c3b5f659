using System.Numerics;

namespace Orvelund.Engine;

/// <summary>A line that the player types. The text inside it shows the words; the caret blinks behind them.</summary>
public sealed class Field : Button, IFrame
{
    public string Words = "";
    public string Draft = "";                              // words that nobody typed yet: the first letter takes their place
    public int Most = 16;                                  // letters
    public Action<Field>? Changed, Done, Full;             // Done: Enter, or a tap elsewhere; Full: one letter too many
    string kept = "";                                      // the words when the typing began
    int caret;
    float touched;                                         // where the finger went down, as a part of the width
    double since;                                          // the caret is lit at first

    public bool Typing => App.Touches.Focus == this;
    bool Marked => Draft != "" && Draft == Words;
    protected override bool Answers => !Off;
    protected internal override bool OnClick()
    {
        if (Typing) Draft = "";
        App.Touches.Focus = this;
        since = App.Clock.RealNow;
        caret = Words.Length;
        if (Node.Find<Text>() is not { } text) return true;
        caret = Math.Min(caret, text.Block.Glyphs.Count);  // "[ffcc00]" has no letters
        float at = Area.X + touched * Area.Width - text.Area.X;
        while (caret > 0 && text.Block.Glyphs[caret - 1].X + text.Size / 4 > at) caret--;
        return true;
    }
    protected internal override bool OnSlide(Vector2 part) { touched = part.X; return false; }
    internal void Enter() => kept = Words;
    internal void CallOff() => Words = kept;
    internal void Leave() => Done?.Invoke(this);

    public void OnFrame()
    {
        if (Node.Find<Text>() is { } text && text.Words != Words) text.Words = Words;
        if (!Typing) return;
        caret = Math.Min(caret, Words.Length);
        var before = Words;
        foreach (char c in App.Input.Typed)
        {
            since = App.Clock.RealNow;
            if (Marked && (!char.IsControl(c) || c is Input.Erase or Input.Delete)) (Words, caret) = ("", 0);
            Draft = "";
            switch (c)
            {
                case Input.Enter: App.Touches.Focus = null; caret = Math.Min(caret, Words.Length); break;       // who is told may have taken the words
                case Input.Left: caret = Math.Max(0, caret - 1); break;
                case Input.Right: caret = Math.Min(Words.Length, caret + 1); break;
                case Input.Home: caret = 0; break;
                case Input.End: caret = Words.Length; break;
                case Input.Delete: if (caret < Words.Length) Words = Words.Remove(caret, 1); break;
                case Input.Erase: if (caret > 0) Words = Words.Remove(--caret, 1); break;
                case var letter when char.IsControl(letter): break;
                default: if (Words.Length < Most) Words = Words.Insert(caret++, c.ToString()); else Full?.Invoke(this); break;
            }
        }
        if (Words != before) Changed?.Invoke(this);
    }

    protected override void Inside(Canvas canvas, in Area area)
    {
        base.Inside(canvas, area);
        if (!Typing || Node.Find<Text>() is not { } text) return;
        if (Marked)
        {
            var marked = new Area(text.Area.X - 3, area.Y + area.Height / 2 - text.Size * 0.62f, text.Block.Width + 6, text.Size * 1.24f);
            canvas.Fill(marked, text.Color with { A = 70 });
        }
        if ((App.Clock.RealNow - since) % 1 > 0.5) return;
        float x = text.Area.X + (caret < text.Block.Glyphs.Count ? text.Block.Glyphs[caret].X : text.Block.Width) + 1;
        canvas.Fill(new(x, area.Y + area.Height / 2 - text.Size * 0.62f, 2, text.Size * 1.24f), text.Color);
    }
}
