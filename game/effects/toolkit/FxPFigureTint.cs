using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Colours the figure that carries the effect while its shot lasts. Says "this one was hit" better than any spark, and hides nothing.</summary>
public sealed class FxPFigureTint : FxPToolMain
{
    public Ink Ink = null!;
    public float Power = 0.8f, Beat;                       // Beat: comes and goes, times a second
    Figure? figure;
    float time, length = 1;

    public override void PlayFx(OneShot shot)
    {
        base.PlayFx(shot);
        (time, length, figure) = (0, shot.Lasttime, Node.Above<Figure>());
    }
    public override void StopFx()
    {
        base.StopFx();
        if (figure.Alive()) figure.Flash = default;
    }

    public override void OnLate()
    {
        if (!isPlaying || !figure.Alive()) return;
        time += App.Clock.Step;
        figure.Flash = new(Ink.Dark, Beat > 0 ? Power * (0.5f - 0.5f * MathF.Cos(time * Beat * MathF.Tau)) : Power * Math.Clamp(1 - time / length, 0, 1));
    }
}
