/*
 * Moves the real mouse and keyboard with xdotool over a real window and looks at what Host.Next
 * makes of it. Frames reads the input frame by frame while the program works, or only after it has
 * ended, which stands for one long frame. Clicks, places and letters must come through complete
 * and in order either way.
 */
using System.Diagnostics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>
/// Tests of one collection don't run beside each other; these share one pointer and one keyboard.
/// </summary>
[Collection("alone"), Trait("Category", "Window")]
public class ClickTests
{
    [Theory]
    [InlineData("click --repeat 8 --delay 80 1", 8)]       // shorter than any frame
    [InlineData("mousedown 1 sleep 0.08 mouseup 1 sleep 0.08 mousedown 1 sleep 0.08 mouseup 1", 2)]
    public void A_click_counts_once_however_short_it_is(string mouse, int clicks)
    {
        using var host = Stage.Window();
        var input = new Input();
        int counted = 0;
        // Counts the frames in which the button goes from up to down. A click that is over before
        // the next frame must still show up as such a change.
        void Frames(int count) { for (int i = 0; i < count; i++) { bool was = input.Down; host.Next(input); if (input.Down && !was) counted++; } }
        Frames(10);
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        Do($"mousemove {corner.X + 200} {corner.Y + 100}").Dispose();
        Frames(20);
        // Dispose doesn't end the program or wait for it, so it clicks while the frames run.
        Do(mouse).Dispose();
        Frames(70);
        // xdotool counts from the top and Input from the bottom: 100 from the top of 720 rows is
        // 620.
        Assert.Equal((clicks, 200, 620), (counted, input.Pointer.X, input.Pointer.Y));
    }

    [Fact]
    public void Clicks_during_a_long_frame_count_where_they_were()
    {
        using var host = Stage.Window();
        var (input, felt) = (new Input(), new List<(float, float)>());
        // Notes the pointer at each press and each release, so one click leaves two entries.
        void Frames(int count) { for (int i = 0; i < count; i++) { bool was = input.Down; host.Next(input); if (input.Down != was) felt.Add((input.Pointer.X, input.Pointer.Y)); } }
        Frames(20);
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        string Click(int x, int y) => $"mousemove {corner.X + x} {corner.Y + y} sleep 0.05 mousedown 1 mouseup 1 ";
        // Host.Next isn't called until the program has ended, so everything falls between two
        // frames. The last move must not drag the clicks along to 700, 400.
        using (var mouse = Do(Click(200, 100) + Click(500, 300) + $"mousemove {corner.X + 700} {corner.Y + 400}")) mouse.WaitForExit();        // no frame meanwhile
        Frames(20);
        Assert.Equal([(200, 620), (200, 620), (500, 420), (500, 420)], felt);
    }

    [Fact]
    public void What_is_typed_while_a_frame_takes_long_keeps_its_order()
    {
        using var host = Stage.Window();
        var (input, typed) = (new Input(), "");
        void Frames(int count) { for (int i = 0; i < count; i++) { host.Next(input); typed += string.Concat(input.Typed); } }
        Frames(10);
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        Do($"mousemove {corner.X + 200} {corner.Y + 100}").Dispose();
        Frames(20);
        using (var keys = Do("key a b BackSpace c Left d")) keys.WaitForExit();          // no frame meanwhile
        Frames(20);
        // Erase and Left arrive as marks among the letters, at the point where their keys were
        // pressed.
        Assert.Equal($"ab{Input.Erase}c{Input.Left}d", typed);
    }

    [Fact]
    public void A_key_that_means_nothing_skips_the_start_movie_too()
    {
        using var app = Launch.Start(Stage.Window());
        app.Until(() => app.Scene.Find<StartMovie>() != null);
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        Do($"mousemove {corner.X + 200} {corner.Y + 100}").Dispose();
        for (int i = 0; i < 20; i++) app.Step(app.Host.Next(app.Input));
        Do("key F1").Dispose();
        for (int i = 0; i < 60; i++) app.Step(app.Host.Next(app.Input));
        // A skipped movie is either gone already or still there and over.
        Assert.True(app.Scene.Find<StartMovie>() is null or { IsPlayingOver: true });
    }

    static Process Do(string what)
    {
        // Start throws this exception if the program can't be found. Skip ends the test by
        // throwing; the throw after it only satisfies the compiler.
        try { return Process.Start("xdotool", what); }
        catch (System.ComponentModel.Win32Exception) { Assert.Skip("no program that moves the mouse"); throw; }
    }
}
