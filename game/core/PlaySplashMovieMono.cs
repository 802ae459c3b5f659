using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays the start movie, then starts the game itself: also when the movie cannot be played.</summary>
public sealed class PlaySplashMovieMono : Component
{
    static readonly string[] bundles = ["paints", "fonts", "tables", "pictures", "sounds", "screens", "people", "rooms", "stages", "scenes"];

    protected override void OnStart() => Run(_Play());

    IEnumerator<Wait> _Play()
    {
        foreach (var name in bundles) yield return App.Assets.Open(name);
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
