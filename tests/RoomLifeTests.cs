/*
 * Plays the game at random and checks its rules after every step. Play seeds the dice, opens a
 * ship and then repeats Step, a short wait and Check; at the end it closes, opens and checks once
 * more. Close and Open replace the app, while the folder, the time, the expected levels and the
 * log live on in the test and connect one session with the next. Step and Rearrange may both swap
 * the app in this way, so nothing taken from the old one may be used afterwards.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>
/// A captain who does anything at any time: builds, upgrades, hurries, sends people about, rearranges the ship, closes the game, plays with
/// the clock. After every step the rules of the ship must hold.
/// </summary>
public sealed class RoomLifeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("orvelund-").FullName;
    /// <summary>
    /// The log is told only when a rule breaks; trouble gathers the errors the game writes, and a
    /// single one fails the next Check.
    /// </summary>
    readonly List<string> log = [], trouble = [];
    /// <summary>
    /// Carried from one session to the next: Close takes it from the host, and Open gives it to the
    /// new one.
    /// </summary>
    DateTime time = new(2030, 5, 1, 8, 0, 0, DateTimeKind.Utc);
    /// <summary>
    /// Every choice of the captain is drawn from here, so one draw more or less anywhere changes
    /// all that follows for a seed.
    /// </summary>
    Random dice = new(0);
    App app = null!;
    long levels;                                           // of all rooms together, paid upgrades included: no event may take one away

    static MainDataManager Main => MainDataManager.Instance;
    static ConstructionSystem Ship => ConstructionSystem.Instance;
    /// <summary>
    /// Rooms marked for deletion may still be in the scene's list, but they no longer count.
    /// </summary>
    static List<Room> Rooms => MainSceneSystem.Instance.GetAllRoomsList()!.FindAll(room => !room.PropIsNeedDelete);
    static List<DwellerActor> People => MainSceneSystem.Instance.GetAllDwellerActor()!;
    /// <summary>
    /// Throws on an empty list, so callers check the count first where there may be nothing.
    /// </summary>
    T Any<T>(List<T> all) => all[dice.Next(all.Count)];

    public void Dispose()
    {
        // The app goes first, because it keeps its log open in the folder. It is null if opening
        // never succeeded.
        app?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory, InlineData(1)]
    public void The_rules_of_the_ship_hold_whatever_a_captain_does(int seed) => Play(seed, steps: 150);

    [Theory, InlineData(3), InlineData(4), Trait("Category", "Slow")]
    public void They_hold_for_a_month(int seed) => Play(seed, steps: 1500);

    void Play(int seed, int steps)
    {
        dice = new(seed);
        Open(account =>
        {
            Voyage.Late(account);                          // with room for more
            // Each room of type 200 or above is left out one time in three, so that seeds start
            // with different ships.
            account.RoomData = [.. account.RoomData.Where(room => room.RoomType < 200 || dice.Next(3) > 0)];
        });
        // Taken once the ship is open and before the first step; from here on only upgrades and
        // new rooms raise it.
        levels = Levels();
        for (int i = 0; i < steps; i++)
        {
            // The time is read before Step runs, so an entry shows when the step began. The entry
            // itself is added only after Step returns.
            log.Add($"{i} {app.Host.Time:MM-dd HH:mm:ss} {Step()}");
            app.Wait(0.1);
            Check();
        }
        log.Add("end");
        Close();
        Open();
        Check();
    }

    /// <summary>
    /// With a save action a prepared account is used; without one the ship comes from what the
    /// folder holds.
    /// </summary>
    void Open(Action<DBAccountData>? save = null)
    {
        app = Stage.Ship(new Captain.Disk(folder) { Time = time }, save);
        Log.Written += (kind, text) => { if (kind is LogKind.Error or LogKind.Exception) trouble.Add(string.Join("\n", text.Split('\n').Take(12))); };
        // The game's own chance hangs on the seed too, at the cost of one draw per opening.
        app.Random = new(dice.Next());
        app.Wait(0.1);
    }
    void Close()
    {
        time = app.Host.Time;
        bool killed = dice.Next(2) == 0;                   // then nothing can be put in order at the end
        // A killed game writes nothing on its way out. Disposing may write, so the files are read
        // before it and put back after it.
        var disk = killed ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => file, Read) : [];
        app.Dispose();
        foreach (var (file, data) in disk) File.WriteAllBytes(file, data);

        static byte[] Read(string file)
        {
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);        // the log is still open
            var data = new byte[stream.Length];
            stream.ReadExactly(data);
            return data;
        }
    }

    /// <summary>
    /// An upgrade counts from the moment it is paid. A room of merge level 2 going from level 3 to
    /// 4 rises at once from 6 to 2 * 4 = 8, and finishing it changes nothing more.
    /// </summary>
    static long Levels() => Rooms.Sum(room => room.MergeLevel * Math.Max(room.RoomLevel, room.RoomDBData!.TarRoomLevel));

    string Step()
    {
        // Fourteen equal chances; improving and sending people about have two each, and the last
        // falls to default.
        switch (dice.Next(14))
        {
            // The fourth power makes most waits short: a draw of 0.5 gives 3 hours, 0.9 about 31.
            // The time passes while the text is being put together.
            case 0: return $"waits {Hours(Math.Pow(dice.NextDouble(), 4) * 48):0.0} h";
            case 1: app.Wait(dice.NextDouble() * 20); return "watches";
            // One time in six the clock jumps a whole year, forwards or backwards with equal
            // chance.
            case 2: return dice.Next(6) > 0 ? "thinks" : $"sets the clock by {Hours((dice.Next(2) * 2 - 1) * 24 * 365):0} h";
            case 3 or 4:
                if (Any(Rooms) is not { } built || !built.IsRoomInState(ERoomState.Idle) || built.IsMaxLevel() || built.GetUpgradeCost() is not { } costs) return "finds nothing to improve";
                // Hands over exactly what the upgrade costs, so that it can't fail for want of
                // means and the levels below may be raised beforehand.
                foreach (var cost in costs) Main.AddItem(cost.ItemId, cost.ItemNum);
                levels += built.MergeLevel;
                built.StartUpgrade();
                return $"improves {built.RoomType} at {built.GridPosition} to {built.RoomLevel + 1}";
            case 5:
                var busy = Rooms.FindAll(room => room.IsRoomInState(ERoomState.Upgrading));
                if (busy.Count > 0) Any(busy).SetUpgradeFinish();
                return "pays the builders";
            case 6:
                if (Any(Rooms) is ProductionRoom maker && maker.IsRoomInState(ERoomState.Idle)) maker.Speedup();
                return "hurries";
            case 7 or 8:
                var (who, where) = (Any(People), Any(Rooms));
                if (!where.IsCanAssignDwellerByRoomType()) return "changes his mind";
                int place = dice.Next(4);
                // A refusal is allowed and only logged; Check decides whether everybody still has
                // one place.
                return $"sends {who.RoleID} to {where.RoomType} at {where.GridPosition}, {place}: {where.TryAssignDweller(who, place)}";
            case 9:
                MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(dice.Next(4) == 0 ? null : Any(Rooms));
                return "taps";
            case 10:
                var kind = Any(TableHelper.GetRoomDataShowList());
                var zones = Ship.ShowActiveBuildZones(kind);
                // A new room adds one level, and only if it really was built. Growing together
                // with a neighbour keeps the sum: two rooms of level 1 become one of merge level
                // 2, still 2.
                if (zones.Count > 0 && Any(zones).ToBuildGridCell is { } cell && Ship.AddRoomByBuild(kind.GetRoomType(), cell.Row, cell.Col) != null) levels++;
                Ship.HideActiveBuildZones();
                return $"builds {kind.GetRoomType()}";
            case 11: return "rearranges: " + Rearrange();
            case 12:
                Any(People).StartUpgrade(EUpgradeTarget.Role, 1 + dice.Next(12), 0);
                return "teaches";
            default:
                if (dice.Next(3) > 0) return "stays";
                Close();
                // Must stand between Close, which sets the time, and Open, which uses it: the
                // captain is away for up to 200 hours.
                time = time.AddHours(Math.Pow(dice.NextDouble(), 4) * 200);
                Open();
                return "comes back";
        }
    }
    /// <summary>
    /// Returns its argument so that a step can let time pass and name it in one expression.
    /// </summary>
    double Hours(double hours)
    {
        app.Pass(hours);
        return hours;
    }

    /// <summary>
    /// Tries up to three changes and then saves, cancels or, after a move, quits one time in five.
    /// Without saving, the layout must be the one from before; after saving, only the rules in
    /// Check apply.
    /// </summary>
    string Rearrange()
    {
        GameViewSystem.Instance.SwitchToReconstrcutView();
        var (said, before) = ("", Layout());
        for (int i = dice.Next(4); i > 0; i--)
        {
            app.Wait(dice.Next(2));
            var room = Any(Rooms);
            // Parting uses up the turn. It leaves every cell with its room type, so Layout does
            // not change by it.
            if (dice.Next(4) == 0 && room.IsCanSeparate() && !room.IsUpgrading()) { Ship.SeparateRoom(room); said += $"parts {room.RoomType} at {room.GridPosition}; "; continue; }
            if (room.RoomType == ERoomType.FightReady || Ship.ShowReconstructBuildZones(room) is not { Count: > 0 } zones || Any(zones).ToBuildGridCell is not { } cell) continue;
            said += $"moves {room.RoomType} from {room.GridPosition} to {cell.Row},{cell.Col}; ";
            Ship.ChangeRoomToNewPos(room, cell.Row, cell.Col);
            if (dice.Next(5) > 0) continue;
            Hours(0.1);
            Close();                                       // the window closes in the middle of it
            Open();
            // The moves were never saved, so the reopened ship must stand as before. The early
            // return skips the switch back to the vault view, since that app is gone.
            Assert.Equal(before, Layout());
            return said + "quits";
        }
        if (dice.Next(2) == 0) Ship.SaveReconstructChanged();
        else
        {
            Ship.CancelReconstructChanged();
            Assert.Equal(before, Layout());
        }
        GameViewSystem.Instance.SwitchToVaultView();
        app.Wait(0.2);
        return said;
    }

    /// <summary>What stands in every cell; growing together changes nothing of it.</summary>
    static string Layout() => string.Join(" ", from room in Rooms
                                               from i in Enumerable.Range(0, room.GridShape.EleColNum)
                                               orderby room.GridPosition.RowX, room.GridPosition.ColY + i
                                               select $"{room.GridPosition.RowX},{room.GridPosition.ColY + i}:{room.RoomType}");

    void Check()
    {
        // Adds the last 25 steps to the failure, the one just made among them, as it is logged
        // before Check runs.
        void Rule(bool holds, string rule) { if (!holds) Assert.Fail(rule + "\n" + string.Join("\n", log.TakeLast(25))); }
        Rule(trouble.Count == 0, "trouble: " + trouble.FirstOrDefault());
        // Catches levels lost as well as levels gained for nothing, by merging, parting, moving or
        // reopening.
        Rule(Levels() == levels, $"the ship has {Levels()} levels of {levels}");
        Rule(Rooms.Count == Main.GetAllSavedRoomData().Count, "every room is saved");

        var cells = new HashSet<(int, int)>();
        foreach (var room in Rooms)
        {
            var (saved, at) = (room.RoomDBData!, room.GridPosition);
            var name = $"{room.RoomType} at {at}";
            // Add is false for a cell that another room already covers, and the grid must point
            // back to this very room.
            for (int i = 0; i < room.GridShape.EleColNum; i++) Rule(cells.Add((at.RowX, at.ColY + i)) && Ship.GetConstructionGrid()!.GetGridElement(at.RowX, at.ColY + i) == room, name + " stands alone on its cells");
            Rule((saved.PosRow, saved.PosCol, saved.RoomLevel, saved.RoomMergeLevel) == (at.RowX, at.ColY, room.RoomLevel, room.MergeLevel), name + " is saved as it is");
            Rule(room.IsUpgrading() == room.IsRoomInState(ERoomState.Upgrading), name + " improves while it is paid for");
            // Must hold even after the clock was set back a year, which would otherwise add that
            // year to the wait.
            Rule(room.GetUpgradeLastTime() <= room.GetUpgradeTime(), name + " never takes longer than its time");
            if (room is ProductionRoom maker) Rule(maker.ProductValue >= 0 && maker.ProductValue <= maker.GetProductLimit() + 0.01f, $"{name} holds {maker.ProductValue} of {maker.GetProductLimit()}");
        }

        foreach (var person in People)
        {
            var homes = Rooms.FindAll(room => room.GetHasInDwellers()!.Contains(person.RoleID));
            // The count is checked first, so homes[0] exists when it is read. The room's saved
            // ids, the person's own WorkingRoom and the room's list of actors must all agree.
            Rule(homes.Count == 1 && homes[0] == person.WorkingRoom && homes[0].GetInRoomDweller()!.Contains(person), $"{person.RoleID} has one place, not {homes.Count}");
            // Asks for the cell at a point 0.5 above the person's position; a cell without a room,
            // or no cell at all, breaks the rule.
            Rule(Ship.GetConstructionGrid()!.WorldPointToGridCell(person.PropPosition + new Vector3(0, 0.5f, 0))?.GridElement is Room, $"{person.RoleID} has a floor under the feet at {person.PropPosition}");
        }
        // Zero marks a free place. As each person was found in exactly one room, equal totals
        // leave no place held by an id without a person.
        Rule(Rooms.Sum(room => room.GetHasInDwellers()!.Count(role => role != 0)) == People.Count, "nobody else has a place");
        // Small stores are allowed up to 2000 power and 1500 food: with a maximum of 800, holding
        // 1900 power still passes.
        Rule(Main.PowerNum <= Math.Max(Main.PowerMaxNum, 2000) && Main.FoodNum <= Math.Max(Main.FoodMaxNum, 1500), "the stores hold what they can hold");
    }
}
