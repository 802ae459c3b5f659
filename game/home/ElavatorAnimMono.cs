using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Slides the doors of a lift.</summary>
public sealed class ElavatorAnimMono : Component
{
    public void OpenAnim() { }
    public void CloseAnim() { }
}
