/*
 * Plays a four-coloured clip through VideoPlayerMono and checks which picture is drawn, which
 * camera is on and which callback comes. Begin builds the player with its two cameras, Film writes
 * the clip into the host's saved folder, and Run moves the game and its timers on together. A test
 * calls ShowMovieGameObjActive before it plays, and hands the app to a using, because Begin leaves
 * disposing to its caller.
 */
using Orvelund.Engine;
using Orvelund.Game;
using SkiaSharp;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Videos on a camera of their own.</summary>
public class VideoTests
{
    static (App, VideoPlayerMono) Begin()
    {
        var app = Stage.Empty();
        var tree = Stage.Tree("""
            node Player +videoplayermono
              camera name=mMainCamera
              camera name=mMovieCamera
            """);
        tree.SetParent(app.Scene, Keep.Local);
        return (app, tree.Get<VideoPlayerMono>()!);
    }
    /// <summary>Red, green, blue and white, so many milliseconds each.</summary>
    static string Film(App app, int pause = 625)
    {
        // Four pictures of 625 ms make 2.5 seconds, the length the tests reckon with.
        var path = Path.Combine(app.Host.SavedFolder, "colours.webp");
        var pictures = Array.ConvertAll<SKColor, SKWebpEncoderFrame>([SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.White], color =>
        {
            var picture = new SKBitmap(16, 8);
            picture.Erase(color);
            return new(picture, TimeSpan.FromMilliseconds(pause));
        });
        // The using closes the file on return, before a player opens it.
        using var file = File.Create(path);
        // Lossless, so that each channel comes back as exactly 0 or 255.
        SKWebpEncoder.EncodeAnimated(file, pictures, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 100));
        return path;
    }
    /// <summary>
    /// Timers are ticked by hand after each step, 60 to the second. A part of a step counts as a
    /// whole one: 0.625 seconds are 37.5 and make 38.
    /// </summary>
    static void Run(App app, double seconds)
    {
        for (int i = 0; i < seconds * 60; i++) { app.Step(); TimerManager.TickUpdate(); }
    }

    [Fact]
    public void A_video_plays_to_its_end_and_gives_the_picture_back()
    {
        var (app, player) = Begin();
        using var _ = app;
        Assert.True(player.mMainCamera.Active && !player.mMovieCamera.Active);
        int ends = 0;
        player.ShowMovieGameObjActive(true);
        var video = player.PlayMovieByPath(Film(app), ended => { ends++; player.LogoMovieFinished(ended); }, (_, message) => Assert.Fail(message));
        Assert.Equal(2.5f, video.Length, 0.001f);
        var colours = "";
        for (int i = 0; i < 4; i++)
        {
            // Looks at about 0.3, 0.93, 1.57 and 2.2 seconds, well inside each of the four
            // pictures.
            Run(app, i == 0 ? 0.3 : 0.625);
            var pass = app.Picture.Passes[0];
            var pixels = app.Picture[app.Picture.Order(pass)[0]].Material.Texture!.Pixels;
            // Whole division gives 1 only for a full channel, so red reads "100" and white "111".
            colours += $"{pixels[0] / 255}{pixels[1] / 255}{pixels[2] / 255} ";
        }
        Assert.Equal("100 010 001 111 ", colours);
        // Passes 2.5 seconds; the end comes once, and LogoMovieFinished turns the main camera on
        // again.
        Run(app, 0.4);
        Assert.True(ends == 1 && player.mMainCamera.Active);
        player.ShowMovieGameObjActive(true);
        // Runs past the moment when the guard against a missing end would have hidden the movie
        // camera.
        Run(app, 1);
        Assert.True(player.mMovieCamera.Active);           // nobody waits for that end any more
    }

    /// <summary>
    /// One step of 1.2 seconds leads from 0.3 to 1.5. Green ends at 1.25, so blue must show at
    /// once, without green being caught up first.
    /// </summary>
    [Fact]
    public void A_slow_machine_leaves_pictures_out()
    {
        var (app, player) = Begin();
        using var _ = app;
        player.ShowMovieGameObjActive(true);
        player.PlayMovieByPath(Film(app), _ => { }, (_, message) => Assert.Fail(message));
        Run(app, 0.3);
        app.Step(1.2);                                     // over the green one
        app.Step();
        var pixels = app.Picture[app.Picture.Order(app.Picture.Passes[0])[0]].Material.Texture!.Pixels;
        Assert.Equal((0, 0, 255), (pixels[0], pixels[1], pixels[2]));
    }

    /// <summary>
    /// One file exists but holds text, the other is not there. Both must reach the error handler
    /// with the file's name in the message.
    /// </summary>
    [Theory]
    [InlineData("colours.txt")]
    [InlineData("missing.webp")]
    public void What_is_no_video_ends_with_the_error_handler(string name)
    {
        var (app, player) = Begin();
        using var _ = app;
        File.WriteAllText(Path.Combine(app.Host.SavedFolder, "colours.txt"), "red, green, blue");
        var said = "";
        player.ShowMovieGameObjActive(true);
        player.PlayMovieByPath(Path.Combine(app.Host.SavedFolder, name), _ => said += "end", (video, message) => { said += message; player.LogoMovieErrorReceived(video, message); });
        // The error is not told inside the call, only in a later step, so the caller has the
        // player in hand first.
        Assert.Equal("", said);
        Run(app, 0.1);
        Assert.Contains(name, said);
        Assert.True(player.mMainCamera.Active);
    }

    [Fact]
    public void A_video_that_never_tells_its_end_is_hidden_a_little_later()
    {
        var (app, player) = Begin();
        using var _ = app;
        player.ShowMovieGameObjActive(true);
        // A disabled player never reports its end. The main camera must then come back by itself,
        // between 2.7 and 2.9 seconds for this clip of 2.5.
        player.PlayMovieByPath(Film(app), _ => { }, (_, _) => { }).Enabled = false;
        Run(app, 2.7);
        Assert.True(player.mMovieCamera.Active);
        Run(app, 0.2);
        Assert.True(player.mMainCamera.Active);
    }
}
