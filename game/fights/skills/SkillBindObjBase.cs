using System.Numerics;

namespace Orvelund.Game;

/// <summary>What something in flight has met.</summary>
public enum EEffectCollType { eColType_None, eColType_Self, eColType_Friend, eColType_Enemy, eColType_Terrain, eColType_SceneObj, eColType_InitObj }

/// <summary>A part of a running skill that takes time. The skill tells it how it ends.</summary>
public abstract class SkillBindObjBase(SkillInst inst)
{
    protected readonly SkillInst mOwnerSkillInst = inst;
    protected Character mOwerChar => mOwnerSkillInst.OwnerChar;

    public virtual void StartBindEffect() => mOwnerSkillInst.AddBindObj(this);
    public virtual void EndBindEffect() { }
    public virtual void InterruptBindEffect() => EndBindEffect();
    public virtual void ClearBindEffect() => EndBindEffect();

    /// <summary>Leaves the skill, for its work is done; the skill may be over by then.</summary>
    protected void _Leave() { if (mOwnerSkillInst.IsHasBindObj(this)) mOwnerSkillInst.RemoveBindObj(this); }

    /// <summary>Whatever is met on the way counts as a friend: throws and shots hit only where they were aimed.</summary>
    public EEffectCollType _OnSkillCollider(EffectObjectBase effect, ObjectBase? met, Vector3 at) => EEffectCollType.eColType_Friend;
}
