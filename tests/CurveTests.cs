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
        Assert.Equal((1.03f, 0f), (end.X, start.X), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 1e-4f);
        line.RemovePoint(front: true);
        Assert.Equal((3, 2f), (line.count, line.Curvepoint[^1].xyzw.X));
    }

    [Fact]
    public void A_drawn_curve_reaches_its_last_point_in_its_last_piece()
    {
        BzCurveClip Piece(float from) => new() { s = At(from), st = At(from + 1), et = At(from + 2), e = At(from + 3) };
        var curve = new BZCurve { Curve = [Piece(0), Piece(3)], Count = 2 };
        Assert.Equal(6, curve.EvaluateXYZ(1).X, 0.001);
        Assert.Equal(1.5, curve.EvaluateXYZ(0.25f).X, 0.001);
    }
}
