using System.Numerics;

namespace Orvelund.Game;

/// <summary>A thing in flight. It lands for its own cast, also when the skill is over by then; not for a caster who has left the scene.</summary>
public sealed class SkillBindObjBullet(SkillInst inst, RecordSkillEffectBullet record, EffectObjectMove effect, Character? target) : SkillBindObjBase(inst)
{
    public override void StartBindEffect()
    {
        effect.PropEffectColFunc = _OnSkillCollider;
        base.StartBindEffect();
    }

    public void OnBulletFlyTargetPos()
    {
        if (record.TriggerEffect.Count > 0 && mOwnerSkillInst.IsCasterHere)
        {
            if (target == null) mOwnerSkillInst.RecalTarget();
            foreach (var text in record.TriggerEffect)
                if (target != null) SkillEffectManager.DoEffectToCharacter(text, mOwnerSkillInst, target);
                else SkillEffectManager.DoEffect(mOwnerSkillInst, text);
            if (record.TargetPosEffect != 0) _ShowArrival(effect.PropPosition);
        }
        EffectSystem.Instance.RemoveEffect(effect);
        _Leave();
    }

    void _ShowArrival(Vector3 at)
    {
        if (EffectSystem.Instance.CreateEffect(record.TargetPosEffect) is not EffectObjectMove arrival) return;
        arrival.PropPosition = at;
        arrival.PropEffectMoveMode ??= new EffectMoveStatic();
    }
}
