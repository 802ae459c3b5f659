/*
 * Computes the slope of value noise at a point, not the value itself. Value3D finds the lattice
 * cell that holds the scaled point, draws a number from 0 to 255 for each of its eight corners
 * through chained _Hash lookups, and differentiates the smooth blend between them. The table is
 * fixed, so the same point and frequency give the same slope.
 */
using System.Numerics;

namespace Orvelund.Game;

/// <summary>Soft noise in space, as its slope: what drifts along it never jumps.</summary>
public static class FxEasyNoise
{
    /// <summary>The numbers 0 to 255 in a fixed disorder.</summary>
    static readonly byte[] mHash =
    [
        151, 160, 137, 91, 90, 15, 131, 13, 201, 95, 96, 53, 194, 233, 7, 225, 140, 36, 103, 30, 69, 142, 8, 99, 37, 240, 21, 10, 23, 190, 6, 148,
        247, 120, 234, 75, 0, 26, 197, 62, 94, 252, 219, 203, 117, 35, 11, 32, 57, 177, 33, 88, 237, 149, 56, 87, 174, 20, 125, 136, 171, 168, 68, 175,
        74, 165, 71, 134, 139, 48, 27, 166, 77, 146, 158, 231, 83, 111, 229, 122, 60, 211, 133, 230, 220, 105, 92, 41, 55, 46, 245, 40, 244, 102, 143, 54,
        65, 25, 63, 161, 1, 216, 80, 73, 209, 76, 132, 187, 208, 89, 18, 169, 200, 196, 135, 130, 116, 188, 159, 86, 164, 100, 109, 198, 173, 186, 3, 64,
        52, 217, 226, 250, 124, 123, 5, 202, 38, 147, 118, 126, 255, 82, 85, 212, 207, 206, 59, 227, 47, 16, 58, 17, 182, 189, 28, 42, 223, 183, 170, 213,
        119, 248, 152, 2, 44, 154, 163, 70, 221, 153, 101, 155, 167, 43, 172, 9, 129, 22, 39, 253, 19, 98, 108, 110, 79, 113, 224, 232, 178, 185, 112, 104,
        218, 246, 97, 228, 251, 34, 242, 193, 238, 210, 144, 12, 191, 179, 162, 241, 81, 51, 145, 235, 249, 14, 239, 107, 49, 192, 214, 31, 181, 199, 106, 157,
        184, 84, 204, 176, 115, 121, 50, 45, 127, 4, 150, 254, 138, 236, 205, 93, 222, 114, 67, 29, 24, 72, 243, 141, 128, 195, 78, 66, 215, 61, 156, 180
    ];
    /// <summary>
    /// Wraps a sum into the table: 255 + 1 reads entry 0, as the next cell does, so neighbours
    /// agree on the corners they share.
    /// </summary>
    static int _Hash(int at) => mHash[at & 255];

    public static Vector3 Value3D(Vector3 point, float frequency)
    {
        point *= frequency;
        // Floor keeps the cells even below zero: -0.3 lies in cell -1 at 0.7, where a bare cast
        // would give cell 0.
        int x = (int)MathF.Floor(point.X), y = (int)MathF.Floor(point.Y), z = (int)MathF.Floor(point.Z);
        float tx = point.X - x, ty = point.Y - y, tz = point.Z - z;
        // Must follow the fractions, which need the unwrapped cell. The pattern repeats after 256
        // cells on each axis.
        x &= 255; y &= 255; z &= 255;
        int h0 = _Hash(x), h1 = _Hash(x + 1);
        int h00 = _Hash(h0 + y), h10 = _Hash(h1 + y), h01 = _Hash(h0 + y + 1), h11 = _Hash(h1 + y + 1);
        int h000 = _Hash(h00 + z), h100 = _Hash(h10 + z), h010 = _Hash(h01 + z), h110 = _Hash(h11 + z);
        int h001 = _Hash(h00 + z + 1), h101 = _Hash(h10 + z + 1), h011 = _Hash(h01 + z + 1), h111 = _Hash(h11 + z + 1);

        int b = h100 - h000, c = h010 - h000, d = h001 - h000;           // how the value changes along the sides of the cell …
        int e = h110 - h010 - h100 + h000, f = h101 - h001 - h100 + h000, g = h011 - h001 - h010 + h000;
        int h = h111 - h011 - h101 + h001 - h110 + h010 + h100 - h000;   // … across its faces and through its middle
        float sx = _Smooth(tx), sy = _Smooth(ty), sz = _Smooth(tz);
        // The frequency comes from the chain rule, and 2 / 255 brings 0 to 255 to a range of 2.
        // With b = 50, c to h 0, tx = 0.5 and frequency 1, X is 50 * 1.875 * 2 / 255, about 0.74.
        return new Vector3(
            (b + e * sy + (f + h * sy) * sz) * _SmoothDerivative(tx),
            (c + e * sx + (g + h * sx) * sz) * _SmoothDerivative(ty),
            (d + f * sx + (g + h * sx) * sy) * _SmoothDerivative(tz)) * (frequency * 2 / 255);
    }

    static float _Smooth(float t) => t * t * t * (t * (6 * t - 15) + 10);
    /// <summary>
    /// The same as 30 * t² * (1 - t)²: it is 0 at both ends, so slopes meet at the cell sides
    /// without a jump.
    /// </summary>
    static float _SmoothDerivative(float t) => 30 * t * t * (t * (t - 2) + 1);
}
