using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stands in the scene of every stage: where each side comes on and where it fights.</summary>
public sealed class SimpleFightSceneData : Holder
{
    public Node TransLeftStartPos = null!, TransLeftFightPos = null!, TransRightStartPos = null!, TransRightFightPos = null!;
}
