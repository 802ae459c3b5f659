using System.Numerics;

namespace Orvelund.Game;

/// <summary>Flies in an arc, like a thrown bottle.</summary>
public class EffectMoveParabola : IEffectMoveMode
{
    public float MoveSpeed, MaxMoveDis = EffectMoveLine.NoMaximum, FlyHeight;
    public Vector3 MoveDir, StartPos;
    public Vector3 PropEndPos { get; set; }

    /// <summary>Call it when all the fields are set.</summary>
    public void InitParam() { }

    public EEffectMoveMode GetMoveMode() => EEffectMoveMode.Parabola;
    public Vector3 MoveUpdate(Vector3 current) => current;
    public bool IsMoveMaxDis(float distance) => MaxMoveDis != EffectMoveLine.NoMaximum && distance >= MaxMoveDis;
}
