using System.Numerics;

namespace Orvelund.Engine;

/// <summary>A gauge that the player sets: Picture is the groove, Filling the part up to the knob.</summary>
public sealed class Slider : Button
{
    public float Value;
    public Sprite? Filling, Knob;
    public Action<Slider>? Changed;                        // by the player

    protected override bool Answers => false;              // its knob moves, that is answer enough
    protected internal override bool OnSlide(Vector2 part)
    {
        if (Off) return true;
        float before = Value, half = 0.5f * Area.Height / Area.Width;    // the knob is as wide as it is high
        Value = Math.Clamp((part.X - half) / (1 - 2 * half), 0, 1);
        if (Value != before) Changed?.Invoke(this);
        return true;
    }

    protected override void Paint(Canvas canvas, in Area area)
    {
        App.Touches.Show(this, canvas.Pixels(area), canvas.Clip);
        float knob = area.Height, way = (area.Width - knob) * Value;
        var groove = new Area(area.X, area.Y + area.Height * 0.3f, area.Width, area.Height * 0.4f);
        if (Picture != null) canvas.Draw(Picture, groove, Color.White);
        if (Filling != null && Value > 0) canvas.Draw(Filling, new(groove.X + 3, groove.Y + 3, way + knob / 2 - 3, groove.Height - 6), Color);
        if (Knob != null) canvas.Draw((Off ? Knob.Off : Down ? Knob.Down : null) ?? Knob, new(area.X + way, area.Y, knob, knob), Color.White);
    }
}
