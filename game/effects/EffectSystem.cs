using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shows effects by their row in the effect table, and takes them back when they have ended.</summary>
public class EffectSystem : GameSystemBase
{
    public static EffectSystem Instance => App.Current.Single<EffectSystem>();

    public void InitEffectSystem() { }
    public void ClearEffectSystem() { }
    public EffectObjectBase? CreateEffect(uint effectId) => null;
    public EffectObjectMount? CreateMountEffect(uint effectId, ObjectBase owner) => null;
    public EffectObjectMove? CreatePosEffect(uint effectId, Vector3 startPos) => null;
    public void RemoveEffect(EffectObjectBase? effect) { }
    public void RemoveEffectWithTrigger(EffectObjectBase? effect) => RemoveEffect(effect);
}
