using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Flies straight on, like a bolt.</summary>
public partial class EffectMoveLine : IEffectMoveMode
{
    public float MoveSpeed;
    public float MaxMoveDis = float.Epsilon;               // stands for "without an end"
    public Vector3 MoveDir;

    public EEffectMoveMode GetMoveMode() => EEffectMoveMode.Line;
    public Vector3 MoveUpdate(Vector3 current) => current + MoveDir * MoveSpeed * App.Current.Clock.Step;
}
