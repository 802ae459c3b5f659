namespace Orvelund.Game;

/// <summary>Applies other effects again and again while the skill lasts.</summary>
public sealed class SkillEffectDataPersist(RecordSkillEffectPersist record) : ISkillEffectData
{
    public void DoEffectAll(SkillInst inst) => new SkillBindObjPersist(inst, record).StartBindEffect();
}
