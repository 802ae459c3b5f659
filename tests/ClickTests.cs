using System.Diagnostics;
using Orvelund.Engine;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Window")]
public class ClickTests
{
    [Theory]
    [InlineData("click --repeat 8 --delay 80 1", 8)]       // shorter than any frame
    [InlineData("mousedown 1 sleep 0.08 mouseup 1 sleep 0.08 mousedown 1 sleep 0.08 mouseup 1", 2)]
    public void A_click_counts_once_however_short_it_is(string mouse, int clicks)
    {
        using var host = Stage.Window();
        void Do(string what)
        {
            try { Process.Start("xdotool", what).Dispose(); }
            catch (System.ComponentModel.Win32Exception) { Assert.Skip("no program that moves the mouse"); }
        }
        var input = new Input();
        int counted = 0;
        void Frames(int count) { for (int i = 0; i < count; i++) { bool was = input.Down; host.Next(input); if (input.Down && !was) counted++; } }
        Frames(10);
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        Do($"mousemove {corner.X + 200} {corner.Y + 100}");
        Frames(20);
        Do(mouse);
        Frames(70);
        Assert.Equal((clicks, 200, 620), (counted, input.Pointer.X, input.Pointer.Y));
    }
}
