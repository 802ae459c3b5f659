/*
 * Plays a video in front of a scene, at the start and again by button. Play first destroys the
 * last player's node, then shows the movie object and starts the new path with handlers for its
 * end and for errors.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A quay that gives way to a video.</summary>
public sealed class VideoStand : Stand
{
    public VideoPlayerMono Player = null!;
    protected override bool _HasOwnCamera => true;

    protected override void OnStart()
    {
        var ctrl = Widgets.Get<VideoCtrl>()!;
        ctrl.EvtPlay.Click = _ => Play("Ferry");
        // Looks for a file below the manifest as though that were a folder, so that the error
        // handler can be tried.
        ctrl.EvtBroken.Click = _ => Play($"{App.Host.PackedFolder}/{Manifest.FileName}/{Manifest.FileName}");
        Play("Ferry");
    }

    public void Play(string path)
    {
        if (Player.Node.Find<VideoPlayer>() is { } last) last.Node.Destroy();            // and with it the handlers of last time
        Player.ShowMovieGameObjActive(true);
        // An error goes to the player's own handler first, and its message then also pops up on
        // the screen.
        Player.PlayMovieByPath(path, Player.LogoMovieFinished, (player, message) =>
        {
            Player.LogoMovieErrorReceived(player, message);
            UIFloatTextSystem.AddPopupText(message);
        });
    }
}

public sealed class VideoCtrl : Holder { public Button EvtPlay = null!, EvtBroken = null!; }
