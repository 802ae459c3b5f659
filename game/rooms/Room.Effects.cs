namespace Orvelund.Game;

/// <summary>Rows of the effect table that rooms show by themselves.</summary>
public enum ERoomEffect : uint
{
    None = 0, Finished = 201, FinishedFree = 202, Alarm = 203,
    FreeFinish1 = 204, FreeFinish2 = 205, FreeFinish3 = 206,             // by the columns of the room
    PowerReady = 211, FoodReady = 212, WaterReady = 213, MetalReady = 214,
    PowerTaken = 221, FoodTaken = 222, WaterTaken = 223, MetalTaken = 224
}

// The paper that flies in a room: something goes on, or has just happened.
public abstract partial class Room
{
    EffectObjectMount? mLastingEffect;
    ERoomEffect mLastingEffectID;

    public void ShowEffect(ERoomEffect effect) => EffectSystem.Instance.CreateMountEffect((uint)effect, this);

    /// <summary>What stays follows the signs over the room, one at a time; without a model there are none.</summary>
    void _RefreshLastingEffect() => _SetLastingEffect(mRoomUIMono switch
    {
        { IsAlarmShown: true } => ERoomEffect.Alarm,
        { IsFreeShown: true } => mRoomRecord.RoomColNum switch { 1 => ERoomEffect.FreeFinish1, 2 => ERoomEffect.FreeFinish2, _ => ERoomEffect.FreeFinish3 },
        { } signs when signs.IsProduceIconShow() && this is ProductionRoom maker => maker.Goods.Ready,
        _ => ERoomEffect.None
    });
    void _SetLastingEffect(ERoomEffect effect)
    {
        if (effect == mLastingEffectID) return;
        EffectSystem.Instance.RemoveEffect(mLastingEffect);
        mLastingEffect = effect == ERoomEffect.None ? null : EffectSystem.Instance.CreateMountEffect((uint)effect, this);
        mLastingEffectID = effect;
    }
}
