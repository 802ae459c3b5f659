using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays the start movie, then starts the game itself: also when the movie cannot be played.</summary>
public sealed class PlaySplashMovieMono : Component
{
    protected override void OnStart() => Run(_Play());

    IEnumerator<Wait> _Play()
    {
        Pending? change = null;
        bool answered = false;
        ResourceSystem.Instance.LoadScene("StartMovie:StartMovie", scene => (change, answered) = (scene, true));
        while (!answered) yield return default;
        if (change != null) yield return change;
        if (App.Scene.Find<StartMovie>() is { } movie) while (!movie.IsPlayingOver) yield return default;
        else LoggerHelper.Error("The start movie cannot be played");

        App.Keep.Add<TimerTickMono>();                     // first: timers and systems see the same time
        App.Keep.Add<CGameRoot>();
        App.Keep.Add<FpsWatherMono>();
    }
}
