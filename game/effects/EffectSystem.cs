using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Shows effects by their row in the effect table. An effect with a duration ends by itself, others when they are removed;
/// then it rests in the pool until somebody asks for the same template.
/// </summary>
public partial class EffectSystem : GameSystemBase
{
    public static EffectSystem Instance => App.Current.Single<EffectSystem>();

    uint mCurUseEffectInstID = 1;
    readonly List<EffectObjectBase> mNeedAddEffectList = [], mNeedDelEffectList = [];      // still loading; to be pooled
    readonly OrderedDictionary<uint, EffectObjectBase> mAllEffectInstDic = [];             // in the scene, by instance; their order decides which of two shots hits first
    static EffectPool Pool => App.Current.Single<EffectPool>();

    public void InitEffectSystem()
    {
        Pool.InitEffectPool();
        mCurUseEffectInstID = 1;
    }

    public void ClearEffectSystem()
    {
        foreach (var effect in mAllEffectInstDic.Values) effect.ClearObjData();
        foreach (var effect in mNeedAddEffectList) effect.ClearObjData();
        mAllEffectInstDic.Clear();
        mNeedAddEffectList.Clear();
        mNeedDelEffectList.Clear();
        Pool.ReleaseEffectPool();
    }

    public EffectObjectBase? CreateEffect(uint effectId)
    {
        if (TableHelper.GetEffectRecord(effectId) is not { EffectResName.Length: > 0 } record)
        {
            LoggerHelper.Error("待创建的特效表格数据错误,表格ID：" + effectId);
            return null;
        }
        var effect = Pool.GetEffectFromPool(record.EffectResName, record.EffectSlot != 0);
        effect.InitEffectData(++mCurUseEffectInstID, record);
        mNeedAddEffectList.Add(effect);
        return effect;
    }

    /// <summary>Hangs an effect on its owner, for rows with a slot.</summary>
    public EffectObjectMount? CreateMountEffect(uint effectId, ObjectBase owner)
    {
        var effect = _Only<EffectObjectMount>(CreateEffect(effectId));
        effect?.SetMountCharacter(owner);
        return effect;
    }

    /// <summary>Puts an effect at a place, for rows without a slot.</summary>
    public EffectObjectMove? CreatePosEffect(uint effectId, Vector3 startPos)
    {
        if (_Only<EffectObjectMove>(CreateEffect(effectId)) is not { } effect) return null;
        effect.PropPosition = startPos;
        effect.PropEffectMoveMode ??= new EffectMoveStatic();
        return effect;
    }

    /// <summary>The effect, if it is of the wanted kind. Another one is removed here, for the caller will never hold it.</summary>
    T? _Only<T>(EffectObjectBase? effect) where T : EffectObjectBase
    {
        if (effect is T wanted) return wanted;
        RemoveEffect(effect);
        return null;
    }

    /// <summary>Forget it afterwards: somebody else may get the same object.</summary>
    public void RemoveEffect(EffectObjectBase? effect) => effect?.StopEffect();

    /// <summary>A fight takes them along in its own steps.</summary>
    public override void SysUpdate() { if (!MainSceneSystem.Instance.IsInFightScene()) Run(); }
    public void Run()
    {
        _UpdateAddInst();
        _UpdateEffectInsts();
        _UpdateRemoveInst();
    }

    public void ShowAhead(float seconds) { foreach (var effect in mAllEffectInstDic.Values) (effect as EffectObjectMove)?.ShowAhead(seconds); }

    void _UpdateAddInst()
    {
        for (int i = mNeedAddEffectList.Count - 1; i >= 0; i--)
        {
            var effect = mNeedAddEffectList[i];
            if (effect.IsCreateObj() && !effect.IsLoadEffectFinish && !effect.IsAwaited) continue;
            mNeedAddEffectList.RemoveAt(i);
            if (!effect.IsCreateObj()) effect.ClearObjData();            // its template is missing
            else if (!mAllEffectInstDic.TryAdd(effect.PropEffectInstID, effect)) LoggerHelper.Info("新增的特效实例ID已经存在！");
            else if (!effect.IsCanReclaim) effect.StartEffect();         // else it was removed before it came
        }
    }

    void _UpdateEffectInsts()
    {
        foreach (var effect in mAllEffectInstDic.Values)
        {
            if (effect.IsInUsing) effect.RunFrame();
            if (effect.IsCanReclaim || effect.IsLost) mNeedDelEffectList.Add(effect);
        }
    }

    void _UpdateRemoveInst()
    {
        foreach (var effect in mNeedDelEffectList)
            if (mAllEffectInstDic.Remove(effect.PropEffectInstID)) Pool.PushEffectToPool(effect); else LoggerHelper.Info("待移除的特效实例不存在！");
        mNeedDelEffectList.Clear();
    }
}
