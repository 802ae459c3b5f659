using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Where somebody trains during an upgrade.</summary>
public sealed class TrainingPosition : Component
{
    public bool IsInUse;
    public float TargetRot;
}
