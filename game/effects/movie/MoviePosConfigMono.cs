using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The places of a stage where people of a movie stand and walk to.</summary>
public class MoviePosConfigMono : Component
{
    public Node[] MoviePosTrans = [];
}
