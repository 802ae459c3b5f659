using System.Numerics;

namespace Orvelund.Game;

/// <summary>A soft line through points. Its time runs from 1/n, at the first point, to 1.</summary>
public sealed class EPCurve
{
    public List<Vector11> Curvepoint = [];
    public int count;                                      // as templates and the last change of length say
    public float CurveRate;                                // 1 / count

    public void AddPoint(Vector11 point, bool front)
    {
        Curvepoint.Insert(front ? 0 : Curvepoint.Count, point);
        getcurverate();
    }
    public void AddPoint(Vector4 xyzw, Vector4 rgba, Vector3 abr, bool front) => AddPoint(new Vector11 { xyzw = xyzw, rgba = rgba, abr = abr }, front);
    public void AddPoint(Vector3 xyz, float size, bool front) => AddPoint(new(xyz, size), Vector4.One, Vector3.UnitY, front);

    /// <summary>Gives way to a new one: "front" takes the last, else the first.</summary>
    public void RemovePoint(bool front)
    {
        Curvepoint.RemoveAt(front ? Curvepoint.Count - 1 : 0);
        getcurverate();
    }
    public void Clear() => Curvepoint.Clear();
    void getcurverate() => (count, CurveRate) = (Curvepoint.Count, Curvepoint.Count == 0 ? 0 : 1f / Curvepoint.Count);

    public Vector11 GetEP(int i) => Curvepoint[i];
    public Vector4 GetXYZW(int i) => Curvepoint[i].xyzw;
    public Vector4 GetRGBA(int i) => Curvepoint[i].rgba;
    public Vector3 GetXYZ(int i) => Curvepoint[i].xyz;
    public Vector3 GetRGB(int i) => Curvepoint[i].rgb;
    public Vector3 GetABR(int i) => Curvepoint[i].abr;
    public void SetXYZW(int i, Vector4 value) => Curvepoint[i].xyzw = value;
    public void SetRGBA(int i, Vector4 value) => Curvepoint[i].rgba = value;
    public void SetXYZ(int i, Vector3 value) => Curvepoint[i].xyz = value;
    public void SetRGB(int i, Vector3 value) => Curvepoint[i].rgb = value;
    public void SetABR(int i, Vector3 value) => Curvepoint[i].abr = value;

    /// <summary>A drawn line has nothing to read between its points; <see cref="Evaluate(out Vector11, float)"/> works it out.</summary>
    public static Vector11? ReadCurve(float t) => null;
    public static Vector4 ReadCurvergba(float t) => Vector4.Zero;
    public static Vector4 ReadCurveabr(float t) => Vector4.Zero;

    public void Evaluate(out Vector3 val, out Vector3 tan, out Vector3 normal, float t)
    {
        var (u, a, b, c, d) = outer(t);
        val = _Xyz(CatmullRom(a.xyzw, b.xyzw, c.xyzw, d.xyzw, u));
        tan = _Xyz(CatmullRom(a.xyzw, b.xyzw, c.xyzw, d.xyzw, u + 0.01f)) - val;
        normal = _Xyz(CatmullRom(a.rgba, b.rgba, c.rgba, d.rgba, u));
    }
    public void Evaluate(out Vector3 val, out Vector3 normal, float t) => Evaluate(out val, out _, out normal, t);
    public void Evaluate(out Vector3 val, float t) => Evaluate(out val, out _, out _, t);
    public void Evaluate(out Vector11 val, float t)
    {
        var (u, a, b, c, d) = outer(t);
        val = new() { xyzw = CatmullRom(a.xyzw, b.xyzw, c.xyzw, d.xyzw, u), rgba = CatmullRom(a.rgba, b.rgba, c.rgba, d.rgba, u) };
    }

    (float U, Vector11 Previous, Vector11 Start, Vector11 End, Vector11 Next) outer(float t)
    {
        float s = Curvepoint.Count * t - 1;
        int k = (int)MathF.Floor(s);
        return (Repeat(s, 0.99f), Curvepoint[Math.Max(k - 3, 0)], Curvepoint[Math.Max(k - 2, 0)], Curvepoint[Math.Max(k - 1, 0)], Curvepoint[k]);
    }
    static Vector3 _Xyz(Vector4 v) => new(v.X, v.Y, v.Z);

    /// <summary>A point of the soft line from start to end, as the time goes from 0 to 1.</summary>
    public static Vector4 CatmullRom(Vector4 previous, Vector4 start, Vector4 end, Vector4 next, float elapsedTime)
    {
        float u = elapsedTime, u2 = u * u, u3 = u2 * u;
        return previous * (u2 - 0.5f * u3 - 0.5f * u) + start * (1.5f * u3 - 2.5f * u2 + 1)
            + end * (0.5f * u + 2 * u2 - 1.5f * u3) + next * (0.5f * u3 - 0.5f * u2);
    }

    /// <summary>A time that begins anew after each length.</summary>
    public static float Repeat(float x, float length) => Math.Clamp(x - MathF.Floor(x / length) * length, 0, length);
}
