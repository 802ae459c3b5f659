/*
 * Puts one buff, known by its id, on the living targets of a cast and names the caster as its
 * source.
 */
namespace Orvelund.Game;

/// <summary>Gives a buff to the living.</summary>
public sealed class SkillEffectDataAddState(uint stateId) : ISkillEffectData
{
    public uint AddStateID => stateId;

    /// <summary>
    /// Walks a copy, so the list may change meanwhile.
    /// </summary>
    public void DoEffectAll(SkillInst inst) { foreach (var target in inst.GetAllAttackList().ToArray()) DoEffectToCharacter(inst, target); }

    public void DoEffectToCharacter(SkillInst inst, Character target)
    {
        if (!target.IsDead()) target.PropStateContainer.AddState(stateId)?.SetStateSrcCharacter(inst.OwnerChar);
    }
}
