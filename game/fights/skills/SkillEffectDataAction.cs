namespace Orvelund.Game;

/// <summary>The caster moves, shows effects and makes a sound.</summary>
public sealed class SkillEffectDataAction(RecordSkillEffectAction record) : ISkillEffectData
{
    public void DoEffectAll(SkillInst inst) => new SkillBindObjAction(inst, record).StartBindEffect();
}
