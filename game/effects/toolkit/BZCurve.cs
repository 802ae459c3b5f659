using System.Numerics;

namespace Orvelund.Game;

/// <summary>One piece of a curve: its ends, and the handles that pull it.</summary>
public sealed class BzCurveClip
{
    public Vector11 s = new(), e = new(), st = new(), et = new();
}

/// <summary>A curve of pieces with handles; t runs from 0 to 1 over all of them.</summary>
public sealed class BZCurve
{
    public readonly List<BzCurveClip> Curve = [];
    public int Count;                                      // pieces over which t is spread

    public Vector3 EvaluateXYZ(float t) => _Xyz(EvaluateXYZW(t));
    public Vector3 EvaluateRGB(float t) => _Xyz(EvaluateRGBA(t));
    public Vector4 EvaluateXYZW(float t) { var clip = _Clip(t, out float u); return _cubeBezier(clip.s.xyzw, clip.st.xyzw, clip.e.xyzw, clip.et.xyzw, u); }
    public Vector4 EvaluateRGBA(float t) { var clip = _Clip(t, out float u); return _cubeBezier(clip.s.rgba, clip.st.rgba, clip.e.rgba, clip.et.rgba, u); }
    public Vector3 Evaluateabr(float t)
    {
        var clip = _Clip(t, out float u);
        return _Xyz(_cubeBezier(new(clip.s.abr, 0), new(clip.st.abr, 0), new(clip.e.abr, 0), new(clip.et.abr, 0), u));
    }

    BzCurveClip _Clip(float t, out float u)
    {
        float s = Count * t * 0.9999f;                     // the very end belongs to the last piece
        u = EPCurve.Repeat(s, 1);
        return Curve[(int)s];
    }
    static Vector3 _Xyz(Vector4 v) => new(v.X, v.Y, v.Z);
    static Vector4 _cubeBezier(Vector4 s, Vector4 st, Vector4 e, Vector4 et, float t)
    {
        float u = 1 - t;
        return s * (u * u * u) + st * (3 * u * u * t) + et * (3 * u * t * t) + e * (t * t * t);
    }
}
