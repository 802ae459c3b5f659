namespace Orvelund.Engine;

/// <summary>A gauge that the player sets by its knob.</summary>
public sealed class Slider : Box
{
    public float Value;
    public Action<Slider>? Changed;                        // by the player
}
