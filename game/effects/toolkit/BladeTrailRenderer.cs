using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum TrailDirection { TD_None, TD_Up, TD_Down, TD_Right, TD_Left, TD_Forward, TD_Backward, TD_Camera }

/// <summary>
/// The trail of a moving thing: the sheet that a blade leaves, the tail of a shot. It has a place for each sixtieth of a second,
/// so it is as long at every frame rate.
/// A blade spreads its strip along an axis of its own, a shot turns it to the camera.
/// </summary>
public sealed class BladeTrailRenderer : PaperRibbon
{
    public TrailDirection SumDirection = TrailDirection.TD_Up;
    public float Size = 1;                                 // half widths: Size, times the curves from head to tail
    public Curve SizeCurveA = Curve.Line((0, 1), (1, 1)), SizeCurveB = Curve.Line((0, 1), (1, 1));
    public bool SubvsionPath = true;                       // rounds the way between the places
    public int length = 4, subcount = 4;
    public bool UseGravity, UseNoise;                      // the old places drift
    public Vector3 GravityDir = new(0, -9.8f, 0);          // units a second
    public float ScrollSpeed = 1, Strength = 3, Frequency = 3;
    Vector3 mSavedPosition;

    /// <summary>Where it has been, seen from where it is now; the head first.</summary>
    public EPCurve epCurve { get; } = new();
    List<Vector11> points => epCurve.Curvepoint;
    public int PropLength { get => length; set { length = Math.Max(3, value); _Cut(); } }
    public int PropSubCount { get => subcount; set { subcount = Math.Max(2, value); _Cut(); } }

    protected override Matrix4x4 Place => Matrix4x4.CreateTranslation(Node.Position);

    protected override void OnCreate()
    {
        base.OnCreate();
        (length, PropSubCount) = (Math.Max(3, length), subcount);
    }

    /// <summary>Cuts the trail to its length; what has been longer keeps the places of its head.</summary>
    void _Cut()
    {
        while (points.Count > length) epCurve.RemovePoint(front: true);
        while (points.Count < length) epCurve.AddPoint(new Vector11 { xyz = points.Count == 0 ? default : epCurve.GetXYZ(points.Count - 1) }, front: false);
        for (int i = 0; i < length; i++)
        {
            float t = i / (length - 1f);
            (points[i].xyzw.W, points[i].rgba.W) = (Size * SizeCurveA.At(t), Size * SizeCurveB.At(t));
        }
    }

    public override void PlayFx(OneShot shot)
    {
        base.PlayFx(shot);
        mSavedPosition = Node.Position;
        foreach (var point in points) point.xyz = point.rgb = default;
    }

    public override void OnLate()
    {
        if (!isPlaying) return;
        _TrackPoint();
        int corners = 2 * (SubvsionPath ? subcount * (length - 1) : length);
        if (mVertexTemp.Length != corners) mVertexTemp = new Vector3[corners];
        if (SubvsionPath) _SetMeshVertexSmoothed(); else _SetMeshVertexDirect();
        _DrawTheMesh();
    }

    void _TrackPoint()
    {
        float step = App.Clock.Step, passed = step * 60;   // in places
        var delta = Node.Position - mSavedPosition;
        if (UseGravity) delta -= GravityDir * step;
        if (UseNoise) points[0].abr = FxEasyNoise.Value3D(new Vector3((float)App.Clock.Now * ScrollSpeed), Frequency);
        for (int a = points.Count - 1; a > 0; a--)
        {
            float was = MathF.Max(0, a - passed);          // its place in the old trail; the way of a slow frame has places of its own
            var (young, old, part) = (points[(int)was], points[Math.Min((int)was + 1, a)], was % 1);
            points[a].xyz = Vector3.Lerp(young.xyz, old.xyz, part) - delta * MathF.Min(1, a / passed);
            points[a].rgb = Vector3.Lerp(young.rgb, old.rgb, part);
            if (!UseNoise) continue;
            points[a].xyz -= points[a].abr * (step * Strength);
            points[a].abr = Vector3.Lerp(young.abr, old.abr, part);
        }
        mSavedPosition = Node.Position;
        points[0].xyz = default;
        _GetDirection();
    }

    void _GetDirection()
    {
        if (SumDirection == TrailDirection.TD_Camera)
        {
            var view = (PropMainCamera?.Node.Position ?? default) - Node.Position;
            for (int n = points.Count - 1; n > 0; n--) points[n].rgb = -Space.Direction(Vector3.Cross(points[n].xyz - points[n - 1].xyz, view));
            return;
        }
        var axis = SumDirection switch
        {
            TrailDirection.TD_Up or TrailDirection.TD_Down => Vector3.UnitY,
            TrailDirection.TD_Right or TrailDirection.TD_Left => Vector3.UnitX,
            _ => Vector3.UnitZ
        };
        if (SumDirection is TrailDirection.TD_Down or TrailDirection.TD_Left or TrailDirection.TD_Backward) axis = -axis;
        points[0].rgb = Vector3.Transform(axis, Node.Rotation);
    }

    void _SetMeshVertexDirect()
    {
        for (int i = 0; i < length; i++) _SetPair(i, points[i].xyzw, points[i].rgba);
    }

    void _SetMeshVertexSmoothed()
    {
        for (int j = 0; j < length - 1; j++)
        {
            var (p, q, r, s) = (points[Math.Max(j - 1, 0)], points[j], points[j + 1], points[Math.Min(j + 2, length - 1)]);
            for (int u = 0; u < subcount; u++)
            {
                float t = u / (float)subcount;
                _SetPair(j * subcount + u, EPCurve.CatmullRom(p.xyzw, q.xyzw, r.xyzw, s.xyzw, t), EPCurve.CatmullRom(p.rgba, q.rgba, r.rgba, s.rgba, t));
            }
        }
    }

    void _SetPair(int i, Vector4 at, Vector4 side)
    {
        var (place, way) = (new Vector3(at.X, at.Y, at.Z), new Vector3(side.X, side.Y, side.Z));
        mVertexTemp[i * 2] = place - way * at.W;
        mVertexTemp[i * 2 + 1] = place + way * side.W;
    }
}
