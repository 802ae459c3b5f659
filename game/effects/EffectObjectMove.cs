using System.Numerics;

namespace Orvelund.Game;

/// <summary>An effect that stands in the scene or flies to its target.</summary>
public class EffectObjectMove : EffectObjectBase
{
    public EffectObjectMove() => mEffectObjType = EEffectType.Move;
    public IEffectMoveMode? PropEffectMoveMode { get; set; }
    public SkillBindObjBullet? PropSkillBindObj { get; set; }
    public void SetStartPos(Vector3 start) { }
    public void SetEndPos(Vector3 end) { }
    public void CalDealDir() { }
}
