/*
 * Finishes the ten places of five regions one after another through MainDataManager and saves two
 * pictures of a region's chart on the way. One app serves the whole run, so what was finished in
 * earlier regions carries over to the later ones.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The charts of the five regions, each with places that are done, open, next and locked, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class ChartPictures
{
    [Theory]
    [InlineData(1280, 720, ELanguageType.Lan_English)]
    [InlineData(1920, 1080, ELanguageType.Lan_English)]
    [InlineData(1280, 720, ELanguageType.Lan_Chinese)]
    public void Region_by_region(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), Voyage.Full, language);
        string end = language == ELanguageType.Lan_Chinese ? "chinese" : $"{height}";
        for (uint world = 1; world <= 5; world++)
        {
            for (uint place = 1; place <= 10; place++)
            {
                // The id is the region times 100 plus the place, so region 3, place 8 is 308.
                // Pictures follow places 8 and 10; place 9 is finished without one.
                MainDataManager.Instance.OnExploreMapFinish(world * 100 + place, true);
                if (place is not (8 or 10)) continue;
                UIExploreMapSystem.Instance.OpenUIbyWorldId(world);
                app.Wait(1.2);
                app.Save($"chart{world}{(place == 8 ? "" : "_done")}_{end}");
                UIExploreMapSystem.Instance.CloseUI();
            }
        }
    }
}
