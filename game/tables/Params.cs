namespace Orvelund.Game;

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
}

public sealed class TableAllLevelUpTime() : UniqueTable<RecordAllLevelUpTime, uint>("AllLevelUpTime", row => row.Level)
{
    public List<RecordAllLevelUpTime> AllLevelUpTimeRecord => Rows;
}

public sealed class RecordTeamLevel : RecordBase
{
    public uint Level, LevelUpNeedExp;
}

public sealed class TableTeamLevel() : UniqueTable<RecordTeamLevel, uint>("TeamLevel", row => row.Level)
{
    public List<RecordTeamLevel> AllTeamLevelRecord => Rows;
}
