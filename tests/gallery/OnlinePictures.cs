using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The ship beside a server on this machine, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class OnlinePictures
{
    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1024, 768, ELanguageType.Lan_Chinese)]
    public void A_day_with_a_server(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), Voyage.Full, language);
        using var story = new OnlineTests();
        story.Play(app, name => app.Save($"online_{name}{(width == 1280 ? "" : "_chinese_1024")}"));
    }
}
