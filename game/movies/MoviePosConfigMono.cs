using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The places of a stage where people of a movie stand and walk to: its nodes MoviePosTrans1, MoviePosTrans2 …</summary>
public class MoviePosConfigMono : Holder
{
    public Node[] MoviePosTrans = [];
}
