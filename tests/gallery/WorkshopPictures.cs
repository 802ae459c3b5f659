using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every stand of the workshop, as it looks when somebody comes to it.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class WorkshopPictures
{
    [Theory]
    [InlineData(ELanguageType.Lan_English, 1280, 720)]
    [InlineData(ELanguageType.Lan_Chinese, 1600, 1000)]
    public void All_stands(ELanguageType language, int width, int height)
    {
        using var app = Stage.Workshop(Stage.Window(width, height), language);
        var workshop = app.Scene.Get<Workshop>()!;
        foreach (var name in workshop.Names.ToArray())
        {
            workshop.Show(name);
            app.Wait(1.5);
            app.Save($"workshop_{name}_{height}");
        }
    }
}
