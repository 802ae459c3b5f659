using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lifts its node to a bone of whoever carries the effect, so that a sign fits a tiny old lady and a crane.</summary>
public sealed class FxPPerch : Component, ILate
{
    public string Bone = "kong";
    public float Top = 2.75f;                              // above the feet: a deck is low
    Figure? figure;

    protected override void OnShow() => figure = Node.Above<Figure>();

    public void OnLate()
    {
        if (!figure.Alive()) return;
        var at = figure.Mount(Bone).Translation;
        Node.Position = at with { Y = MathF.Min(at.Y, figure.Node.Position.Y + Top) };
    }
}
