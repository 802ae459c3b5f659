/*
 * Plays the whole guide twice, in two window sizes and languages, and saves a picture whenever a
 * step has something to do or to read, after six short frames.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every page and every pointer of the guide, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class GuidePictures
{
    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1024, 768, ELanguageType.Lan_Chinese)]
    public void All_steps(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), language: language, guide: true);
        // Without the ending the second run would write over the pictures of the first.
        string end = width == 1280 ? "" : "_chinese_1024";
        while (GuideTests.Step != 0)
        {
            if (GuideTests.HasTask(reads: true))
            {
                for (int i = 0; i < 6; i++) app.Step(0.1);
                app.Save($"Guide_{GuideTests.Step:000}{GuideTests.Page}{end}");
            }
            if (GuideTests.HasTask()) GuideTests.Obey(app); else app.Step(0.1);              // fewer frames, sooner done
        }
    }
}
