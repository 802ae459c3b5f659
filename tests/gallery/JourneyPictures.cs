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
            if (scene.GetAllRoomsList().Find(static room => room.GetRecordRoom.RoomID > 2003) is not { } own) continue;
            CameraSystem.Instance.SetToPosition(own.GetGridElementCenter() with { Z = -10 });
            app.Step();
            app.Save($"place_{map}_room");
        }
    }

    /// <summary>The last fight, won by a blow, and all that follows.</summary>
    [Fact]
    public void The_end()
    {
        using var app = Stage.Ship(Stage.Window(), Voyage.Late);
        Battle.Prepare(510);
        var scene = app.Goto(510);
        app.Until(() => scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting));
        scene.SimpleMainTeam!.GetAllFighter()[1].SubCurHp(1 << 30);
        foreach (var stray in scene.SimpleEnemyTeam!.GetAllFighter().ToArray()) stray.SubCurHp(1 << 30);
        for (int i = 0; i < 30; i++)
        {
            for (int k = 0; k < 40; k++) app.Step(0.05);
            app.Save($"end_{i:00}");
        }
    }
}
