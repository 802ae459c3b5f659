using System.Globalization;

namespace Orvelund.Engine;

/// <summary>
/// A value over time: smooth between its keys, and as its first and last key outside them. Without keys it is 0.
/// In templates "0:1,1:0.5" goes straight from key to key, "~0:1,1:0.5" begins and ends each step softly.
/// </summary>
public readonly struct Curve(params Curve.Key[] keys)
{
    /// <param name="In">slope that arrives</param>
    /// <param name="Out">slope that leaves</param>
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);
    readonly Key[]? keys = keys;
    public bool HasKeys => keys is { Length: > 0 };

    public float At(float time)
    {
        if (!HasKeys) return 0;
        int i = 0;
        while (i < keys!.Length && keys[i].Time <= time) i++;
        if (i == 0 || i == keys.Length) return keys[Math.Max(0, i - 1)].Value;
        ref readonly var a = ref keys[i - 1];
        ref readonly var b = ref keys[i];
        float d = b.Time - a.Time, t = (time - a.Time) / d, u = t * t, v = u * t;
        return (2 * v - 3 * u + 1) * a.Value + (v - 2 * u + t) * d * a.Out + (3 * u - 2 * v) * b.Value + (v - u) * d * b.In;
    }

    public static Curve Line(params ReadOnlySpan<(float Time, float Value)> keys)
    {
        var points = new Key[keys.Length];
        for (int i = 0; i < keys.Length; i++) points[i] = new(keys[i].Time, keys[i].Value, Slope(keys, i - 1), Slope(keys, i));
        return new(points);
    }
    static float Slope(ReadOnlySpan<(float Time, float Value)> keys, int i) =>
        i < 0 || i + 1 >= keys.Length ? 0 : (keys[i + 1].Value - keys[i].Value) / (keys[i + 1].Time - keys[i].Time);

    public static Curve Soft(params ReadOnlySpan<(float Time, float Value)> keys)
    {
        var points = new Key[keys.Length];
        for (int i = 0; i < keys.Length; i++) points[i] = new(keys[i].Time, keys[i].Value);
        return new(points);
    }

    /// <summary>As a template has it. A slope that is neither soft nor straight is not told.</summary>
    public override string ToString() => (Array.TrueForAll(keys ?? [], key => key is { In: 0, Out: 0 }) ? "~" : "") +
        string.Join(',', Array.ConvertAll(keys ?? [], key => string.Create(CultureInfo.InvariantCulture, $"{key.Time:0.###}:{key.Value:0.###}")));

    public static Curve Parse(string text)
    {
        var keys = Array.ConvertAll(text.TrimStart('~').Split(','), key =>
            (float.Parse(key[..key.IndexOf(':')], CultureInfo.InvariantCulture), float.Parse(key[(key.IndexOf(':') + 1)..], CultureInfo.InvariantCulture)));
        return text[0] == '~' ? Soft(keys) : Line(keys);
    }
}
