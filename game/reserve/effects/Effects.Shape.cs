namespace Orvelund.Game;

// What tells effects apart and how far they may fly. The game removes an effect in one way only, and its skills measure the way themselves.

public enum EEffectType { None, Mount, Move, Max }

partial class EffectObjectBase
{
    public EEffectType PropEffectType => this is EffectObjectMount ? EEffectType.Mount : EEffectType.Move;
    public bool IsEffectVisible => mIsVisible;
    public void StopEffectWithTrigger() => StopEffect();
}

partial class EffectSystem
{
    public void RemoveEffectWithTrigger(EffectObjectBase? effect) => RemoveEffect(effect);
}

partial class EffectPool
{
    public Engine.Node? GetEffectPoolObj() => mEffectPoolRootObj;
}

partial interface IEffectMoveMode
{
    bool IsMoveMaxDis(float distance);
}

partial class EffectMoveStatic
{
    public bool IsMoveMaxDis(float distance) => false;
}

partial class EffectMoveLine
{
    public float FlyHeight;
    public bool IsMoveMaxDis(float distance) => MaxMoveDis != float.Epsilon && distance >= MaxMoveDis;
}

partial class EffectMoveParabola
{
    public float FlyHeight;
    public bool IsMoveMaxDis(float distance) => MaxMoveDis != float.Epsilon && distance >= MaxMoveDis;
}
