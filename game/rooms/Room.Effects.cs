namespace Orvelund.Game;

/// <summary>Rows of the effect table that rooms show by themselves.</summary>
public enum ERoomEffect : uint { None = 0, Finished = 201, FinishedFree = 202, Alarm = 203, FreeFinish = 204, GoodsReady = 211, GoodsTaken = 221 }

// The paper that flies in a room: something goes on, or has just happened.
public abstract partial class Room
{
    EffectObjectMount? mLastingEffect;
    uint mLastingEffectID;

    /// <param name="kind">of goods: power, food, water, metal; or the size of the room</param>
    public void ShowEffect(ERoomEffect effect, int kind = 0) => EffectSystem.Instance.CreateMountEffect((uint)effect + (uint)kind, this);

    /// <summary>One at a time; it stays until another one takes its place.</summary>
    public void SetLastingEffect(ERoomEffect effect, int kind = 0)
    {
        uint id = effect == ERoomEffect.None ? 0 : (uint)effect + (uint)kind;
        if (id == mLastingEffectID) return;
        EffectSystem.Instance.RemoveEffect(mLastingEffect);
        mLastingEffect = id == 0 ? null : EffectSystem.Instance.CreateMountEffect(id, this);
        mLastingEffectID = id;
    }
}
