/*
 * Clears one drowned room of its strays, lays finds and loose items in it, and lets the team walk
 * in. Pictures show the things lying there, a chest being fetched in four moments, and the return
 * home after a won fight.
 */
using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What lies in drowned rooms, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class ThingPictures
{
    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1920, 1080, ELanguageType.Lan_Chinese)]
    public void Something_is_found(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), Battle.Team(211), language);
        string end = width == 1280 ? "" : "_chinese_1920";
        var scene = app.Goto(211);
        // The hall is the first room three columns wide; the fight needs one, or the test throws.
        var hall = (FightRoom)scene.GetAllRoomsList().Find(room => room.GridShape.EleColNum == 3)!;
        // ToArray makes a copy, so that a stray leaving the team's list as it falls doesn't break
        // the loop.
        foreach (var stray in hall.RoomFightTeam.GetAllFighter().ToArray()) stray.SubCurHp(int.MaxValue / 2);
        hall.SetToFightVisible();
        // The five finds go to positions 4, 7, 10, 13 and 16, three apart so that they don't
        // overlap.
        hall.Finds.Put([.. ((int[])[5001, 10001, 11001, 12001, 13001]).Select((thing, i) => new FightRoomInitObjData { InitObjID = thing, PosIndex = 4 + 3 * i })]);
        // The last digit of the item sets its place across the room: 1004 gives 4 * 1.2 - 5 = -0.2
        // from the middle.
        foreach (uint item in (uint[])[402, 1002, 1004, 1005, 1006])
            InitObjectSystem.Instance._CreateInitObj(new() { dwMapObjectTempID = item, dwObjectID = item }, hall.PropPosition + new Vector3(item % 10 * 1.2f - 5, 0.2f, 1), _ => { });
        scene.MainTeam!.GotoRoom(hall);
        app.Until(() => scene.MainTeam.GetAllFighter().TrueForAll(one => one.IsInState(ECharacterState.Idle)));
        app.Wait(1);
        app.Save("things" + end);
        var chest = InitObjectSystem.Instance.GetInitObjectByTableId(11001)[0];
        hall.Finds.Fetch(chest);
        for (int i = 1; i <= 4; i++)
        {
            app.Wait(0.3);
            app.Save($"things_chest_{i}{end}");
        }
        // The success is set before leaving, so that the way home is that of a won fight.
        scene.IsFightSucess = true;
        scene.LeaveFight();
        app.Wait(3);
        app.Save("things_home" + end);
    }
}
