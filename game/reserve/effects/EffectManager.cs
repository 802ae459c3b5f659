using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Plays effects by a name of their own, from a list that comes with the scene. It needs nothing but its node, so it works where no game runs;
/// the game's effects are those of the <see cref="EffectSystem"/>.
/// </summary>
public sealed class EffectManager : Component, IFrame
{
    public Template? ParticlePrefabList;
    readonly List<LivingEffect> _livingEffects = [];
    readonly Dictionary<string, List<EffectInstance>> _allEffectArray = [];
    ParticlePrefab[] _particlePrefab = [];
    Node? _myRoot;

    sealed record LivingEffect(Figure? _avatar, EffectInstance _effect, string _effectId);

    sealed class Shared { public EffectManager? _instance; }
    public static EffectManager? Instance => App.Current.Single<Shared>()._instance;

    /// <summary>How many play, and how many wait for their next use.</summary>
    public (int Living, int Idle) Count => (_livingEffects.Count, _allEffectArray.Values.Sum(pool => pool.Count(_IsFree)));
    /// <summary>What can be played.</summary>
    public IEnumerable<string> Ids => _particlePrefab.Select(prefab => prefab._id);

    protected override void OnCreate()
    {
        if (Instance != null) { Node.Remove(this); return; }             // there is one already
        Init();
        App.Single<Shared>()._instance = this;
    }
    protected override void OnDestroy()
    {
        if (Instance != this) return;
        App.Single<Shared>()._instance = null;
        ClearPool();
        foreach (var living in _livingEffects) living._effect.Node.Destroy();            // nobody would end them
    }

    public void Init()
    {
        _myRoot = Node;
        _particlePrefab = ParticlePrefabList?.Root.Get<ParticlePrefabList>()?._particlePrefab ?? [];
        InitPool();
    }
    public void Clear() => ClearPool();

    void InitPool() { foreach (var prefab in _particlePrefab) _allEffectArray.TryAdd(prefab._id, []); }
    void ClearPool()
    {
        foreach (var pool in _allEffectArray.Values) pool.Clear();
        _myRoot?.Clear();
    }

    static bool _IsFree(EffectInstance effect) => effect.Alive() && !effect.Node.Active;

    EffectInstance? CreatNewOneToPool(Template template, List<EffectInstance> pool)
    {
        var copy = template.Spawn(_myRoot);
        copy.Active = false;
        if (copy.Get<EffectInstance>() is not { } effect) { Log.Error($"{template.Name} has no EffectInstance at its root"); copy.Destroy(); return null; }
        pool.Add(effect);
        return effect;
    }

    ParticlePrefab? GetParticlePrefab(string id)
    {
        var found = Array.Find(_particlePrefab, prefab => prefab._id.Equals(id, StringComparison.OrdinalIgnoreCase));
        if (found == null) Log.Error($"GetParticlePrefab can't find particle:[{id}]");
        return found;
    }

    /// <param name="avatar">who it belongs to; nothing for one of the world</param>
    public EffectInstance? PlayEffect(string? id, Vector3 position, Quaternion rotation, Vector3 scale, Figure? avatar)
    {
        if (string.IsNullOrEmpty(id)) { Log.Error($"PlayEffect [{id}]"); return null; }
        if (GetParticlePrefab(id) is not { } prefab)
        {
            if (avatar != null) Log.Error($"GetParticlePrefab can't find particle:[{id}]{avatar.Node.Name}");
            return null;
        }
        if (prefab.Prefab == null) { Log.Error($"particlePrefab._prefab is null:[{id}]"); return null; }
        var pool = _allEffectArray[prefab._id];            // "blow" and "Blow" are the same effect
        if ((pool.Find(_IsFree) ?? CreatNewOneToPool(prefab.Prefab, pool)) is not { } effect) return null;

        var place = effect.Node;
        place.SetParent(null);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (prefab._type == ParticelType.World ? position : default, rotation, scale);
        place.Active = true;
        (effect.lifeTick, effect.DeadTick) = (effect._lifeTime, effect._deadTime);
        effect.BeginEffect();
        _livingEffects.Add(new(avatar, effect, id));
        return effect;
    }

    public void OnFrame() => _livingEffects.RemoveAll(_Advance);

    /// <summary>Lets time pass for an effect; one that has ended rests until its next use.</summary>
    /// <returns>whether it has ended</returns>
    bool _Advance(LivingEffect living)
    {
        var effect = living._effect;
        if (!effect.Alive()) return true;                  // somebody has destroyed it
        if (effect.lifeTick > 0) effect.lifeTick -= App.Clock.Step;
        else if (effect.DeadTick > 0) effect.DeadTick -= App.Clock.Step;
        else
        {
            (effect.lifeTick, effect.DeadTick) = (effect._lifeTime, effect._deadTime);
            effect.FinishEffect(true);
            effect.Node.SetParent(_myRoot);
            effect.Node.Active = false;
            return true;
        }
        return false;
    }
}
