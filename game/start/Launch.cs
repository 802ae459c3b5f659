/*
 * Builds the app on the given host, opens the log, runs the update and adds PlaySplashMovieMono,
 * which adds CGameRoot once the movie is over; the game's systems are started there, not here.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Starts the game on any host: a window, or a test without one.</summary>
public static class Launch
{
    public const string cMissingFiles = "Files of Orvelund are missing or damaged. Please install the game again.";          // the texts may be among them

    public static App Start(Host host)
    {
        Templates.Know(typeof(Node).Assembly);
        Templates.Know(typeof(CGameRoot).Assembly);
        var app = new App(host);
        LoggerHelper.Begin(ResourcePath.sGetLogCachePath());
        // A file error in the update is only logged, and the start goes on with the files at hand.
        try { if (app.Trouble == null) ResourcePath.sUpdate().Finish(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error(e); }
        if (!app.Assets.Names.Any()) app.GiveUp(cMissingFiles);
        if (host.Dev)
        {
            app.Keep.Add<GuiConsole>();
            app.Keep.Add<Guides>();
            LoginButtonMono.AddLoginButtonMono(app.Keep);
        }
        new Node("_SplashMovieRoot", app.Keep).Add<PlaySplashMovieMono>();
        return app;
    }
}
