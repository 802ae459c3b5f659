/*
 * Gives EffectObjectMove its next position each frame, and the mode that picks its arrival test.
 */
using System.Numerics;

namespace Orvelund.Game;

public enum EEffectMoveMode { None, Static, Line, Parabola, Max }

/// <summary>How an effect flies.</summary>
public partial interface IEffectMoveMode
{
    EEffectMoveMode GetMoveMode();
    Vector3 MoveUpdate(Vector3 current);
}
