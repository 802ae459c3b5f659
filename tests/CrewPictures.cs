/*
 * Saves four pictures of life on a ship, letting 400 steps of 0.1, forty seconds, pass before
 * moving the camera and ninety more steps before each picture.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class CrewPictures
{
    [Fact]
    public void Life_on_board()
    {
        using var app = FullShip.Sail(Stage.Window());
        foreach (var (name, x, y, z) in new[] { ("far", 39f, -8f, -21f), ("cabins", 81f, -10f, -9f), ("library", 57f, -6f, -8f), ("galley", 27f, -10f, -9f) })
        {
            for (int i = 0; i < 400; i++) app.Step(0.1);
            CameraSystem.Instance.CamPosition = new(x, y, z);
            for (int i = 0; i < 90; i++) app.Step();
            app.Save("crew_" + name);
        }
    }
}
