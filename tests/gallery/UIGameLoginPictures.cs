/*
 * Photographs the way into the game: the start movie, the cover with its name entry and the
 * loading screen after it, and the question asked before leaving. Each test starts its app at the
 * stage it needs, through Launch, Login or Ship.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class UIGameLoginPictures
{
    [Fact]
    public void The_start_movie()
    {
        using var app = Launch.Start(Stage.Window());
        app.Until(() => app.Scene.Find<StartMovie>() != null);
        // Saves first and waits afterwards, so movie_00 is the moment the movie appears and
        // movie_10 comes ten seconds later.
        for (int i = 0; i < 11; i++)
        {
            app.Save($"movie_{i:00}");
            app.Wait(1);
        }
    }

    [Theory]
    [InlineData("UIGameLogin", 1280, 720, ELanguageType.Lan_English)]
    [InlineData("UIGameLogin_1024_chinese", 1024, 640, ELanguageType.Lan_Chinese)]
    [InlineData("UIGameLogin_1080", 1920, 1080, ELanguageType.Lan_English)]
    public void The_cover_with_the_way_on_board(string name, int width, int height, ELanguageType language)
    {
        using var app = Stage.Login(Stage.Window(width, height), language);
        app.Wait(0.6);
        app.Save(name);
        UIGameLoginSystem.Instance.ShowComLoginUI();
        app.Wait(0.2);
        app.Save(name + "_name");
        app.Tap("EvtComLoginBtn");
        app.Wait(0.3);
        // Swaps the front of the name and keeps its ending: UIGameLogin_1080 gives
        // UIChangeMapLoading_1080. Each name in the data must therefore begin with UIGameLogin.
        app.Save("UIChangeMapLoading" + name["UIGameLogin".Length..]);
    }

    [Theory]
    [InlineData("leave", ELanguageType.Lan_English)]
    [InlineData("leave_chinese", ELanguageType.Lan_Chinese)]
    public void The_question_before_leaving(string name, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(), language: language);
        app.Wait(1.5);
        app.Escape();
        app.Wait(0.5);
        app.Save(name);
    }
}
