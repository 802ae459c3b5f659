/*
 * Puts the crew into chosen situations and photographs them: from four camera places, as show room
 * figures on a card, and with marks above their heads. A test starts its own app, changes state
 * through the game's singleton systems, steps frames until the change can be seen, and then saves.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class CrewPictures
{
    [Fact]
    public void Life_on_board()
    {
        using var app = Stage.Ship(Stage.Window(), Voyage.Full);
        foreach (var (name, x, y, z) in new[] { ("far", 39f, -8f, -21f), ("cabins", 81f, -10f, -9f), ("library", 57f, -6f, -8f), ("galley", 27f, -10f, -9f) })
        {
            // Forty seconds in coarse steps let life on board move on before a shot. The camera is
            // placed only afterwards, and 90 ordinary frames follow before the picture.
            for (int i = 0; i < 400; i++) app.Step(0.1);
            CameraSystem.Instance.CamPosition = new(x, y, z);
            for (int i = 0; i < 90; i++) app.Step();
            app.Save("crew_" + name);
        }
    }

    /// <summary>The figure of a screen that tells about a person.</summary>
    [Fact]
    public void Somebody_in_the_show_room()
    {
        using var app = Stage.Ship(Stage.Window(), Voyage.Full);
        var card = Stage.Tree("box 330x420\n  pane Show fill:6\n", UIManagerSystem.Instance.sUIRoot);
        card.Get<Box>()!.Picture = app.Assets.Get<Sprite>("view");
        // The pane holds the show room's picture, so the models created below appear on the card
        // without its being built again.
        card.Below("Show")!.Get<Pane>()!.Image = ShowModelSystem.Instance.Picture;
        foreach (var role in new[] { "Role_202", "Role_s12" })
        {
            ShowModelSystem.Instance.CreateShowModel($"{role}:{role}");
            for (int i = 0; i < 120; i++) app.Step();
            app.Save("show_" + role);
        }
    }

    /// <summary>All that may hang above a head.</summary>
    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1024, 640, ELanguageType.Lan_Chinese)]
    public void Marks_above_heads(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), Voyage.Full);
        AllCommonData.CurLanguage = language;
        // The marks below use near[0] to near[3], so at least four people must be working in row
        // 1, columns 3 to 7, or the indexing throws.
        var near = MainSceneSystem.Instance.GetAllDwellerActor()!.FindAll(one => one.WorkingRoom is { GridPosition: { RowX: 1, ColY: >= 3 and < 8 } });
        CameraSystem.Instance.CamPosition = new(30, -6, -14);
        for (int i = 0; i < 60; i++) app.Step();
        near[0].OnDwellerUpgradeTimeShow();
        near[0].GetAvatarObj.GetCharacterHeadUI()!.UpdateUpgradeTime(40, 100);
        near[1].PropIsHas = false;
        near[2].OnBeHit_CommonDamage(120, null);
        SmallTalk.Begin(near[3], near[2]);
        for (int i = 0; i < 50; i++) app.Step();
        app.Save($"marks_{width}");
    }
}
