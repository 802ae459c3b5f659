/*
 * Sweeps a strip along a path by refilling one buffer of corners each frame. PlayFx starts
 * _ConfigVertex, which passes the progress of the sweep to _Vertexoption; this maps each pair of
 * corners to the path through _TimeWarpCurve and reads the path there with _ChangePoint. Bindings
 * are moved by the same mapping, and OnLate hands the strip over for drawing while the tool plays.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A ribbon that sweeps along a fixed path, and carries along what hangs on it.</summary>
public sealed class HyperTrailRenderer : PaperRibbon
{
    public PathPoints Curve;                               // in the space of its node
    public float Size = 1;                                 // half width, times the curve from tail to head
    public Curve SizeCurve = Engine.Curve.Line((0, 1), (1, 1));
    public bool FaceCamera = true;
    public Curve Motionstart = Engine.Curve.Line((0, 0), (1, 1));        // where the head is on the path, over the time of the sweep
    /// <summary>
    /// At 0 the tail stays at the start of the path, at 1 it is at the head. With 5 points,
    /// Motionstart at 0.5 and MotionEnd at 0.25, the head is at 0.5 * 4 = 2 and the tail at 2 *
    /// 0.25 = 0.5.
    /// </summary>
    public Curve MotionEnd = Engine.Curve.Line((0, 0), (1, 0));          // how far the tail has closed up to the head
    public int ModelCount = 20;
    public readonly List<TrailBinding> Bindings = [];      // those below its node
    float duration = 1;
    int length;                                            // points of the path that are used; 0 all

    public int PropLength { get => length > 0 ? Math.Min(length, Curve.Points.Length) : Curve.Points.Length; set => length = Math.Max(3, value); }
    public float PropDuration { get => duration; set => duration = Math.Max(0, value); }
    /// <summary>
    /// At least two pairs, since _Vertexoption divides by ModelCount - 1.
    /// </summary>
    public int PropMeshCount { get => ModelCount; set => mVertexTemp = new Vector3[(ModelCount = Math.Max(2, value)) * 2]; }

    protected override Matrix4x4 Place => Node.World;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Not idle: the setter makes the buffer, which is empty until then.
        PropMeshCount = ModelCount;
        foreach (var child in Node.Children) if (child.Get<TrailBinding>() is { } binding) Bindings.Add(binding);
    }

    public override void PlayFx(OneShot shot)
    {
        base.PlayFx(shot);
        // Set before Run, since the routine takes its rate from it.
        PropDuration = shot.Lasttime;
        StopSweeps();
        sweep = Run(_ConfigVertex());
    }
    public override void StopFx() { base.StopFx(); StopSweeps(); }
    void StopSweeps() { sweep?.Stop(); sweep = null; }
    Routine? sweep;

    public override void OnLate() { if (isPlaying) _DrawTheMesh(); }

    IEnumerator<Wait> _ConfigVertex()
    {
        for (float timer = 0, rate = 1 / PropDuration; ;)
        {
            timer += App.Clock.Step * rate;
            _Vertexoption(timer);
            // The pass above has set the end shape, which OnLate goes on drawing until StopFx.
            if (timer > 1) yield break;
            yield return Wait.EndOfFrame;
        }
    }

    /// <param name="position">0 at the tail, 1 at the head</param>
    float _TimeWarpCurve(float t, float position) => Motionstart.At(t) * (PropLength - 1) * (position + (1 - position) * Math.Clamp(MotionEnd.At(t), 0, 1));

    void _ChangePoint(out Vector3 val, out Vector3 normal, out Vector3 tan, float t)
    {
        var points = Curve.Points;
        // Keeps p short of the last point: with 5 points, 4 becomes 3.9996 and u 0.9996, where 4
        // itself would wrap u to 0 and throw the head back to point 3.
        float p = Math.Max(0, t) * 0.9999f;
        int i = Math.Min(PropLength - 2, (int)p);
        // At either end of the path the end point stands in for its missing neighbour.
        var (a, b, c, d) = (points[Math.Max(0, i - 1)], points[i], points[i + 1], points[Math.Min(i + 2, PropLength - 1)]);
        float u = EPCurve.Repeat(p, 1);
        Vector3 At(float u) { var v = EPCurve.CatmullRom(a.xyzw, b.xyzw, c.xyzw, d.xyzw, u); return new(v.X, v.Y, v.Z); }
        var side = EPCurve.CatmullRom(a.rgba, b.rgba, c.rgba, d.rgba, u);
        val = At(u);
        (tan, normal) = (At(u + 0.01f) - val, new(side.X, side.Y, side.Z));
    }

    void _Vertexoption(float t)
    {
        // Brought into the node's space, where the corners stand; without a camera the world's
        // origin serves as the eye.
        var eye = Node.ToLocal(PropMainCamera?.Node.Position ?? default);
        for (int k = 0; k < ModelCount; k++)
        {
            float place = k / (ModelCount - 1f);
            _ChangePoint(out var at, out var normal, out var tan, _TimeWarpCurve(t, place));
            // At right angles to both the path and the line of sight, so the strip turns its broad
            // side to the eye.
            if (FaceCamera) normal = -Space.Direction(Vector3.Cross(tan, eye - at));
            normal *= Size * SizeCurve.At(place);
            (mVertexTemp[k * 2], mVertexTemp[k * 2 + 1]) = (at - normal, at + normal);
        }
        foreach (var binding in Bindings)
        {
            // binding.t is a place on the strip like that of a corner: 0 rides on the tail, 1 on
            // the head.
            _ChangePoint(out var at, out var normal, out var tan, _TimeWarpCurve(t, binding.t));
            binding.Node.LocalPosition = at;
            if (binding.FolowPath) binding.Node.Rotation = Space.Look(Vector3.Transform(tan, Node.Rotation), normal);
        }
    }
}
