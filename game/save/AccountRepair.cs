/*
 * Mends an account in place: main data first, then people, rooms and the bag. People go before
 * rooms because _Role collects the accepted IDs in people, and _Room lets only those work. The
 * predicates for records mend what they can and return the false of _Drop for what must go. Plain
 * numbers pass through _Between, which sets mended on a change, and IsPoorer too when the value
 * falls. The sets people and stacks keep their content, so an instance is good for one Run.
 */
namespace Orvelund.Game;

/// <summary>
/// Makes any account playable: one that somebody edited, or that another version of the game wrote.
/// What cannot be becomes the nearest thing that can, with a line in the log.
/// </summary>
sealed class AccountRepair(DBAccountData account)
{
    const uint cFastest = 3;
    bool mended;
    /// <summary>
    /// Read once, so that every stamp is measured against the same moment.
    /// </summary>
    readonly long now = GameTimeSystem.GetCurTimestamp();

    /// <summary>The repair has taken something away that the file still holds.</summary>
    public bool IsPoorer { get; private set; }

    /// <summary>True when something had to change.</summary>
    public bool Run()
    {
        _Main(account.MainData ??= new());
        account.RoleData = [.. (account.RoleData ?? []).Where(_Role)];
        // With nobody on board, a fresh first mate of level 1 joins; an old record with that ID is
        // filtered out first, so the ID stays single.
        if (!account.RoleData.Any(role => role.IsHas))
            account.RoleData = [.. account.RoleData.Where(role => role.RoleID != NewAccount.cFirstMate), new(true, NewAccount.cFirstMate, 1)];
        _Rooms();
        account.BagData = [.. (account.BagData ?? []).Where(_Stack)];
        return mended;
    }

    void _Main(DBMainData main)
    {
        main.Account ??= "";
        if (string.IsNullOrWhiteSpace(main.RoleName)) main.RoleName = NewAccount.GetRandmoRoleName();
        _Between(ref main.BuildingList, 1, (int)TableManager.sTableBuildingList.PropMaxID, "building slots");
        _Between(ref main.PowerNum, 0, int.MaxValue, "power");
        _Between(ref main.FoodNum, 0, int.MaxValue, "food");
        _Between(ref main.WaterNum, 0, int.MaxValue, "water");
        _Between(ref main.MetalNum, 0, int.MaxValue, "metal");
        _Between(ref main.EnergyNum, 0, int.MaxValue, "energy");
        _Between(ref main.FightSpeed, 1u, cFastest, "fight speed");
        main.ExploreMapId = [.. (main.ExploreMapId ?? []).Where(id => _IsMap(id) || _Drop("a map that nobody knows", id)).Distinct()];
        if (main.TrunkMapId != 0 && !_IsMap(main.TrunkMapId)) { _Drop("a map that nobody knows", main.TrunkMapId); main.TrunkMapId = 0; }
        // One past the last chapter with quests is allowed: if they end at 5, 6 stays, and the
        // task filter below, which needs the mended chapter, then keeps no task.
        _Between(ref main.ChapterId, 1u, TableManager.sTableQuest.AllQuestRecord.Max(quest => quest.ChapterID) + 1, "the chapter");
        main.ChapterTaskId = [.. (main.ChapterTaskId ?? []).Where(id =>
            TableManager.sTableQuest.AllQuestRecord.Exists(quest => quest.QuestID == id && quest.ChapterID == main.ChapterId)
                || _Drop("a task that nobody knows", id)).Distinct()];
        _Between(ref main.AlarmMapTimestamp, 0, now, "the last visit");
        main.AlarmMapGroup ??= [];
        // A bad visit is blanked and not removed: IsSound judges each with its index, and a
        // removal would shift those behind it.
        for (int i = 0; i < main.AlarmMapGroup.Length; i++)
            if (main.AlarmMapGroup[i] is not { } visit || !RoomUpdateSystem.IsSound(visit, i))
            {
                _Drop("a visit that cannot be", main.AlarmMapGroup[i]?.AlarmMapID);
                main.AlarmMapGroup[i] = new();
            }
        if (main.NeedGiveRoleID != 0 && !_IsCrew(main.NeedGiveRoleID)) { _Drop("a person who cannot be", main.NeedGiveRoleID); main.NeedGiveRoleID = 0; }
    }

    readonly HashSet<uint> people = [];
    bool _Role(DBRoleData? role)
    {
        // people.Add comes last, so only crew get into the set, and of two records with one ID the
        // first stays.
        if (role == null || !_IsCrew(role.RoleID) || !people.Add(role.RoleID)) return _Drop("a person who cannot be", role?.RoleID);
        // _Level alone would let a level of 0 pass, so the lower bound of 1 is set before it.
        _Between(ref role.RoleLevel, 1u, uint.MaxValue, "a person's level");
        _Level(ref role.RoleLevel, ref role.TarRoleLevel, TableManager.sTableRoleLevel.GetMaxLevel(role.RoleID), "a person's level");
        _Level(ref role.FightAttrLevel, ref role.TarFightStrengthenLevel,
            TableManager.sTableRoleLevelStrengthenFight.GetMaxLevel(role.RoleID), "a combat drill");
        _Level(ref role.ProduceAttrLevel, ref role.TarProduceStrengthenLevel,
            TableManager.sTableRoleLevelStrengthenProduce.GetMaxLevel(role.RoleID), "a work drill");
        var info = TableHelper.GetRoleInfoRecord(role.RoleID)!;
        _Level(ref role.ActiveSkillLevel, ref role.TarActiveSkillLevel, TableManager.sTableSkillLevel.GetMaxLevel(info.ActiveSkill), "a skill");
        // The talents decide the length of both arrays, so one index means the same talent in all
        // three. With three talents, saved levels [4] become [4, 1, 1], and missing targets become
        // 0.
        var talents = ConvertTools.StrToNumbers(info.PassiveSkill);
        // one that is new in the game begins there
        role.PassiveSkillLevel = [.. talents.Select((_, i) => Math.Max(1, (role.PassiveSkillLevel ?? []).ElementAtOrDefault(i)))];
        role.TarPassiveSkillLevel = [.. talents.Select((_, i) => (role.TarPassiveSkillLevel ?? []).ElementAtOrDefault(i))];
        for (int i = 0; i < talents.Length; i++)
            _Level(ref role.PassiveSkillLevel[i], ref role.TarPassiveSkillLevel[i], TableManager.sTableSkillLevel.GetMaxLevel(talents[i]), "a talent");
        // The upper bound equals DBRoleData.FullHp, so that full health passes unchanged.
        _Between(ref role.CurHp, 0, int.MaxValue, "health");
        _Between(ref role.UpgradeTimestamp, 0, now, "the begin of a lesson");
        return true;
    }

    void _Rooms()
    {
        var taken = new HashSet<(int, int)>();
        var workers = new HashSet<uint>();
        // ToList runs the filter now, once, in saved order: where rooms overlap or share a worker,
        // the earlier one wins.
        var rooms = (account.RoomData ?? []).Where(room => _Room(room, taken, workers)).ToList();
        foreach (var needed in NewAccount.Create("").RoomData)               // without these nobody can live, steer or leave
            if (!rooms.Exists(room => room.RoomType == needed.RoomType))
            {
                // The missing room comes back on its starting cells, so whatever overlaps them has
                // to go, or two rooms would claim one cell.
                rooms.RemoveAll(room => _Cells(room).Intersect(_Cells(needed)).Any());
                rooms.Add(needed);
                // Its starting workers may already have a place in another room, or be missing
                // from people.
                needed.HasRoleList = [];
                _Drop("no room of a kind that every ship needs", needed.RoomType);
            }
        account.RoomData = [.. rooms];
    }

    bool _Room(DBRoomData? room, HashSet<(int, int)> taken, HashSet<uint> workers)
    {
        if (room == null || RoomKind.Of((ERoomType)room.RoomType) is not { } kind) return _Drop("a room that cannot be", room?.RoomType);
        // The merge level picks the table row that gives the width, so it is mended before the
        // cells are counted.
        _Between(ref room.RoomMergeLevel, 1u, kind.MostMerged, "a merged room");
        var cells = _Cells(room).ToArray();
        // The test for no cells is needed because All is true for an empty array. Cells are
        // claimed only after these checks, so a refused room blocks nobody.
        if (cells.Length == 0 || !cells.All(cell => Hull.Home.Holds(cell.Row, cell.Col)) || cells.Any(taken.Contains))
            return _Drop("a room that cannot be", room.RoomType);
        taken.UnionWith(cells);

        if (kind.Levels is { } levels) _Level(ref room.RoomLevel, ref room.TarRoomLevel, (int)levels.PropMaxID, "a room's level");
        _Between(ref room.ProductValue, 0f, int.MaxValue, "what a room made");
        _Between(ref room.ProductTimestamp, 0, now, "a room's clock");
        _Between(ref room.ProductSpeedupTimestamp, 0, now, "a room's clock");
        _Between(ref room.UpgradeTimestamp, 0, now, "a room's clock");
        // A worker who is unknown or already placed becomes 0 and is not removed, so the others
        // keep their places: [7, 7, 9] with 9 unknown gives [7, 0, 0].
        room.HasRoleList = [.. (room.HasRoleList ?? []).Take(kind.Places ?? cells.Length)
            .Select(role => people.Contains(role) && workers.Add(role) ? role : 0)];
        return true;
    }

    static IEnumerable<(int Row, int Col)> _Cells(DBRoomData room)
    {
        // Needs a known room type. A room at row 2, column 4 with three columns gives (2,4),
        // (2,5), (2,6); without a table row it gives no cells.
        var row = TableHelper.GetRoomDataRecord(RoomKind.Of((ERoomType)room.RoomType)!.RowID(room.RoomMergeLevel));
        return Enumerable.Range(0, row?.RoomColNum ?? 0).Select(col => (room.PosRow, room.PosCol + col));
    }

    readonly HashSet<uint> stacks = [];
    /// <summary>
    /// stacks.Add stands last, so only accepted stacks count towards the limit; once it is reached,
    /// the rest are dropped.
    /// </summary>
    bool _Stack(DBBagData? stack) =>
        stack is { Num: > 0 } && stacks.Count < ItemDefine.cBagItemCount && ItemManager.Instance.GetItemById(stack.TableID) != null
            && stacks.Add(stack.RealID) || _Drop("an item that cannot be", stack?.TableID);

    static bool _IsMap(uint id) => id != 0 && TableManager.sTableMapData.AllMapDataRecord.Exists(map => map.MapID == id);
    static bool _IsCrew(uint id) => TableManager.sTableRoleInfo.AllRoleInfoRecord.Exists(role => role.RoleID == id && role.IsCrew);

    /// <summary>While somebody learns or builds, the target is one level higher.</summary>
    void _Level(ref uint level, ref uint target, int most, string what)
    {
        // The level is settled first because the target's bound follows from it: with most 10,
        // level 3 and target 9 give target 4, while level 12 and target 13 both become 10.
        _Between(ref level, 0u, (uint)most, what);
        _Between(ref target, 0u, Math.Min(level + 1, (uint)most), what);
    }

    void _Between<T>(ref T value, T least, T most, string what) where T : IComparable<T>
    {
        // CompareTo puts NaN below every number, so it becomes least. Power of -5 becomes 0 and
        // only sets mended; a fight speed of 9 becomes 3 and sets IsPoorer too.
        var sound = value.CompareTo(least) < 0 ? least : value.CompareTo(most) > 0 ? most : value;
        if (sound.CompareTo(value) == 0) return;
        LoggerHelper.Warning($"the save says {value} for {what}; it counts as {sound}");
        IsPoorer |= sound.CompareTo(value) < 0;
        (value, mended) = (sound, true);
    }

    /// <summary>A stamp that lies ahead comes from a clock that was set back; nothing is lost with it.</summary>
    void _Between(ref long stamp, long least, long most, string what)
    {
        // A long field binds to this overload rather than the generic one, so a changed stamp
        // touches neither mended nor IsPoorer.
        if (stamp < least || stamp > most) LoggerHelper.Info($"the save says {stamp} for {what}; it counts as now");
        stamp = Math.Clamp(stamp, least, most);
    }

    bool _Drop(string what, uint? id)
    {
        LoggerHelper.Warning($"the save holds {what}: {id}");
        IsPoorer = mended = true;
        return false;
    }
}
