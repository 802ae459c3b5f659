namespace Orvelund.Engine;

/// <summary>A value over time through keys, smooth between them; before the first and after the last it stays.</summary>
public sealed class Curve(params Curve.Key[] keys)
{
    /// <param name="In">slope on the way to the key</param>
    /// <param name="Out">slope after it</param>
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);

    public readonly Key[] Keys = keys;

    public float At(float time)
    {
        if (Keys.Length == 0) return 0;
        int i = 0;
        while (i < Keys.Length && Keys[i].Time <= time) i++;
        if (i == 0) return Keys[0].Value;
        if (i == Keys.Length) return Keys[^1].Value;
        var (a, b) = (Keys[i - 1], Keys[i]);
        float span = b.Time - a.Time, t = (time - a.Time) / span, u = 1 - t;
        return u * u * (1 + 2 * t) * a.Value + t * t * (3 - 2 * t) * b.Value + span * t * u * (u * a.Out - t * b.In);
    }
}
