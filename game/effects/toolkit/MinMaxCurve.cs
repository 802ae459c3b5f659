/*
 * Turns a template text into a number that may vary with time or chance: Parse picks the mode from
 * the signs in the text, and Evaluate reads the fields which that mode uses.
 */
using System.Globalization;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum CurveMode { CM_None, CM_Value, CM_DuoValue, CM_Curve, CM_DuoCurve }

/// <summary>A number, chance between two, or a curve. In templates: "135", "1~3", "60*0:1,1:0".</summary>
public sealed class MinMaxCurve
{
    public CurveMode Mode;
    public float MinValue, MaxValue;
    public Curve MinCurve, MaxCurve;

    public MinMaxCurve() { }
    public MinMaxCurve(float min, float max) => (Mode, MinValue, MaxValue) = (CurveMode.CM_Value, min, max);

    /// <summary>
    /// MinValue scales both curve modes, and MaxValue counts only between two values: "1~3" with
    /// seed 0.25 gives 1 + 2 * 0.25 = 1.5.
    /// </summary>
    public float Evaluate(float t, float seed) => Mode switch
    {
        CurveMode.CM_Value => MinValue,
        CurveMode.CM_DuoValue => MinValue + (MaxValue - MinValue) * Math.Clamp(seed, 0, 1),
        CurveMode.CM_Curve => MinCurve.At(t) * MinValue,
        CurveMode.CM_DuoCurve => (MinCurve.At(t) + (MaxCurve.At(t) - MinCurve.At(t)) * Math.Clamp(seed, 0, 1)) * MinValue,
        _ => 0
    };

    public static MinMaxCurve Parse(string text)
    {
        static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
        if (text.Split('*') is [var size, var curve]) return new(Number(size), Number(size)) { Mode = CurveMode.CM_Curve, MinCurve = Curve.Parse(curve) };
        if (text.Split('~') is [var min, var max]) return new(Number(min), Number(max)) { Mode = CurveMode.CM_DuoValue };
        // Text that fits neither form above must be a plain number, or float.Parse throws.
        return new(Number(text), Number(text));
    }
}
