using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Flies straight on, like a bolt.</summary>
public class EffectMoveLine : IEffectMoveMode
{
    public const float NoMaximum = float.Epsilon;
    public float MoveSpeed, MaxMoveDis = NoMaximum, FlyHeight;
    public Vector3 MoveDir;

    public EEffectMoveMode GetMoveMode() => EEffectMoveMode.Line;
    public Vector3 MoveUpdate(Vector3 current) => current + MoveDir * MoveSpeed * App.Current.Clock.Step;
    public bool IsMoveMaxDis(float distance) => MaxMoveDis != NoMaximum && distance >= MaxMoveDis;
}
