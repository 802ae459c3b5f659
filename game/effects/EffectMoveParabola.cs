using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Flies in an arc, like a thrown bottle, and lands at the height of its end.</summary>
public partial class EffectMoveParabola : IEffectMoveMode
{
    public float MoveSpeed;
    public float MaxMoveDis = float.Epsilon;               // from start to end; until it is set, without an end
    public Vector3 MoveDir, StartPos;
    public Vector3 PropEndPos { get; set; }
    float mRandomGravity, mParaB;

    /// <summary>Call it when all the fields are set.</summary>
    public void InitParam()
    {
        float rise = 2 + App.Current.Random.NextSingle();  // the dice of the game, unlike other effects: it decides when the throw hits
        float length = MathF.Max(0.5f, MaxMoveDis);        // also what is thrown at one's own feet
        mRandomGravity = -2 * MathF.Sqrt(rise) / length;
        float fall = mRandomGravity * length;
        mParaB = (StartPos.Y - PropEndPos.Y - fall * fall) / (2 * fall);
    }

    public EEffectMoveMode GetMoveMode() => EEffectMoveMode.Parabola;
    public Vector3 MoveUpdate(Vector3 current)
    {
        var next = current + MoveDir * MoveSpeed * App.Current.Clock.Step;
        float way = MathTools.CalDistanceNoY(next, StartPos) * mRandomGravity;
        return next with { Y = StartPos.Y - way * (way + 2 * mParaB) };
    }
}
