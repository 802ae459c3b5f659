namespace Orvelund.Game;

/// <summary>A part of a running skill that takes time. The skill tells it how it ends.</summary>
public abstract class SkillBindObjBase(SkillInst inst)
{
    protected readonly SkillInst mOwnerSkillInst = inst;
    protected Character mOwerChar => mOwnerSkillInst.OwnerChar;

    public virtual void StartBindEffect() => mOwnerSkillInst.AddBindObj(this);
    public virtual void EndBindEffect() { }
    public virtual void InterruptBindEffect() => EndBindEffect();
    public virtual void ClearBindEffect() => EndBindEffect();
}
