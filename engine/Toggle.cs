namespace Orvelund.Engine;

/// <summary>Turned on and off by a tap.</summary>
public sealed class Toggle : Box
{
    public bool On;
    public Action<Toggle>? Changed;                        // by the player
}
