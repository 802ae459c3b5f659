/*
 * Works out the numbers or the colour that a shot feeds its tool. Value takes the progress t and
 * the chance r, then goes to _GetColor or, for each component, to _GetValue with that component's
 * own type, numbers and curves. Curves and gradients follow t, while r sets where between two
 * alternatives the result lies.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum CustomType { Vector, Color }
public enum CustomColType { Color, TwoColor, Gradint, TwoGradint }
public enum CustomValType { Value, TwoValue, Curve, TwoCurve }

/// <summary>A value that a shot feeds its tool: up to four numbers, or a colour.</summary>
public sealed class CustomSet
{
    public CustomType customtype;
    public CustomColType colortype;
    /// <summary>
    /// With 2, X and Y are worked out while Z and W are 0; a count outside 1 to 4 gives 0 for all
    /// four.
    /// </summary>
    public int VectorCount = 1;
    public CustomValType value_typeX, value_typeY, value_typeZ, value_typeW;
    public Color color_1 = Color.White, color_2 = Color.White;
    public Gradient gradient_1, gradient_2;
    public float Value_1_x, Value_2_x, Value_1_y, Value_2_y, Value_1_z, Value_2_z, Value_1_w, Value_2_w;
    public Curve curve_1_x, curve_2_x, curve_1_y, curve_2_y, curve_1_z, curve_2_z, curve_1_w, curve_2_w;

    /// <param name="t">from 0 to 1 over the shot</param>
    /// <param name="r">chance, drawn once a shot</param>
    public Vector4 Value(float t, float r) => customtype == CustomType.Color ? _GetColor(t, r) : new(
        VectorCount is >= 1 and <= 4 ? _GetValue(value_typeX, Value_1_x, Value_2_x, curve_1_x, curve_2_x, t, r) : 0,
        VectorCount is >= 2 and <= 4 ? _GetValue(value_typeY, Value_1_y, Value_2_y, curve_1_y, curve_2_y, t, r) : 0,
        VectorCount is >= 3 and <= 4 ? _GetValue(value_typeZ, Value_1_z, Value_2_z, curve_1_z, curve_2_z, t, r) : 0,
        VectorCount == 4 ? _GetValue(value_typeW, Value_1_w, Value_2_w, curve_1_w, curve_2_w, t, r) : 0);

    /// <summary>
    /// A curve is multiplied by its number, so a number left at 0 silences it. TwoCurve with a = 2,
    /// b = 4, both curves at 0.5 and r = 0.25 gives 1 + (2 - 1) * 0.25 = 1.25.
    /// </summary>
    static float _GetValue(CustomValType type, float a, float b, Curve first, Curve second, float t, float r) => type switch
    {
        CustomValType.Value => a,
        CustomValType.TwoValue => a + (b - a) * r,
        CustomValType.Curve => first.At(t) * a,
        _ => first.At(t) * a + (second.At(t) * b - first.At(t) * a) * r
    };

    /// <summary>
    /// W is blended like the rest; PaperRibbon reads it as solidity.
    /// </summary>
    Vector4 _GetColor(float t, float r) => colortype switch
    {
        CustomColType.Color => color_1,
        CustomColType.TwoColor => Vector4.Lerp(color_1, color_2, r),
        CustomColType.Gradint => gradient_1.At(t),
        _ => Vector4.Lerp(gradient_1.At(t), gradient_2.At(t), r)
    };
}
