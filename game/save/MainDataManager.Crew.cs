/*
 * Holds the room and crew records of the logged-in account in lists that other code reads and
 * reports changes to. The login fills them from the account's arrays; when a record is added or
 * removed, the list changes first and the account's array is rebuilt from it. The records
 * themselves are shared with the account, so a change inside one needs no copying, just _Changed,
 * whose event marks the account for writing. The lists of role numbers are derived and have to be
 * refreshed separately.
 */
namespace Orvelund.Game;

// Rooms and people. They own what stands in their records; here stands which records there are.
public sealed partial class MainDataManager
{
    readonly List<DBRoomData> mAllRoomData = [];
    readonly List<DBRoleData> mAllRoleData = [];
    readonly List<uint> mHasRoleData = [], mFightRoleData = [];

    void _InitAllRoomData(DBAccountData account)
    {
        mAllRoomData.Clear();
        mAllRoomData.AddRange(account.RoomData);
    }

    void _InitAllRoleData(DBAccountData account)
    {
        mAllRoleData.Clear();
        mAllRoleData.AddRange(account.RoleData);
        // A local copy, because _Rest sets what it is given to 0 and SaveTimeTick has to keep its
        // value. The whole crew rests here, fighters included.
        long closed = account.SaveTimeTick;
        _Rest(account.RoleData, ref closed);
        // A departure noted under an earlier login must not heal this crew; with 0, OnReachShip
        // finds no time to make up for.
        mLeftShip = 0;
        RefreshHasRoleData();
        RefreshFightRoleData();
    }

    /// <summary>
    /// When the ship was left, or 0 once that time has been turned into healing. It stays in memory
    /// and is not part of the account.
    /// </summary>
    long mLeftShip;
    /// <summary>Time on board heals, also while the game is closed or others fight. More than full is full.</summary>
    static void _Rest(IEnumerable<DBRoleData> crew, ref long since)
    {
        if (since == 0) return;                            // was never left
        double healed = SavedTime.Since(ref since) * (double)BattleFormula.ParamHomeRevoverHp;
        // The cast drops fractions: 50 and 10.7 healed give 60, if full is above that. The sum is
        // a double, so a very long absence meets the cap before it could overflow an int.
        foreach (var role in crew) role.CurHp = (int)Math.Min(DBRoleData.FullHp, role.CurHp + healed);
        // The time is used up, so a second call can't heal for the same hours.
        since = 0;
    }
    public void OnLeaveShip() => mLeftShip = GameTimeSystem.GetCurTimestamp();
    public void OnReachShip()
    {
        _Rest(mAllRoleData.Where(static role => role.FighterIndex == 0), ref mLeftShip);
        _Changed();
    }

    public List<DBRoomData> GetAllSavedRoomData() => mAllRoomData;

    /// <summary>What all rooms of some kinds give together, each at its level; a merged one counts as several.</summary>
    int _OfAllRooms<TLevel>(Predicate<RoomKind> isMeant, long without, Func<TLevel, uint> gives) where TLevel : RecordRoomLevel
    {
        // Summed as a long and capped at the end, so large totals can't wrap round to a negative
        // number. Starting from 100, a room that gives 50 at merge level 2 leads to 200. Rooms of
        // an unknown kind, or whose record is not a TLevel, add nothing.
        long sum = without;
        foreach (var room in mAllRoomData)
            if (RoomKind.Of((ERoomType)room.RoomType) is { } kind && isMeant(kind)
                && TableHelper.GetRoomDetailRecord(kind.Type, room.RoomLevel) is TLevel level)
                sum += (long)gives(level) * room.RoomMergeLevel;
        return (int)Math.Min(sum, int.MaxValue);
    }

    public void OnAddRoom(Room newRoom)
    {
        if (newRoom.RoomDBData is not { } data || Account is not { } account) return;
        if (mAllRoomData.Contains(data)) { LoggerHelper.Error("新建的房子的存储数据已经存在，怎么回事！"); return; }
        mAllRoomData.Add(data);
        account.RoomData = [.. mAllRoomData];
        _Changed();
        // Has to follow the change of the list, for the limit is summed over mAllRoomData.
        RefreshMaxResData(newRoom.RoomType);
    }

    public void OnDeleteRoom(Room toDelRoom)
    {
        // Remove stands last, so nothing leaves the list unless there is an account whose array
        // can follow.
        if (toDelRoom.RoomDBData is not { } data || Account is not { } account || !mAllRoomData.Remove(data))
        {
            LoggerHelper.Info("待删除房子的存储数据不存在，怎么回事！");
            return;
        }
        account.RoomData = [.. mAllRoomData];
        _Changed();
        RefreshMaxResData(toDelRoom.RoomType);
    }

    public void OnRoomDataChanged(Room toChangeRoom)
    {
        if (toChangeRoom.RoomDBData is { } data && mAllRoomData.Contains(data)) _Changed();
        else LoggerHelper.Error("修改数据的房子的存储数据不存在，怎么回事！");
    }

    public List<DBRoleData> GetAllSavedRoleData() => mAllRoleData;
    public DBRoleData? GetRoleDataByID(uint roleID) { foreach (var role in mAllRoleData) if (role.RoleID == roleID) return role; return null; }
    public uint GetSavedRoleLevel(uint roleID) => GetRoleDataByID(roleID)?.RoleLevel ?? 0;

    /// <summary>The numbers of the people on board.</summary>
    public List<uint> GetHasRoleData() => mHasRoleData;
    public int GetHasRoleNum() => mHasRoleData.Count;
    /// <summary>Somebody waits at the gangway for a place.</summary>
    public bool HasNewcomers => GetHasRoleNum() != mAllRoleData.Count;
    public List<uint> GetFightRoleData() => mFightRoleData;

    /// <summary>As many as the cabins have beds.</summary>
    public int GetMaxHasRoleNum() => _OfAllRooms<RecordRoomLiving>(static kind => kind.Type == ERoomType.LivingRoom, 0, static level => level.LimitResidentNum);
    /// <summary>
    /// Also true with more people than beds, or with no cabin at all.
    /// </summary>
    public bool IsMaxHasRoleNum() => GetHasRoleNum() >= GetMaxHasRoleNum();

    /// <summary>
    /// Has to run after IsHas changes or a role is added, for OnAddRole leaves this list alone;
    /// until then GetHasRoleNum and HasNewcomers go by the old state.
    /// </summary>
    public void RefreshHasRoleData()
    {
        mHasRoleData.Clear();
        foreach (var role in mAllRoleData) if (role.IsHas) mHasRoleData.Add(role.RoleID);
    }

    public void RefreshFightRoleData()
    {
        mFightRoleData.Clear();
        foreach (var role in mAllRoleData) if (role.FighterIndex != 0) mFightRoleData.Add(role.RoleID);
    }

    public void OnAddRole(Character newRole)
    {
        if (newRole.PropDBRoleData is not { } data || Account is not { } account) return;
        if (mAllRoleData.Contains(data)) { LoggerHelper.Error("新建的角色的存储数据已经存在，怎么回事！"); return; }
        mAllRoleData.Add(data);
        account.RoleData = [.. mAllRoleData];
        _Changed();
    }

    public void OnRoleDataChanged(Character toChangeRole)
    {
        if (toChangeRole.PropDBRoleData is { } data && mAllRoleData.Contains(data)) _Changed();
        else LoggerHelper.Error("修改角色的房子的存储数据不存在，怎么回事！");
    }

    /// <summary>
    /// A record outside the crew list is passed over silently, unlike in OnRoleDataChanged.
    /// </summary>
    public void OnRoleCurHpChanged(DBRoleData toChangeRole) { if (mAllRoleData.Contains(toChangeRole)) _Changed(); }
}
