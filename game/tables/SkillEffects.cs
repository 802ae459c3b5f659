namespace Orvelund.Game;

/// <summary>A movement with its effects and its sound. Delays in milliseconds.</summary>
public sealed class RecordSkillEffectAction : RecordBase
{
    public string SkillEffectName = "";
    public uint ActionDelayTime, ActionID, EffectDelayTime;
    public string EffectIDStr = "";                        // several effects parted by ";"
    public uint SoundDelayTime, SoundID;
}

public sealed class TableSkillEffectAction() : UniqueTable<RecordSkillEffectAction, string>("SkillEffectAction", row => row.SkillEffectName)
{
    public List<RecordSkillEffectAction> AllSkillEffectActionRecord => Rows;
}

/// <summary>A blow or a cure: how much, and how surely.</summary>
public sealed class RecordSkillEffectHitValue : RecordBase
{
    public string SkillEffectName = "";
    public uint BeHitEffectID;
    public uint HitType;                                   // 1 hurts, 2 cures, 3 an item cures
    public uint DefenseType;                               // 1 goes through every defence
    public uint SkillHitValue, AttactAddPercent;
    public uint PercentHitType, PercentHtiBase, PercentHitAdd, PercentMaxLimit, PercentMinLimit;        // not used
    public uint HitRateSwitch;                             // 0 may miss
    public uint CritSwitch, CritSwitchValue;               // 0 adds the value to the own chance, else it is the chance
    public uint CritRateSwitch, CritRateSwitchValue;       // the same for the strength
    public string TriggerKillEffect = "";
    public float RealAttackAddPercent, RealCritSwitchValue, RealCritRateSwitchValue;

    public override void DealRecordData() =>
        (RealAttackAddPercent, RealCritSwitchValue, RealCritRateSwitchValue) = (AttactAddPercent * 0.01f, CritSwitchValue * 0.01f, CritRateSwitchValue * 0.01f);
}

public sealed class TableSkillEffectHitValue() : UniqueTable<RecordSkillEffectHitValue, string>("SkillEffectHitValue", row => row.SkillEffectName)
{
    public List<RecordSkillEffectHitValue> AllSkillEffectHitValueRecord => Rows;
}

/// <summary>Something that flies, and what happens where it lands.</summary>
public sealed class RecordSkillEffectBullet : RecordBase
{
    public string SkillEffectName = "";
    public uint FlyEffectID;
    public uint FirePos;                                   // 1 the muzzle, 2 the throwing hand
    public uint FlySpeed, FlyRange;
    public uint BulletNum;                                 // not used
    public uint FlyMode;                                   // 1 straight, 2 in an arc
    public uint TargetPosMode;                             // 0 at the first target, 1 into the middle of the other team
    public uint TargetPosEffect;
    public List<string> TriggerEffect = [];
}

public sealed class TableSkillEffectBullet() : UniqueTable<RecordSkillEffectBullet, string>("SkillEffectBullet", row => row.SkillEffectName)
{
    public List<RecordSkillEffectBullet> AllSkillEffectBulletRecord => Rows;
}

/// <summary>Something that is done again and again. Times in milliseconds.</summary>
public sealed class RecordSkillEffectPersist : RecordBase
{
    public string SkillEffectName = "";
    public uint HangleEffectID, TriggerTimeBlank, TriggerTimes;
    public int NeedReCalTarget;                            // 1 looks for new targets each time
    public List<string> TriggerEffectArray = [];
}

public sealed class TableSkillEffectPersist() : UniqueTable<RecordSkillEffectPersist, string>("SkillEffectPersist", row => row.SkillEffectName)
{
    public List<RecordSkillEffectPersist> AllSkillEffectPersistRecord => Rows;
}
