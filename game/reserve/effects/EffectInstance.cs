using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stands at the root of whatever the <see cref="EffectManager"/> plays, and knows for how long.</summary>
public abstract class EffectInstance : Component
{
    public float _lifeTime = 9999, _deadTime = -1;         // seconds; the second ones follow when there are any
    public bool _sameFace = true;

    public Node myObject => Node;
    public float lifeTick { get; set; }
    public float DeadTick { get; set; } = -1;
    public bool effectStarted { get; set; }

    /// <param name="angle">degrees</param>
    public virtual void SetAngle(float angle, System.Numerics.Vector3 offset, bool isBoss) { }
    public virtual void BeginEffect() { }
    public virtual void FinishEffect(bool force) { }
}
