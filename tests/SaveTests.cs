/*
 * Follows an account to the disk and back: when it is written, what survives a damaged or missing
 * file, and how strange contents are repaired. Each case has a folder of its own, and starting the
 * game again on that folder stands for a restart. LogIn brings up only as much as a login needs,
 * while Stage.Ship runs the whole game. Disposing the app comes before the file is damaged or the
 * next start begins, because leaving the game may still write. Beside the save lie ".old" with the
 * state before it and ".new" during a write.
 */
using System.Text.Json;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public sealed class SaveTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object of this class for each case, also for each row of a theory, so no
    /// case sees the files of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("orvelund_save_").FullName;
    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Finds the one save below the folder. Its copies end differently and do not match, while a
    /// second save or none at all makes Single throw.
    /// </summary>
    string Save => Directory.GetFiles(folder, "database*.db", SearchOption.AllDirectories).Single();
    App LogIn() => Captain.Aboard(new Captain.Disk(folder));
    static MainDataManager Player => MainDataManager.Instance;

    /// <summary>
    /// An account with many things wrong at once: numbers far too large or negative, the same
    /// person and the same bag number twice, rooms in each other's way or off the ship, unknown
    /// types, nulls, missing fields and a comma too many. Two cases below rely on its exact text.
    /// </summary>
    const string Strange = """
        {
          "Unknown": [1, 2],
          "MainData": { "RoleName": "Ada", "PowerNum": 99999999999999, "FoodNum": -5, "ChapterId": 3, "ExploreMapId": [101, 101, 7], "AlarmMapGroup": null, "AlarmMapTimestamp": 99999999999999 },
          "RoleData": [ { "RoleID": 301, "IsHas": true, "RoleLevel": 4000, "PassiveSkillLevel": [3] }, { "RoleID": 301, "IsHas": true }, { "RoleID": 11012, "IsHas": true }, null ],
          "RoomData": [
            { "RoomType": 102, "RoomLevel": 77, "RoomMergeLevel": 9, "PosRow": 1, "PosCol": 3, "HasRoleList": [301, 999] },
            { "RoomType": 200, "RoomLevel": 2, "RoomMergeLevel": 2, "PosRow": 1, "PosCol": 4 },
            { "RoomType": 200, "RoomLevel": 2, "RoomMergeLevel": 2, "PosRow": 1, "PosCol": 5, "ProductValue": -4, "ProductTimestamp": 99999999999999, "HasRoleList": [301] },
            { "RoomType": 300, "RoomLevel": 1, "RoomMergeLevel": 1, "PosRow": 70, "PosCol": 0 },
            { "RoomType": 12345 },
          ],
          "BagData": [ { "RealID": 5, "TableID": 1001, "Num": 3 }, { "RealID": 5, "TableID": 1002, "Num": 3 }, { "RealID": 6, "TableID": 77, "Num": 1 } ]
        }
        """;

    [Fact]
    public void A_new_captain_finds_a_small_ship_that_is_already_saved()
    {
        using var app = LogIn();
        using var file = JsonDocument.Parse(File.ReadAllText(Save));
        // Joins the chosen fields as the file has them, so one line of text can stand for a whole
        // row. A JSON true becomes "True".
        string Row(JsonElement row, params string[] fields) => string.Join(" ", fields.Select(f => row.GetProperty(f).ToString()));
        var (main, rooms, roles) = (file.RootElement.GetProperty("MainData"), file.RootElement.GetProperty("RoomData"), file.RootElement.GetProperty("RoleData"));
        Assert.Matches("^Captain[1-9][0-9]{3}$", main.GetProperty("RoleName").GetString());
        Assert.Equal("1 500 100 0 0 0 1 1 0", Row(main, "BuildingList", "PowerNum", "FoodNum", "WaterNum", "MetalNum", "EnergyNum", "ChapterId", "FightSpeed", "NewUserGuideID"));
        Assert.Equal("True 301 1 2147483647 0", Row(Assert.Single(roles.EnumerateArray()), "IsHas", "RoleID", "RoleLevel", "CurHp", "FighterIndex"));
        Assert.Equal(["20 0 5", "103 0 3", "101 0 2", "102 1 3", "101 1 2", "600 2 1", "101 2 2", "101 3 2"], rooms.EnumerateArray().Select(room => Row(room, "RoomType", "PosRow", "PosCol")));
        Assert.All(rooms.EnumerateArray(), room => Assert.Equal("1 1", Row(room, "RoomLevel", "RoomMergeLevel")));
        // The bridge has two places; the second is free, which is written as 0.
        Assert.Equal([301, 0], rooms[3].GetProperty("HasRoleList").EnumerateArray().Select(role => role.GetInt32()));
        Assert.Equal([301u], Player.GetHasRoleData());
        // There is room for two, and with one aboard the crew is not yet full.
        Assert.Equal((2, false), (Player.GetMaxHasRoleNum(), Player.IsMaxHasRoleNum()));
    }

    /// <summary>
    /// Three ways to the disk: the next frame after a change, leaving the game, and a new login
    /// while the game is running.
    /// </summary>
    [Fact]
    public void A_change_is_on_the_disk_a_frame_later_or_when_the_game_is_left()
    {
        using (var app = LogIn())
        {
            Player.AddItem(1001, 7);
            app.Frame();
            Assert.Contains("1001", File.ReadAllText(Save));
            Player.AddEnergy(5);
            Player.OnExploreMapFinish(101, isTrunk: true);
            // The changes since the last frame are written within this call, so the next start
            // must find them.
            DatabaseSystem.Instance.SysFinalize();         // at once, without another frame
        }
        using (LogIn())
        {
            Assert.Equal((5u, 7u, 101u), (Player.EnergyNum, BagSystem.Instance.GetItemCountById(1001), Player.GetTrunkExploreMapId()));
            Player.AddEnergy(1);
            // No frame has passed since the energy was added, so the 6 is kept only if this login
            // does not fall back to the older file.
            EventDispatcher.TriggerEvent(EventEnum.AccountLoginSuccess);         // back to the login and in again
            Assert.Equal((6u, "captain"), (Player.EnergyNum, Player.UserId));
            // The time of the last save is now, so the login itself has written.
            Assert.Equal(GameTimeSystem.GetCurTimestamp(), (long)DatabaseSystem.Instance.GetLastSaveTimeSpan().TotalSeconds);
        }
    }

    /// <summary>
    /// Before the login there is no account to write to. The values can be set and read, but the
    /// account that is then loaded replaces them.
    /// </summary>
    [Fact]
    public void What_somebody_changes_before_the_login_holds_until_then_and_keeps_nobody_out()
    {
        using var app = Stage.Ship(new Captain.Disk(folder), atLogin: () =>
        {
            Player.SetFightSpeed(2);
            Player.SetIsAutoFight(true);
            Player.SetNewUserGuideID(7);
            Player.OnExploreMapFinish(101, isTrunk: true);
            Assert.Equal((2u, true, 7u, 101u), (Player.FightSpeed, Player.IsAutoFight, Player.NewUserGuideID, Player.GetTrunkExploreMapId()));
            // Announces a change while there is nothing to save yet; the login that follows has to
            // succeed all the same.
            EventDispatcher.TriggerEvent(EventEnum.DBDataChanged);
        });
        Assert.Equal((1u, false, 0u), (Player.FightSpeed, Player.IsAutoFight, Player.GetTrunkExploreMapId()));
    }

    [Fact]
    public void A_quiet_ship_is_written_every_two_minutes()
    {
        using var app = LogIn();
        var save = Save;
        // With the file gone, its return is the sign of a write. Nobody changes anything, so only
        // the clock can cause it: not yet at 119 seconds, but at 120.
        File.Delete(save);
        app.Step(119);
        app.Frame();
        Assert.False(File.Exists(save));
        app.Step(1);
        app.Frame();
        Assert.True(File.Exists(save));
    }

    /// <summary>
    /// The number is the energy expected after the damage. Two saves were made, so the newest file
    /// holds 2 and the older one 1. Losing the newest gives 1, an unfinished ".new" costs nothing,
    /// and losing both gives a new ship with 0.
    /// </summary>
    [Theory]
    [InlineData("the newest file is cut off", 1)]
    [InlineData("the newest file is gone", 1)]
    [InlineData("the newest file holds no ship", 1)]
    [InlineData("the newest file is endless", 1)]
    [InlineData("a write was interrupted", 2)]
    [InlineData("both files are damaged", 0)]
    public void A_damaged_file_costs_at_most_the_last_change(string what, uint energy)
    {
        using (var app = LogIn())
        {
            Player.AddEnergy(1);
            app.Frame();
            Player.AddEnergy(1);
            app.Frame();
        }
        var save = Save;
        var text = File.ReadAllText(save);
        switch (what)
        {
            case "the newest file is cut off": File.WriteAllText(save, text[..(text.Length / 2)]); break;
            case "the newest file is gone": File.Delete(save); break;
            case "the newest file holds no ship": File.WriteAllText(save, "{}"); break;
            // 20 << 20 is 20,971,520 zero bytes, far more than a ship needs.
            case "the newest file is endless": File.WriteAllBytes(save, new byte[20 << 20]); break;
            // The save itself is whole here; only the file that was to replace it is unfinished,
            // and it must not be preferred.
            case "a write was interrupted": File.WriteAllText(save + ".new", text[..100]); break;
            case "both files are damaged": File.WriteAllText(save, "{"); File.WriteAllText(save + ".old", ""); break;
        }
        using (var app = LogIn())
        {
            Assert.Equal(energy, Player.EnergyNum);
            var aside = Directory.GetFiles(Path.GetDirectoryName(save)!, "*.broken-*");
            // A file that is gone or was never finished leaves nothing to set aside; each damaged
            // one is kept under another name.
            Assert.Equal(what switch { "the newest file is gone" or "a write was interrupted" => 0, "both files are damaged" => 2, _ => 1 }, aside.Length);
            if (energy == 0) Assert.Contains("{", aside.Select(File.ReadAllText));           // somebody may still mend it
            Assert.Equal(aside.Length > 0, UIMessageBoxSystem.Instance.IsUIOpend());         // and the captain is told
            // After the rescue the ship must also be saved again properly, which the next start
            // shows by one more energy.
            Player.AddEnergy(1);
            app.Frame();
        }
        using (LogIn()) Assert.Equal(energy + 1, Player.EnergyNum);
    }

    [Fact]
    public void Every_lost_ship_keeps_a_name_of_its_own()
    {
        using (LogIn()) { }
        for (int i = 0; i < 3; i++)
        {
            File.WriteAllText(Save, "ship " + i);
            // Without the older copy there is nothing to fall back on, so each round ends with a
            // new ship and one more file set aside.
            File.Delete(Save + ".old");
            using (LogIn()) Assert.Equal(0u, Player.EnergyNum);
        }
        // The rounds follow each other so quickly that a name made from the time alone could be
        // the same; all three texts must still be there.
        Assert.Equal(["ship 0", "ship 1", "ship 2"], Directory.GetFiles(folder, "*.broken-*", SearchOption.AllDirectories).Select(File.ReadAllText).Order());
    }

    sealed class Homeless : Host { public override bool IsAdrift => true; }

    [Fact]
    public void Whoever_has_no_folder_to_save_in_is_told_so_all_the_time()
    {
        using var app = Stage.Ship(new Homeless());
        app.Wait(1);
        // The pattern fails for a missing notice as well as for a hidden one.
        Assert.True(app.Keep.Below("SpriteNotice") is { ActiveInTree: true });
        Assert.True(DatabaseSystem.Instance.GetUnsavedTime() > 0);
    }

    /// <summary>
    /// A file that cannot be opened is not a damaged one: the exception reaches the caller, and the
    /// file is neither moved nor replaced.
    /// </summary>
    [Fact]
    public void What_may_not_be_opened_now_is_left_alone()
    {
        var path = Path.Combine(folder, "ship");
        File.WriteAllText(path, "sound");
        Assert.Throws<UnauthorizedAccessException>(() => new SafeFile(path).Read<string>(_ => throw new UnauthorizedAccessException()));
        Assert.Equal("sound", File.ReadAllText(path));
    }

    [Fact]
    public void Every_captain_has_a_file_of_their_own_whatever_they_are_called()
    {
        // Names with path parts, with letters outside ASCII, without any letters and with 5000 of
        // them. Seven names have to give six files, all directly in LocalCache, so none may leave
        // the folder or share a file with another.
        string[] names = ["Ada", "../../Ada", "/tmp/Ada", "C:\\Ada", "", "船长", new('a', 5000)];
        foreach (var name in names) using (Captain.Aboard(new Captain.Disk(folder), name)) Player.AddEnergy(1);
        Assert.Equal(names.Length - 1, Directory.GetFiles(Path.Combine(folder, "LocalCache"), "database*.db").Length);       // without a name nothing is kept
    }

    [Fact]
    public void A_failed_write_stays_due()
    {
        using var app = LogIn();
        var save = Save;
        Directory.CreateDirectory(save + ".new");          // in the way
        // The login has just saved, so the counting starts from 0.
        Assert.Equal(0, DatabaseSystem.Instance.GetUnsavedTime());
        Player.AddEnergy(3);
        // 500 frames without a successful write give 8 whole seconds, as 500 / 60 = 8.3. The old
        // file stays readable meanwhile.
        for (int i = 0; i < 500; i++) app.Frame();
        Assert.DoesNotContain("\"EnergyNum\": 3", File.ReadAllText(save));
        Assert.Equal(8, DatabaseSystem.Instance.GetUnsavedTime());       // and nobody says that all is saved
        Directory.Delete(save + ".new");
        // Nothing is changed again. The change from before has to be written by a new attempt
        // within these 90 frames.
        for (int i = 0; i < 90; i++) app.Frame();
        Assert.Contains("\"EnergyNum\": 3", File.ReadAllText(save));
        Assert.Equal(0, DatabaseSystem.Instance.GetUnsavedTime());
    }

    [Fact]
    public void A_file_of_an_older_game_or_of_a_clever_player_gives_a_ship_that_can_be_played()
    {
        using (LogIn()) { }
        File.WriteAllText(Save, Strange);
        using var app = LogIn();
        // Numbers are brought to the nearest allowed value: the huge power to int.MaxValue, the
        // food from -5 to 0. The missing fight speed gets its usual 1.
        Assert.Equal(("Ada", (uint)int.MaxValue, 0u, 1u, 3u), (Player.UserName, Player.PowerNum, Player.FoodNum, Player.FightSpeed, Player.GetChapterId()));
        // The second 101 and the 7 are dropped.
        Assert.Equal([101u], Player.GetExploreMapIdList());
        Assert.InRange(DatabaseSystem.Instance.GetCurAccountData()!.MainData.AlarmMapTimestamp, 0, GameTimeSystem.GetCurTimestamp());        // else no visitor comes until then
        // Of four entries one is left: the second 301, the 11012 and the null are gone.
        var tove = Assert.Single(Player.GetAllSavedRoleData());
        // Level 4000 is cut to 30, and missing health is read as full.
        Assert.Equal((30u, int.MaxValue), (tove.RoleLevel, tove.CurHp));
        Assert.Equal([3u, 1u], tove.PassiveSkillLevel);    // the second talent came with a newer game
        // The bridge comes down from level 77 to 16 and from 9 parts to 1, and the 999 becomes a
        // free place. 301, named in two rooms, stays only in the first. One of the two rooms 200
        // remains; deck 70 and type 12345 are dropped. The last four are rooms that the file
        // lacked.
        Assert.Equal(["102 16 1 [301,0]", "200 2 2 [0]", "20 1 1 []", "103 1 1 []", "101 1 1 []", "600 1 1 []"],
            Player.GetAllSavedRoomData().Select(room => $"{room.RoomType} {room.RoomLevel} {room.RoomMergeLevel} [{string.Join(",", room.HasRoleList)}]"));
        // Of the two things with number 5 the first stays, and the unknown 77 goes.
        Assert.Equal((1, 3u), (BagSystem.Instance.GetCount(), BagSystem.Instance.GetItemCountById(1001)));
        Assert.Equal(Strange, File.ReadAllText(Directory.GetFiles(folder, "*.before-repair-*", SearchOption.AllDirectories).Single()));          // whoever made it may want it back
    }

    [Fact]
    public void What_a_bag_cannot_hold_stays_in_a_copy_of_the_file()
    {
        using (var before = LogIn())
        {
            Player.AddItem(1001, 3);
            before.Frame();
        }
        var bag = Captain.Read(File.ReadAllBytes(Save));
        // The same thing twice, with the same number: one has to go, and so a copy of the file is
        // made first.
        bag.BagData = [bag.BagData[0], bag.BagData[0]];
        File.WriteAllBytes(Save, Captain.Write(bag));
        using var after = LogIn();
        Assert.Equal(1, BagSystem.Instance.GetCount());
        Assert.Single(Directory.GetFiles(folder, "*.before-repair-*", SearchOption.AllDirectories));
    }

    /// <summary>
    /// The last number is the map of the first visit after loading, with 0 for a visit that was
    /// thrown out. A number written as text is accepted, as the third row shows.
    /// </summary>
    [Theory]
    [InlineData(""" { "AlarmMapID": 10, "RealMapID": 101, "ToUseMapResName": "RuQinScene21:RuQinScene21" } """, 0)]       // would take the place of the ship
    [InlineData(""" { "AlarmMapID": 21, "RealMapID": 101 } """, 0)]
    [InlineData(""" { "AlarmMapID": "21", "RealMapID": 101, "ToUseMapResName": "RuQinScene21:RuQinScene21" } """, 21)]
    public void Only_a_sound_visit_waits_at_the_ship(string visit, uint expected)
    {
        using (LogIn()) { }
        // Fills the group up to six entries, with the visit in question at the front.
        var empty = string.Join(", ", Enumerable.Repeat("{}", 5));
        // The file also begins with a byte order mark, has 1 in place of true, and holds nulls as
        // room and role. None of this may cost the captain's name. With two dollar signs, only
        // double braces insert a value.
        File.WriteAllText(Save, $$"""{ "MainData": { "RoleName": "Ada", "IsAutoFight": 1, "AlarmMapGroup": [ {{visit}}, {{empty}} ] }, "RoomData": [ null ], "RoleData": [ null ] }""", new System.Text.UTF8Encoding(encoderShouldEmitUTF8Identifier: true));
        using var app = LogIn();
        Assert.Equal(("Ada", expected), (Player.UserName, RoomUpdateSystem.Instance.GetAlarmMapRefreshList()[0].AlarmMapID));
    }

    [Fact]
    public void A_ship_whose_device_file_and_newest_save_are_lost_is_found_again()
    {
        // Two changes with time between them make two saves, so an older copy is there when the
        // newest is deleted.
        using (var app = Stage.Ship(new Captain.Disk(folder)))
            for (int i = 0; i < 2; i++) { Player.AddEnergy(3); app.Wait(0.1); }
        File.Delete(Path.Combine(folder, "device"));
        File.Delete(Save);
        // The older copy may hold 3 or already 6, depending on what was written last; only a new
        // ship with 0 would be wrong.
        using (Stage.Ship(new Captain.Disk(folder))) Assert.InRange(Player.EnergyNum, 3u, 6u);
    }

    [Fact]
    public void A_ship_from_another_machine_is_found_though_the_game_was_started_here_before()
    {
        using var old = new Host();
        using (Stage.Ship(new Captain.Disk(old.SavedFolder))) Player.AddEnergy(3);
        // Goes only as far as the login, so this folder has its own device file but no ship yet.
        using (Stage.Login(new Captain.Disk(folder))) { }
        var ship = Directory.GetFiles(old.SavedFolder, "database*.db", SearchOption.AllDirectories).Single();
        // Copied to the same relative path, and without the device file of the other machine. The
        // folder for it must exist already, and the copy throws if a file of that name is there.
        File.Copy(ship, Path.Combine(folder, Path.GetRelativePath(old.SavedFolder, ship)));
        using (Stage.Ship(new Captain.Disk(folder))) Assert.Equal(3u, Player.EnergyNum);
    }

    [Fact]
    public void A_larger_ship_keeps_what_was_built_on_its_new_deck()
    {
        // The deck is added at the login of each start, before the account is read. Otherwise a
        // room on deck 6 would lie outside the hull and be dropped as not fitting.
        App Sail() => Stage.Ship(new Captain.Disk(folder), atLogin: () => Hull.Home.Decks = [.. Hull.Home.Decks, "################"]);
        using (var app = Sail())
        {
            ConstructionSystem.Instance.AddRoomByBuild(ERoomType.Kitchen, 6, 3);
            app.Wait(0.2);
        }
        using (Sail()) Assert.IsType<KitchenRoom>(Voyage.At(6, 3));
    }

    /// <summary>
    /// The first of two voyages repairs the account, the second must find nothing more to repair:
    /// there is still only one copy, no complaint, and the same rooms and energy.
    /// </summary>
    [Fact]
    public void The_whole_game_sails_with_a_strange_account_and_finds_the_ship_as_it_was_left()
    {
        using (Stage.Ship(new Captain.Disk(folder))) { }
        File.WriteAllText(Save, Strange);
        File.Delete(Path.Combine(folder, "device"));       // even this file may get lost
        string left = "";
        for (int i = 0; i < 2; i++)
        {
            List<string> said;
            using (var app = Stage.Ship(new Captain.Disk(folder)))
            {
                // Collected from here on but checked after the app is disposed, so that trouble on
                // leaving counts too.
                said = Stage.Trouble();
                app.Wait(5);
                var kept = Directory.GetFiles(folder, "*.before-repair-*", SearchOption.AllDirectories).Single();
                if (i == 0) Assert.EndsWith(Path.GetExtension(kept), app.Keep.Find<UIMessageBoxCtrl>()!.LabelMessage.Words);         // the captain learns what has become of it
                // Each room that is saved has to stand in the scene; none may be lost on the way
                // there.
                Assert.Equal(Player.GetAllSavedRoomData().Count, MainSceneSystem.Instance.GetAllRoomsList()!.Count);
                if (i == 0) Player.AddEnergy(3);           // just before the window closes
            }
            Assert.Empty(said);
            using var file = JsonDocument.Parse(File.ReadAllText(Save));
            // Type and place of each room with the energy directly behind, so the text ends with
            // the 3 that was added just before the first voyage ended.
            var now = string.Join(" ", file.RootElement.GetProperty("RoomData").EnumerateArray().Select(room => $"{room.GetProperty("RoomType")}@{room.GetProperty("PosRow")},{room.GetProperty("PosCol")}"))
                + file.RootElement.GetProperty("MainData").GetProperty("EnergyNum");
            if (i == 1) Assert.Equal(left, now);
            left = now;
        }
        Assert.EndsWith("3", left);
    }

    [Fact]
    public void Back_to_the_login_and_in_again_changes_nothing()
    {
        using var app = Stage.Ship();
        // One line of counts from many systems. Lists filled twice or not at all after the second
        // login would change it.
        string State() => string.Join(" ", MainSceneSystem.Instance.GetAllRoomsList()!.Count, Player.GetHasRoleNum(), Player.PowerNum, Player.EnergyNum, Player.PowerMaxNum, BagSystem.Instance.GetCount(),
            BagSystem.Instance.GetItemCountById(1001), TaskManager.Instance.GetCurTaskList().Count, TaskManager.Instance.GetTotalTaskNum(), TableManager.sTableRoleLevel.GetMaxLevel(301));
        Player.AddItem(1001, 5);
        Player.AddEnergy(9);
        var before = State();
        LogicTools.ReturnGameLogic();
        // Waits until the scene is really gone and the machine is running again, since clearing
        // the systems earlier would hit a ship still in use.
        app.Until(() => !MainSceneSystem.Instance.IsInHomeScene() && MainSceneSystem.Instance.IsInState("Running"));
        CGameRoot.Instance.ClearSysData();                 // nobody of before is remembered, and nothing lost
        bool ready = false;
        // Added after the clearing, which forgets all listeners, and before the loading starts, so
        // that the event cannot be missed.
        EventDispatcher.AddEventListener(EventEnum.AllTextDataLoadFinish, _ => ready = true);
        ResourceSystem.Instance.AllResourceReadyForSingle();
        app.Until(() => ready);
        SDKManager.Instance.GetCurUseSDK().SDKLogin();
        app.UntilHome();
        Assert.Equal(before, State());
        Player.AddEnergy(1);
        Assert.Equal(10u, Player.EnergyNum);               // nobody listens twice
    }
}
