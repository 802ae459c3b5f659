/*
 * Turns sliding on a button into a curve: OnSlide sets the nearest of eleven evenly spaced keys,
 * builds a soft curve through them and tells Drawn. Setting Curve from outside samples it back
 * into the keys, so drawing goes on from there.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A course from -1 to 1 that is drawn with the finger.</summary>
public sealed class CurveBox : Button
{
    const int cKeys = 11, cSteps = 104;
    static readonly Color cLine = new(255, 197, 50), cMiddle = new(163, 213, 226, 70);
    readonly float[] mValues = new float[cKeys];

    public Action? Drawn;
    public Curve Curve
    {
        get;
        set { field = value; for (int i = 0; i < cKeys; i++) mValues[i] = value.At(i / (cKeys - 1f)); }
    }

    /// <summary>The nearest key follows; the first and the last one too.</summary>
    protected override bool OnSlide(Vector2 part)
    {
        // A touch at (0.33, 0.25) sets key 3 to 0.5; the top edge is 1, the bottom -1.
        mValues[Math.Clamp((int)MathF.Round(part.X * (cKeys - 1)), 0, cKeys - 1)] = Math.Clamp(1 - 2 * part.Y, -1, 1);
        Curve = Curve.Soft([.. mValues.Select((value, i) => (i / (cKeys - 1f), value))]);
        Drawn?.Invoke();
        return true;
    }

    protected override void Inside(Canvas canvas, in Area area)
    {
        base.Inside(canvas, area);
        float wide = area.Width / cSteps, half = area.Height / 2, before = Curve.At(0);
        canvas.Fill(new(area.X, area.Y + half, area.Width, 1), cMiddle);
        for (int i = 0; i < cSteps; i++)
        {
            float next = Curve.At((i + 1f) / cSteps), top = area.Y + half * (1 - MathF.Max(before, next) * 0.94f);
            // The bar spans both ends of its step, and the 2 added keep a flat course visible.
            canvas.Fill(new(area.X + i * wide, top - 1, wide, MathF.Abs(next - before) * half * 0.94f + 2), cLine);
            before = next;
        }
    }
}
