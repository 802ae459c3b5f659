using System.Numerics;

namespace Orvelund.Game;

/// <summary>One piece of a drawn curve: from s to e, drawn towards st and et on the way.</summary>
public sealed class BzCurveClip
{
    public Vector11 s = null!, e = null!, st = null!, et = null!;
    public int tangentType;
}

/// <summary>A curve of drawn pieces; its time runs from 0 to 1 over so many of them.</summary>
public sealed class BZCurve
{
    public List<BzCurveClip> Curve = [];
    public int Count;

    public Vector3 EvaluateXYZ(float t) => _Xyz(EvaluateXYZW(t));
    public Vector3 EvaluateRGB(float t) => _Xyz(EvaluateRGBA(t));
    public Vector4 EvaluateXYZW(float t) => _At(t, point => point.xyzw);
    public Vector4 EvaluateRGBA(float t) => _At(t, point => point.rgba);
    public Vector3 Evaluateabr(float t) => _Xyz(_At(t, point => new(point.abr, 0)));

    Vector4 _At(float t, Func<Vector11, Vector4> group)
    {
        float place = Count * t * 0.9999f;                 // keeps the end inside the last piece
        var clip = Curve[(int)MathF.Floor(place)];
        return _cubeBezier(group(clip.s), group(clip.st), group(clip.e), group(clip.et), EPCurve.Repeat(place, 1));
    }

    static Vector4 _cubeBezier(Vector4 s, Vector4 st, Vector4 e, Vector4 et, float t)
    {
        float rest = 1 - t;
        return s * (rest * rest * rest) + st * (3 * rest * rest * t) + et * (3 * rest * t * t) + e * (t * t * t);
    }
    static Vector3 _Xyz(Vector4 v) => new(v.X, v.Y, v.Z);
}
