namespace Orvelund.Engine;

/// <summary>Turned on and off by a tap. What lies inside is shown while it is on.</summary>
public sealed class Toggle : Button
{
    public bool On;
    public Action<Toggle>? Changed;                        // by the player; for the screen
    public event Action? Turned;                           // the same, for whatever follows it

    protected override bool Answers => !Off;
    protected internal override bool OnClick()
    {
        On = !On;
        Changed?.Invoke(this);
        Turned?.Invoke();
        base.OnClick();
        return true;
    }
    protected override void Inside(Canvas canvas, in Area area) { if (On) base.Inside(canvas, area); }
}
