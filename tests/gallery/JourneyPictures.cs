/*
 * Steps the app through voyage maps in simulated time and saves pictures at chosen moments; the
 * tests assert nothing, so the result is for people to judge. Each test ships its own app and
 * disposes of it at the end. Maps are entered with Goto, and the fights are brought forward by
 * calls on the teams instead of being played out.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What the journey has in store: the drowned places, great strays, and its end.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class JourneyPictures
{
    /// <summary>Every drowned place with all its rooms lit.</summary>
    [Fact]
    public void Drowned_places()
    {
        using var app = Stage.Ship(Stage.Window(), Battle.Team(211));
        foreach (uint map in (uint[])[111, 211, 311, 411, 511])
        {
            var scene = app.Goto(map);
            GameViewSystem.Instance.SwitchToNoView();
            foreach (var room in scene.GetAllRoomsList()) room.SetRoomVisible(true);
            app.Wait(0.5);
            CameraSystem.Instance.SetToPositionByWidth(new(21, -4, 0), 46);
            app.Step();
            app.Save($"place_{map}");
            // Picks the first room with an ID above 2003 for a close view; a map without one keeps
            // just its wide picture.
            if (scene.GetAllRoomsList().Find(static room => room.GetRecordRoom.RoomID > 2003) is not { } own) continue;
            CameraSystem.Instance.SetToPosition(own.GetGridElementCenter() with { Z = -10 });
            app.Step();
            app.Save($"place_{map}_room");
        }
    }

    /// <summary>How the great strays enter, and what they say.</summary>
    [Fact]
    public void Great_strays()
    {
        using var app = Stage.Ship(Stage.Window(), Battle.Team(110));
        foreach (uint map in (uint[])[110, 210, 310, 410, 510])
        {
            Battle.Prepare(map);
            var scene = app.Goto(map);
            // Steps in tenths of a second until the condition holds, then for the given time more,
            // so 1.8 means about 18 further steps. After 60 simulated seconds it gives up waiting
            // without an error, and the picture is taken all the same.
            void Pass(Func<bool> until, double then) { for (double t = 0; t < 60 && !until(); t += 0.1) app.Step(0.1); for (double t = 0; t < then; t += 0.1) app.Step(0.1); }
            Pass(() => app.Keep.Below("WidgetGreat") is { ActiveInTree: true }, 1.8);
            app.Save($"great_{map}_1");
            Pass(() => MovieSystem.Instance.IsPlaying, 1.2);
            app.Save($"great_{map}_2");
            Pass(() => scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting), 1);
            if (map == 510) break;                         // the end has pictures of its own
            scene.SimpleEnemyTeam!.Fall();
            Pass(() => MovieSystem.Instance.IsPlaying, 0.5);
            app.Save($"great_{map}_3");
            Pass(UIFightClearingSystem.Instance.IsUIOpend, 2.5);
            app.Save($"great_{map}_4");
            // The clearing screen has to be closed before the loop enters the next map.
            UIFightClearingSystem.Instance.CloseUI();
        }
    }

    /// <summary>The last fight, won by a blow, and all that follows.</summary>
    [Theory, InlineData(ELanguageType.Lan_English, 1280, 720), InlineData(ELanguageType.Lan_Chinese, 1920, 1080)]
    public void The_end(ELanguageType language, int width, int height)
    {
        using var app = Stage.Ship(Stage.Window(width, height), Voyage.Late, language);
        Battle.Prepare(510);
        var scene = app.Goto(510);
        app.UntilFirstBlow(scene);
        scene.SimpleMainTeam!.GetAllFighter()[1].SubCurHp(1 << 30);
        scene.SimpleEnemyTeam!.Fall();
        // Sixteen pictures, each after 35 steps of 0.1, so 3.5 seconds apart and 56 seconds in
        // all. The width in the name keeps the two languages from overwriting each other.
        for (int i = 0; i < 16; i++)
        {
            for (int k = 0; k < 35; k++) app.Step(0.1);
            app.Save($"end_{width}_{i:00}");
        }
    }
}
