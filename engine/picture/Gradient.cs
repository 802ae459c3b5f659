/*
 * Finds the colour at a time by blending the two keys around it, and reads such keys from template
 * text. The keys must stand in rising order of time, since nothing here sorts them.
 */
using System.Globalization;
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>A colour over time; without keys it is white. In templates: "ffffff:0,ffffff00:1".</summary>
public readonly struct Gradient(params (float Time, Vector4 Color)[] keys)
{
    readonly (float Time, Vector4 Color)[]? keys = keys;

    public Vector4 At(float time)
    {
        if (keys is not { Length: > 0 }) return Vector4.One;
        int i = 0;
        while (i < keys.Length && keys[i].Time <= time) i++;
        // Outside the keys the nearest end colour holds. Between them, keys[i - 1].Time <= time <
        // keys[i].Time, so the division below cannot meet zero.
        if (i == 0 || i == keys.Length) return keys[Math.Max(0, i - 1)].Color;
        return Vector4.Lerp(keys[i - 1].Color, keys[i].Color, (time - keys[i - 1].Time) / (keys[i].Time - keys[i - 1].Time));
    }

    public static Gradient Parse(string text) => new(Array.ConvertAll(text.Split(','), key =>
    {
        int colon = key.IndexOf(':');
        if (!Color.TryParse(key.AsSpan(0, colon), out var color)) throw new FormatException($"'{key}' is no colour and time");
        return (float.Parse(key.AsSpan(colon + 1), CultureInfo.InvariantCulture), (Vector4)color);
    }));
}
