/*
 * Reports the static mode, and MoveUpdate returns the zero vector whatever position it is given.
 */
using System.Numerics;

namespace Orvelund.Game;

/// <summary>Stays where it was put.</summary>
public partial class EffectMoveStatic : IEffectMoveMode
{
    public EEffectMoveMode GetMoveMode() => EEffectMoveMode.Static;
    public Vector3 MoveUpdate(Vector3 current) => Vector3.Zero;
}
