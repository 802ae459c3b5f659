using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Effects that rest, by the name of their template. Who waits longest is used first.</summary>
public sealed partial class EffectPool
{
    Node? mEffectPoolRootObj;
    readonly Dictionary<string, Queue<EffectObjectBase>> mEffectPool = [];

    public void InitEffectPool()
    {
        ReleaseEffectPool();
        mEffectPoolRootObj = new Node("__EffectPool", App.Current.Scene);
    }

    public void ReleaseEffectPool()
    {
        mEffectPool.Clear();
        mEffectPoolRootObj?.Destroy();
        mEffectPoolRootObj = null;
    }

    /// <param name="isMount">what a new one will be; a template belongs to one kind</param>
    public EffectObjectBase GetEffectFromPool(string resName, bool isMount) =>
        mEffectPool.TryGetValue(resName, out var idle) && idle.TryDequeue(out var effect) ? effect : isMount ? new EffectObjectMount() : new EffectObjectMove();

    public void PushEffectToPool(EffectObjectBase effect)
    {
        effect.ResetEffect();
        if (effect.IsLost) { effect.ClearObjData(); return; }
        effect.SetParent(mEffectPoolRootObj);
        if (!mEffectPool.TryGetValue(effect.PropEffectResName, out var idle)) mEffectPool[effect.PropEffectResName] = idle = [];
        idle.Enqueue(effect);
    }
}
