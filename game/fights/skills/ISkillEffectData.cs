namespace Orvelund.Game;

public enum ESkillEffectType { None, Action, HitValue, Bullet, Persist, AddBuff, RemoveBuff }

/// <summary>What one effect text of the tables does. Shared by all uses: what belongs to a use stands in its cast or buff.</summary>
public interface ISkillEffectData
{
    void DoEffectAll(SkillInst inst) { }
    void DoEffectToCharacter(SkillInst inst, Character target) { }
    void DoEffectByState(StateData state) { }
    void DoEffectToCharacterByState(StateData state, Character target) { }
}
