/*
 * Pins down the numbers that EPCurve, a line through single points, and BZCurve, a chain of
 * four-point pieces, give back. An EPCurve is built point by point, then read, changed in place
 * and emptied, so the order of calls matters there; a BZCurve is filled once and evaluated.
 */
using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class CurveTests
{
    static Vector11 At(float x) => new() { xyzw = new(x, 0, 0, 0) };

    [Fact]
    public void A_soft_line_runs_through_its_points()
    {
        var line = new EPCurve();
        for (int x = 0; x < 4; x++) line.AddPoint(At(x), front: false);
        line.Evaluate(out Vector3 end, 1);
        line.Evaluate(out Vector3 start, 0.25f);
        // Both differences are added up and share one tolerance of 1e-4.
        Assert.Equal((1.03f, 0f), (end.X, start.X), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 1e-4f);
        // Front means the end of the list here: the point with x 3, added last, goes, and x 2
        // becomes the last entry.
        line.RemovePoint(front: true);
        Assert.Equal((3, 2f), (line.count, line.Curvepoint[^1].xyzw.X));
    }

    [Fact]
    public void A_drawn_curve_reaches_its_last_point_in_its_last_piece()
    {
        // Evenly spaced handles make the cubic run straight, x = from + 3t, so results can be
        // checked by hand.
        BzCurveClip Piece(float from) => new() { s = At(from), st = At(from + 1), et = At(from + 2), e = At(from + 3) };
        var curve = new BZCurve { Curve = [Piece(0), Piece(3)], Count = 2 };
        // 1 times two pieces would point at a third, so the end has to be held in the last one.
        Assert.Equal(6, curve.EvaluateXYZ(1).X, 0.001);
        // Two pieces turn 0.25 into the middle of the first, which is 1.5.
        Assert.Equal(1.5, curve.EvaluateXYZ(0.25f).X, 0.001);
    }

    [Fact]
    public void A_point_keeps_what_is_not_changed()
    {
        var line = new EPCurve();
        line.AddPoint(new Vector3(1, 2, 3), 4, front: false);
        line.SetXYZ(0, new(7, 8, 9));
        line.SetRGB(0, new(5, 6, 7));
        Assert.Equal((new Vector4(7, 8, 9, 4), new Vector4(5, 6, 7, 1), Vector3.UnitY), (line.GetXYZW(0), line.GetRGBA(0), line.GetABR(0)));
        line.SetXYZW(0, new(1, 1, 1, 1));
        line.SetRGBA(0, new(2, 2, 2, 2));
        // Zero here and 2 in the colour show further down that side is read from rgba, not from
        // abr.
        line.SetABR(0, Vector3.Zero);
        line.Evaluate(out Vector11 whole, 1);              // one point is all of the line
        line.Evaluate(out var at, out var side, 1.5f);
        Assert.Equal((Vector4.One, new Vector4(2)), (whole.xyzw, whole.rgba), (a, b) => Vector4.Distance(a.Item1, b.Item1) + Vector4.Distance(a.Item2, b.Item2) < 1e-4f);
        Assert.True(Vector3.Distance(at, Vector3.One) + Vector3.Distance(side, new(2)) < 1e-4f);
        line.AddPoint(line.GetEP(0), front: true);
        line.Clear();
        Assert.Equal((0, 2, 0.5f), (line.Curvepoint.Count, line.count, line.CurveRate));                 // as they were told last
    }

    [Fact]
    public void Each_group_of_a_drawn_curve_has_its_own_handles()
    {
        Vector11 All(float x) => new() { xyzw = new(x), rgba = new(10 * x), abr = new(100 * x) };
        // At 0.5 the cubic weighs each handle with 3/8 and each end, here 0, with 1/8: 4 * 6/8 =
        // 3, then times 10 for rgba and 100 for abr.
        var curve = new BZCurve { Curve = [new() { s = All(0), st = All(4), et = All(4), e = All(0) }], Count = 1 };
        Assert.Equal([3f, 30, 30, 300], new[] { curve.EvaluateXYZW(0.5f).W, curve.EvaluateRGB(0.5f).X, curve.EvaluateRGBA(0.5f).W, curve.Evaluateabr(0.5f).Z }.Select(value => MathF.Round(value, 2)));
    }
}
