/*
 * Checks FightRoomTools, with which maps of rooms are opened, changed and saved, and
 * FightSceneData, which reads and writes their JSON. The first tests call the tools directly on a
 * grid of 2 rows and 7 columns, with the map files in a folder of the test's own host. Another
 * does the same work by touches on the layout stand and then plays the map it has saved. Save
 * gives back an empty string when it succeeds and otherwise the reason.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Exploration maps are laid out with the pointer, written, and played.</summary>
public class MapLayoutTests
{
    static FightRoomTools Tools(App app) => new Node("Tools", app.Scene).Add<FightRoomTools>();

    [Fact]
    public void A_map_that_nobody_has_changed_is_written_as_it_was()
    {
        var host = new OwnFiles();
        using var app = Captain.Reads(host);
        new Node("Config", app.Scene).Add<SceneConfigData>(config => (config.RowNum, config.ColNum) = (2, 7));
        var tools = Tools(app);
        app.Step();
        foreach (var file in Directory.GetFiles(host.Maps))
        {
            var before = File.ReadAllText(file);
            Assert.Equal("", tools.Open(Path.GetFileNameWithoutExtension(file)));
            Assert.Equal("", tools.Save());
            Assert.Equal(before, File.ReadAllText(file));
            // The maps in the folder are links at first. ResolveLinkTarget gives null for a plain
            // file, so Save has put a new file in place of the link and has not written through
            // it.
            Assert.Null(File.ResolveLinkTarget(file, false));            // it was written anew
        }
        Assert.Equal(new Vector3(3, -8, 0), tools.GetGridPos(1, 0, 1));
        // The last argument is the width in columns. A room three wide at column 4 covers 4 to 6,
        // so its middle lies halfway between the middles of 4 and 6.
        Assert.Equal((tools.GetGridPos(0, 4, 1) + tools.GetGridPos(0, 6, 1)) / 2, tools.GetGridPos(0, 4, 3));
    }

    [Fact]
    public void Mistakes_and_files_that_cannot_be_written_are_told_and_nothing_is_lost()
    {
        var host = new OwnFiles();
        using var app = Captain.Reads(host);
        new Node("Config", app.Scene).Add<SceneConfigData>(config => (config.RowNum, config.ColNum) = (2, 7));
        var file = Path.Combine(host.Maps, "Deep_1.json");
        // Without this the text below would be written through the link into the map it points to.
        File.Delete(file);                                 // only the link
        // "Author" and "Smell" mean nothing to the tools. They are here to show that unknown
        // entries survive a save.
        const string text = """{"Author":"me","RoomConfig":[{"FightRoomID":2001,"Row":0,"Col":0,"IsEnterRoom":true,"Smell":{"of":"tar"}},{"FightRoomID":2001,"Row":0,"Col":1,"IsFinishRoom":true}]}""";
        File.WriteAllText(file, text);
        var tools = Tools(app);
        app.Step();
        tools.Open("Deep_1");
        Assert.Null(tools.Add(2003, 0, 5));                // too wide for what is left
        // It can be placed, since the spot is free, but it touches no other room. Save is what
        // refuses such a map, and it leaves the file as it was.
        var far = tools.Add(2002, 1, 3)!;
        Assert.Contains("nobody can reach", tools.Save());
        Assert.Equal(text, File.ReadAllText(file));
        // Column 1 belongs to the finish room. Column 2 is free and right beside it, which also
        // makes the room reachable.
        Assert.False(tools.Move(far, 0, 1));
        Assert.True(tools.Move(far, 0, 2));
        far.MonsterList.Add(new() { MonsterID = 11101 });

        // Save writes to a file with ".new" behind its name first, so a failure there leaves the
        // old map whole. The rooms stay in the tools, and the same Save succeeds once the way is
        // clear.
        Directory.CreateDirectory(file + ".new");          // in the way
        Assert.NotEqual("", tools.Save());
        Assert.Equal(text, File.ReadAllText(file));
        Assert.Equal(3, tools.Rooms.Count);
        Directory.Delete(file + ".new");
        Assert.Equal("", tools.Save());
        var written = File.ReadAllText(file);
        Assert.All(["\"Author\": \"me\"", "\"of\": \"tar\"", "\"MonsterID\": 11101"], part => Assert.Contains(part, written));
    }

    [Fact]
    public void A_map_is_laid_out_with_the_pointer_and_played()
    {
        var host = new OwnFiles();
        var file = Path.Combine(host.Maps, "Deep_1.json");
        using var app = Stage.Ship(host, Battle.Team(111));
        DevCommands.Run("workshop");
        app.Until(() => app.Scene.Get<Workshop>() is { Current: not null } && !UIMapLoadingSystem.Instance.IsUIOpend());
        app.Scene.Get<Workshop>()!.Show("LayoutStand");
        app.Wait(0.5);
        var tools = app.Scene.Find<FightRoomTools>()!;
        (float, float) At(int row, int column)
        {
            // A width of 1 gives the middle of a single column, also where a wider room lies. The
            // height is turned over because touches count from the other edge than Stage.Pixel
            // does.
            var at = Stage.Pixel(tools.GetGridPos(row, column, 1) + new Vector3(0, 2, 0)) / app.Input.Unit;
            return (at.X, app.Input.Height / app.Input.Unit - at.Y);
        }
        // Skips the pattern that the list is copied from, so the result counts from the first real
        // entry, as Choose expects.
        int Kind(uint room) => app.Keep.Below("Kinds")!.Children.Skip(1).ToList().FindIndex(button => button.Find<Text>()!.Words.EndsWith($" {room}"));
        void Choose(string list, int entry) => Touches.Click(app.Keep.Below(list)!.Children[entry + 1].Get<Button>()!);        // the first one is the pattern

        // Touching a room selects it for BtnRemove. The loop takes the first room again and again
        // until the map is empty.
        while (tools.Rooms is [var old, ..]) { app.Touch(At(old.Row, old.Col)); app.Tap("BtnRemove"); }
        Choose("Kinds", Kind(2001));                       // one column
        app.Touch(At(1, 0));
        app.Tap("BtnEnter");
        app.Touch(At(1, 6));
        app.Tap("BtnFinish");
        Choose("Kinds", Kind(2002));                       // two
        app.Touch(At(0, 3));
        // Two strays are put into the room and one is taken out again, which leaves the single
        // fighter found in the played scene.
        Choose("Strays", 0);
        Choose("Strays", 0);
        app.Tap("BtnFewer");
        // The room covers columns 3 and 4 and is held at 4, so its left column stays one behind
        // the pointer: let go at column 2, it covers 1 and 2 of row 1. The finish room at column 6
        // is then cut off until it is moved to 3.
        app.Touch(At(0, 4), At(0, 3), At(1, 2), At(1, 2)); // by its right half
        app.Tap("BtnSave");
        Assert.Contains("nobody can reach", app.Keep.Below("LabelSaid")!.Get<Text>()!.Words);
        app.Touch(At(1, 6), At(1, 3), At(1, 3));
        app.Tap("BtnSave");
        Assert.Equal("@85458", app.Keep.Below("LabelSaid")!.Get<Text>()!.Words);
        Assert.Contains("\"IsFinishRoom\": true", File.ReadAllText(file));

        app.Tap("BtnPlay");
        app.Until(() => MainSceneSystem.Instance.GetCurScene()!.SceneID == 111 && MainSceneSystem.Instance.IsInState("Running"));
        var scene = MainSceneSystem.Instance.GetCurFightScene()!;
        Assert.Equal([(1, 0), (1, 1), (1, 3)], scene.GetAllRoomsList().Select(room => (room.GridPosition.RowX, room.GridPosition.ColY)).Order());
        Assert.Single(scene.GetAllRoomsList().OfType<FightRoom>().SelectMany(room => room.RoomFightTeam.GetAllFighter()));
        app.Explore(scene, 200);
        Assert.True(scene.IsFightSucess);
    }

    [Fact]
    public void The_rooms_of_a_map_are_written_as_they_were_read()
    {
        var map = new FightSceneData();
        // What is left out gets a default: PosIndex becomes -1 and IsEnterRoom false, while the
        // unknown "Else" does no harm.
        Assert.True(map.ParseJosnToRes("""{"RoomConfig":[{"FightRoomID":2001,"Row":1,"MonsterList":[{"MonsterID":-5}],"InitObjList":[{"InitObjID":7},{"InitObjID":8,"PosIndex":2}],"Else":0}]}"""));
        var again = new FightSceneData();
        Assert.True(again.ParseJosnToRes(map.ConvertToJson()));
        var room = Assert.Single(again.RoomConfig);
        Assert.Equal((2001u, 1, -5, false), (room.FightRoomID, room.Row, room.MonsterList![0].MonsterID, room.IsEnterRoom));
        Assert.Equal([(7, -1), (8, 2)], room.InitObjList!.ConvertAll(thing => (thing.InitObjID, thing.PosIndex)));
        // Text that cannot be read gives false and leaves the rooms read before untouched, as the
        // last line checks.
        foreach (var damaged in (string[])["", "{}", """{"RoomConfig":[null]}""", "{\"RoomConfig\":[{\"Row\":\"x\"}]}"]) Assert.False(again.ParseJosnToRes(damaged));
        Assert.Single(again.RoomConfig);
    }
}
