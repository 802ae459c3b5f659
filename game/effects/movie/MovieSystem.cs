using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays the short scenes before and after a fight: people walk in and talk.</summary>
public class MovieSystem : GameSystemBase
{
    public static MovieSystem Instance => App.Current.Single<MovieSystem>();

    /// <param name="finish">is always called, also for a movie that does not exist</param>
    public void StartShowMovie(uint movieId, Action? finish) => finish?.Invoke();
    public MovieShowRole? GetMovieShowRole(uint roleId) => null;
}
