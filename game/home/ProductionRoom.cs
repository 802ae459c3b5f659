namespace Orvelund.Game;

/// <summary>A room that fills its buffer hour by hour, also while nobody plays. A tap takes it into the stores.</summary>
public abstract class ProductionRoom : HomeRoomBase
{
    public float ProductValue { get; set; }
    public uint ProductSpeedupTimes { get; set; }
    public float MergeLevelRate => default;
    public virtual float GetProduceRate() => default;
    public virtual float GetProductLimit() => default;
    public virtual float GetStoreLimit() => default;
    public void Speedup() { }
    public void SubProductValue(float subValue) { }
    public void SaveProductDataChanged() { }
    public void SaveSpeedUpDataChanged() { }
}
