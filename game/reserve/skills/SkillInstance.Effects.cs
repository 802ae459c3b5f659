/*
 * Creates the effects of a skill and follows them until they end. _HandleEffectEvent mounts,
 * places or launches a new effect and files it in mHasEffectGroup. _UpdateEffects then tests the
 * flying ones against people, floor and distance, and reports touches through the effect's own
 * callback, which is _OnSkillCollider. As effect objects are used again, _UpdateEffects and
 * _StopEffects look at IsOurs before they touch one.
 */
using System.Numerics;

namespace Orvelund.Game;

// Effects that hang on the owner, stand somewhere, or fly and touch whoever is on their way.
partial class SkillInstance
{
    const float cBareFloor = 0.3f;                         // the height of effects where no room has a floor

    /// <summary>An effect that this use has called. Once it has ended by itself the same object may serve others.</summary>
    sealed class Called(EffectObjectBase effect, SkillEvtEffect evt, float yaw)
    {
        /// <summary>
        /// Kept from the moment of the call; once the object carries another id, IsOurs turns false
        /// and the entry is dropped.
        /// </summary>
        readonly uint id = effect.PropEffectInstID;
        public EffectObjectBase Effect => effect;
        public SkillEvtEffect Event => evt;
        public float Yaw => yaw;
        public readonly Vector3 Start = effect.PropPosition;
        public readonly HashSet<Character> Met = [];
        public bool IsOurs => effect.PropEffectInstID == id;
    }
    readonly List<Called> mHasEffectGroup = [];

    void _HandleEffectEvent(SkillEvtEffect evt)
    {
        // An owner counts as own side unless it is a FighterActor that is not the main role. The
        // own side skips enemy effects, the other side skips teammate effects, and common ones
        // pass for both.
        bool isOwn = mSkillOwner is not FighterActor { IsSelfMainRole: false };
        if (evt.PropEffectFlag == (isOwn ? ESkillEffectFlag.EType_Enemy : ESkillEffectFlag.EType_Teammate) || mSkillOwner!.GetAvatarObj.PropTransform == null)
            return;
        if (EffectSystem.Instance.CreateEffect(evt.GetUseEffectID()) is not { } effect) return;
        effect.PropEffectColFunc = _OnSkillCollider;
        var (place, yaw) = _Reference();
        if (effect is EffectObjectMount mount) mount.SetMountCharacter(mSkillOwner);
        if (effect is EffectObjectMove move)
        {
            var offset = _Turned(evt.GetEffectOffSet(), yaw);
            // Flight starts half a unit above the reference place; only the offset of a standing
            // effect is stretched by mSkillRange.
            if (evt.IsFlyEffect()) _Launch(move, evt, place + offset + new Vector3(0, 0.5f, 0), yaw + evt.GetFlyAngle());
            else _Put(move, evt, place + offset * mSkillRange);
        }
        // Must come after placing, because Called reads its Start from the effect's position, and
        // the flown distance is measured from there.
        mHasEffectGroup.Add(new(effect, evt, yaw + evt.GetFlyAngle()));
    }

    static float? _FloorAt(Vector3 place) => ConstructionSystem.Instance.GetConstructionGrid()?.WorldPointToGridCell(place)?.CellUsePosition.Y;

    static void _Put(EffectObjectMove effect, SkillEvtEffect evt, Vector3 place)
    {
        // Without a grid cell the whole sum is null and cBareFloor is used alone: floor 2 and
        // height 0.5 give 2.5, no cell gives 0.3.
        effect.PropPosition = place with { Y = _FloorAt(place) + evt.GetFlyHeight() ?? cBareFloor };
        effect.PropEffectMoveMode ??= new EffectMoveStatic();
    }

    static void _Launch(EffectObjectMove effect, SkillEvtEffect evt, Vector3 start, float yaw)
    {
        var way = _Ahead(yaw);
        var end = start + way * evt.GetFlyMaxDis();
        effect.PropPosition = start;
        effect.SetStartPos(start);
        effect.SetEndPos(end);
        effect.CalDealDir();
        // A move mode the effect already has is kept; a trail that is neither line nor parabola
        // stays at the start.
        effect.PropEffectMoveMode ??= evt.PropTrail switch
        {
            ETrailShape.EType_StraightLine => new EffectMoveLine { MoveSpeed = evt.GetFlySpeed(), MoveDir = way, MaxMoveDis = evt.GetFlyMaxDis() },
            ETrailShape.EType_Parabola => _Arc(evt, start, end, way),
            _ => new EffectMoveStatic()
        };
    }
    static EffectMoveParabola _Arc(SkillEvtEffect evt, Vector3 start, Vector3 end, Vector3 way)
    {
        // The arc aims at the floor under its end, or at height 0 where there is no cell.
        var arc = new EffectMoveParabola
        {
            MoveSpeed = evt.GetFlySpeed(),
            MoveDir = way,
            MaxMoveDis = evt.GetFlyMaxDis(),
            StartPos = start,
            PropEndPos = end with { Y = _FloorAt(end) ?? 0 }
        };
        arc.InitParam();
        return arc;
    }

    /// <summary>What flies touches people, the ground, or its end.</summary>
    void _UpdateEffects()
    {
        mHasEffectGroup.RemoveAll(static called => !called.IsOurs);
        // Walks over a copy, since the callback and _Remove take entries out of the list
        // meanwhile.
        foreach (var called in mHasEffectGroup.ToArray())
        {
            var (evt, at) = (called.Event, called.Effect.PropPosition);
            if (!evt.IsFlyEffect() || called.Effect is not EffectObjectMove) continue;
            float scale = evt.GetTimeChangedScale(mSkillRechargeTime);
            // Met.Add is false the second time, so one effect reports each person once, however
            // long they stay inside.
            foreach (var who in _GetAllCharIn(evt.PropColShape, at, called.Yaw, evt.PropColPara1 * scale, evt.PropColPara2 * scale))
                if (who != mSkillOwner && called.Met.Add(who)) called.Effect.PropEffectColFunc?.Invoke(called.Effect, who, at);
            // The ground is reported as null and the callback removes the effect; one that only
            // reaches its greatest distance goes without a report.
            if (at.Y <= (_FloorAt(at) ?? 0)) called.Effect.PropEffectColFunc?.Invoke(called.Effect, null, at);
            else if (MathTools.CalDistanceNoY(called.Start, at) >= evt.GetFlyMaxDis()) _Remove(called.Effect);
        }
    }

    void _Remove(EffectObjectBase effect)
    {
        EffectSystem.Instance.RemoveEffect(effect);
        RemoveEffectGroup(effect);
    }
    /// <summary>This use has nothing more to do with it.</summary>
    public void RemoveEffectGroup(EffectObjectBase effectObj) => mHasEffectGroup.RemoveAll(called => called.Effect == effectObj);

    /// <summary>
    /// Those the predicate refuses play on and stay listed; the accepted and the outdated ones
    /// leave the list.
    /// </summary>
    void _StopEffects(Func<SkillEvtEffect, bool> which)
    {
        foreach (var called in mHasEffectGroup) if (called.IsOurs && which(called.Event)) called.Effect.StopEffect();
        mHasEffectGroup.RemoveAll(called => !called.IsOurs || which(called.Event));
    }
}
