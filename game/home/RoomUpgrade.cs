namespace Orvelund.Game;

// Every upgrade, the building of a room included, runs on the clock of the world and lives in the save record.
public abstract partial class Room
{
    public void StartUpgrade() { }
    public bool IsUpgrading() => default;
    public virtual void InitRoomUpgrade() { }
    public virtual bool UpdateUpgrading() => default;
    public virtual void FinishUpgrade() { }
    public void SetUpgradeFinish() { }
    public int GetUpgradeLastTime() => default;
    public virtual bool UpdateBuilding() => default;

    public virtual uint GetUpgradeLevelCondition() => default;
    public virtual List<RoomUpgradeCondition>? GetUpgradeCondition() => default;
    public virtual List<RoomUpgradeCost>? GetUpgradeCost() => default;
    public virtual int GetUpgradeTime() => default;
    public virtual uint GetUpgradeExp() => default;
    public virtual bool IsMaxLevel() => true;

    public void StartSpeedup() { }
    public virtual bool UpdateSpeedup() => default;
    public void FinishSpeedup(uint value) { }
    public bool IsSpeedup() => default;
}
