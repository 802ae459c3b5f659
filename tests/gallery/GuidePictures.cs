/*
 * Plays the guide through from the beginning and from two saved points, 10000 and 20000, with a
 * picture wherever a page is ready. Walk waits until Beginner.Step leaves 0 and then loops until
 * it is 0 again, obeying the guide to move it on.
 */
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
        Walk(null, width, height, language);
        foreach (uint saved in (uint[])[10000, 20000]) Walk(account => Beginner.Later(account, saved), width, height, language);
    }

    static void Walk(Action<DBAccountData>? save, int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), save, language, guide: true);
        string end = width == 1280 ? "" : "_chinese_1024";
        app.Until(() => Beginner.Step != 0);
        while (Beginner.Step != 0)
        {
            // Asked once in a round, before Obey can change the state: a ready page gets 0.6
            // seconds and a picture, otherwise 0.3 seconds pass.
            bool ready = Beginner.HasTask(reads: true);
            if (ready)
            {
                for (int i = 0; i < 6; i++) app.Step(0.1);
                app.Save($"Guide_{Beginner.Step:000}{Beginner.Page}{end}");
            }
            if (Beginner.HasTask()) Beginner.Obey(app);                    // hurries a text that is still being written
            if (!ready) for (int i = 0; i < 3; i++) app.Step(0.1);             // fewer frames, sooner done
        }
    }
}
