/*
 * Reads a movement out of a part's name and turns it into a matrix for a given time. The matrix
 * depends on the time alone, so nothing has to be advanced from frame to frame.
 */
using System.Globalization;
using System.Numerics;

namespace Orvelund.Engine;

/// <summary>
/// How a part of a model moves by itself. It stands in the part's name: "sway:x:y:seconds:phase", "rock:x:y:degrees:seconds",
/// "spin:x:y:degrees a second", "rain:x:y:seconds".
/// </summary>
public readonly record struct Motion(MotionKind Kind, float A, float B, float C, float D)
{
    public static Motion Read(string name)
    {
        var words = name.Split(':');
        // Enum.TryParse also takes numbers, so "1" would become Sway without the digit check.
        // "glow:sway:2:0:4" gives A 2, B 0, C 4 and, for the missing phase, D 0; after one second
        // it stands at x 2.
        for (int i = 0; i < words.Length; i++)
            if (Enum.TryParse(words[i], ignoreCase: true, out MotionKind kind) && kind != MotionKind.Still && !char.IsDigit(words[i][0]))
                return new(kind, Number(i + 1), Number(i + 2), Number(i + 3), Number(i + 4));
        return default;
        float Number(int i) => i < words.Length ? float.Parse(words[i], CultureInfo.InvariantCulture) : 0;
    }

    public Matrix4x4 At(double time) => Kind switch
    {
        MotionKind.Sway => Matrix4x4.CreateTranslation(A * MathF.Sin(Turns(time / C + D)), B * MathF.Cos(Turns(time / C + D)), 0),
        MotionKind.Rock => Turn(C * MathF.Sin(Turns(time / D))),
        MotionKind.Spin => Turn((float)(C * time % 360)),
        MotionKind.Rain => Matrix4x4.CreateTranslation(-A * (float)(time / C % 1), -B * (float)(time / C % 1), 0),
        _ => Matrix4x4.Identity
    };

    /// <summary>
    /// Whole turns are dropped while still in double, so the angle stays exact after hours.
    /// </summary>
    static float Turns(double count) => (float)(count % 1) * MathF.Tau;
    /// <summary>
    /// Rotates about the point (A, B): it goes to the origin, turns and goes back.
    /// </summary>
    Matrix4x4 Turn(float degrees) =>
        Matrix4x4.CreateTranslation(-A, -B, 0) * Matrix4x4.CreateRotationZ(degrees * Space.Degree) * Matrix4x4.CreateTranslation(A, B, 0);
}

public enum MotionKind { Still, Sway, Rock, Spin, Rain }
