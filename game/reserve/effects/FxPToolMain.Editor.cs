using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The limits between which an editor lets somebody choose two values.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float minLimit, float maxLimit) : Attribute
{
    public readonly float minLimit = minLimit, maxLimit = maxLimit;
}

partial class FxPToolMain
{
    /// <summary>Who hears the scene: the camera that shows it, until somebody else is named.</summary>
    public static Node? Listener
    {
        get => App.Current.Single<Ear>() is { Node: { } node } && node.Alive() ? node : App.Current.Single<Ear>().Node = CameraOf(App.Current)?.Node;
        set => App.Current.Single<Ear>().Node = value;
    }
    sealed class Ear { public Node? Node; }
}
