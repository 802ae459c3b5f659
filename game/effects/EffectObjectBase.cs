using System.Numerics;

namespace Orvelund.Game;

public enum EEffectType { None, Mount, Move, Max }
public enum EEffectCollType { eColType_None, eColType_Self, eColType_Friend, eColType_Enemy, eColType_Terrain, eColType_SceneObj, eColType_InitObj }
public delegate EEffectCollType OnEffectCollideFunc(EffectObjectBase effect, object other, Vector3 contact);

/// <summary>An effect in the scene. Whoever asked for it keeps it until he removes it or its time is over.</summary>
public abstract class EffectObjectBase : ObjectBase
{
    protected EEffectType mEffectObjType;
    protected bool mIsUsing, mIsNeedReclaim, mIsVisible;

    public EEffectType PropEffectType => mEffectObjType;
    public uint PropEffectInstID { get; set; }
    public string PropEffectResName => "";
    public SkillInst? PropOwnerSkillInst { get; set; }
    public OnEffectCollideFunc? PropEffectColFunc { get; set; }
    public bool IsLoadEffectFinish => false;
    public bool IsInUsing => mIsUsing;
    public bool IsEffectVisible => mIsVisible;
    public bool IsCanReclaim => mIsNeedReclaim;
    public void SetEffectVisible(bool show) { }
    public void StartEffect() { }
    public void StopEffect() { }
    public void StopEffectWithTrigger() { }
}
