namespace Orvelund.Game;

/// <summary>The numbers that tune the game: rows of the table AllParams.</summary>
public enum EParam : uint
{
    CritWeight = 2, HitWeight = 3,                         // of the attacker's value against the target's
    DailyFastForwards = 6, FastForwardHours = 7,           // for each room that makes something; what it makes in so many hours comes at once
    StoreWithoutRooms = 8,                                 // of each of the four goods
    FreeRoomSeconds = 9, FreeLessonSeconds = 15,           // the last ones cost nothing to skip
    SkipSeconds = 10, SkipPrice = 11,                      // so much energy for each so many seconds
    ShortestAlarmWait = 12, LongestAlarmWait = 13,         // seconds from one visit of strays to the next
    AlarmLevel = 14,                                       // of the engine room, from which on they come
    MostAnger = 101, AngerOfSkill = 102, AngerOfLoss = 103, AngerOfKill = 104,
    RestPerSecond = 105                                    // hit points, for whoever is at home
}

/// <summary>A number that tunes the game.</summary>
public sealed class RecordAllParams : RecordBase
{
    public uint ParamID, ParamValue;
    public uint ParamRate;                                 // what the value is divided by; 0 leaves it whole
    public float RealParamValue;

    public override void DealRecordData() => RealParamValue = ParamRate == 0 ? ParamValue : (float)ParamValue / ParamRate;
}

public sealed class TableAllParams() : UniqueTable<RecordAllParams, uint>("AllParams", row => row.ParamID)
{
    public List<RecordAllParams> AllParamsRecord => Rows;
}

/// <summary>How long each kind of training takes, by the level that is being left; in seconds.</summary>
public sealed class RecordAllLevelUpTime : RecordBase
{
    public uint Level, RoleLevelUpTime, PassiveLevelUpTime, ActiveLevelUpTime, FightLevelUpTime, ProduceLevelUpTime;

    public uint Of(EUpgradeTarget lesson) => lesson switch
    {
        EUpgradeTarget.Role => RoleLevelUpTime,
        EUpgradeTarget.PassiveSkill => PassiveLevelUpTime,
        EUpgradeTarget.ActiveSkill => ActiveLevelUpTime,
        EUpgradeTarget.StrengthenFight => FightLevelUpTime,
        EUpgradeTarget.StrengthenProduce => ProduceLevelUpTime,
        _ => 0
    };
}

public sealed class TableAllLevelUpTime() : UniqueTable<RecordAllLevelUpTime, uint>("AllLevelUpTime", row => row.Level)
{
    public List<RecordAllLevelUpTime> AllLevelUpTimeRecord => Rows;
}

/// <summary>Levels of a whole team. The game has none yet, and nothing asks for them.</summary>
public sealed class RecordTeamLevel : RecordBase
{
    public uint Level, LevelUpNeedExp;
}

public sealed class TableTeamLevel() : UniqueTable<RecordTeamLevel, uint>("TeamLevel", row => row.Level)
{
    public List<RecordTeamLevel> AllTeamLevelRecord => Rows;
}
