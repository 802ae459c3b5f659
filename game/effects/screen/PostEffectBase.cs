using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A step that changes the finished picture of the camera on the same node.</summary>
public abstract class PostEffectBase : Component
{
    public Material? shader;
}
