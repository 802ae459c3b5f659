using System.Text;

namespace Orvelund.Engine;

/// <summary>One letter, placed in units from the block's upper left corner; Y is the baseline.</summary>
public readonly record struct Glyph(int Code, float X, float Y, Color? Color);

/// <summary>A laid-out text: "[ffcc00]gold[-] text", line breaks, wrapping for both languages. It needs no window.</summary>
public sealed class TextBlock
{
    public readonly List<Glyph> Glyphs = [];
    public float Width { get; private set; }
    public float Height { get; private set; }
    /// <summary>Every line ends where a reader breathes.</summary>
    public bool Breathes { get; private set; }
    readonly Stack<Color> colors = [];
    const string NeverFirst = "，。、；：？！）》」”’%,.;:?!)", Pauses = "，。、；：？！";

    /// <param name="wrap">the width at which lines break; 0: never</param>
    /// <param name="align">0 left, 0.5 middle, 1 right</param>
    /// <param name="pauses">breaks lines where a reader breathes, if that leaves them half full: without blanks words would be torn</param>
    public void Set(string text, Font font, float size, float wrap = 0, float align = 0, bool pauses = false)
    {
        Glyphs.Clear();
        colors.Clear();
        (Width, Breathes) = (0, true);
        float x = 0, line = size * 1.32f, y = line / 2 + size * 0.36f;
        int first = 0, cut = -1, pause = -1;               // first letter of the line, last place to break, first one after the last pause in its second half
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '[' && Code(text, i, out var color) is var used and > 0)
            {
                if (color is { } c) colors.Push(c); else colors.TryPop(out _);
                i += used - 1;
                continue;
            }
            if (text[i] == '\n') { End(Glyphs.Count, x); x = 0; cut = -1; continue; }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int length);
            i += length - 1;
            int code = rune.Value is >= '‘' and <= '”' && (Beside(i - 1) || Beside(i + 1)) ? rune.Value | Font.Chinese : rune.Value;
            float advance = font.Get(code).Advance * size;
            if (wrap > 0 && x + advance > wrap && x > 0 && rune.Value != ' ')
            {
                if (pauses && pause > first) cut = pause; else Breathes = false;
                if (cut <= first) cut = Glyphs.Count;
                float start = cut < Glyphs.Count ? Glyphs[cut].X : x;
                End(cut, cut > first && Glyphs[cut - 1].Code == ' ' ? Glyphs[cut - 1].X : start);
                for (int k = cut; k < Glyphs.Count; k++) Glyphs[k] = Glyphs[k] with { X = Glyphs[k].X - start, Y = y };
                x -= start;
                cut = -1;
            }
            if (rune.Value > 0x2E80 && !NeverFirst.Contains((char)rune.Value)) cut = Glyphs.Count;
            Glyphs.Add(new Glyph(code, x, y, colors.TryPeek(out var now) ? now : null));
            if (rune.Value == ' ') cut = Glyphs.Count;
            x += advance;
            if (x > wrap / 2 && Pauses.Contains((char)rune.Value)) pause = Glyphs.Count;
        }
        End(Glyphs.Count, x);
        Height = y - line / 2 - size * 0.36f;

        bool Beside(int at) => at >= 0 && at < text.Length && text[at] > 0x2E80;
        void End(int end, float width)
        {
            Width = MathF.Max(Width, width);
            for (int i = first; i < end; i++) Glyphs[i] = Glyphs[i] with { X = Glyphs[i].X - width * align };
            first = end;
            y += line;
        }
    }

    /// <summary>Length of the colour code at a place (0: none); no colour means "back to the one before".</summary>
    static int Code(string text, int at, out Color? color)
    {
        color = null;
        if (string.CompareOrdinal(text, at, "[-]", 0, 3) == 0) return 3;
        int end = text.IndexOf(']', at);
        if (end < 0 || !Color.TryParse(text.AsSpan(at + 1, end - at - 1), out var c)) return 0;
        color = c;
        return end - at + 1;
    }
}
