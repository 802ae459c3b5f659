/*
 * Launches one flying effect for a cast. DoEffectAll settles where the flight ends, creates the
 * effect, takes the start from the caster's figure and sets the path. It then hands everything to
 * a SkillBindObjBullet, which applies the hits on arrival.
 */
using System.Numerics;

namespace Orvelund.Game;

/// <summary>Something flies from the caster to a target, or to the middle of the other side.</summary>
public sealed class SkillEffectDataBullet(RecordSkillEffectBullet record) : ISkillEffectData
{
    public void DoEffectAll(SkillInst inst)
    {
        var caster = inst.OwnerChar;
        Character? target = null;
        Vector3 end;
        // Mode 0 aims at the first target only, and without one nothing flies. Mode 1 takes just X
        // from the other team and leaves target null, so the bullet has the cast choose its
        // targets on landing.
        if (record.TargetPosMode == 0)
        {
            if (inst.GetAllAttackList() is not [var first, ..]) return;
            target = first;
            end = target.PropPosition;
        }
        else if (record.TargetPosMode == 1 && caster.GetOppositeTeam() is { } team) end = caster.PropPosition with { X = team.GetTeamPosCenterX() };
        else return;
        // Created only after the aim is settled, so that no effect is left behind without a
        // flight.
        if (EffectSystem.Instance.CreateEffect(record.FlyEffectID) is not EffectObjectMove effect) return;

        bool thrown = record.FirePos == 2;
        var start = thrown ? caster.GetAvatarObj.GetShouLeiPos() : caster.GetAvatarObj.GetGunPos();
        if (start == default) start = caster.PropPosition + Vector3.UnitY;                               // this figure has no muzzle
        end.Y = thrown ? caster.PropPosition.Y : start.Y;                        // thrown to the feet, shot level
        // An arc stops 1.5 short of its aim but covers at least 0.5: from 2 to 10 it lands at 8.5,
        // from 10 to 9 at 9.5.
        if (record.FlyMode == 2) end.X = Landing(start.X, end.X);

        effect.PropPosition = start;
        effect.SetStartPos(start);
        effect.SetEndPos(end);
        effect.CalDealDir();
        // An effect that brings its own way of moving keeps it.
        effect.PropEffectMoveMode ??= _Mode(start, end);
        var bullet = new SkillBindObjBullet(inst, record, effect, target);
        effect.PropSkillBindObj = bullet;
        bullet.StartBindEffect();
    }

    /// <summary>Where something thrown touches the ground: it rolls the rest of the way.</summary>
    public static float Landing(float from, float to) => from + MathF.CopySign(MathF.Max(0.5f, MathF.Abs(to - from) - 1.5f), to - from);

    IEffectMoveMode _Mode(Vector3 start, Vector3 end)
    {
        var way = end - start;
        // Normalizing a way of length zero would give NaN, so a fixed direction stands in.
        var direction = way == default ? Vector3.UnitX : Vector3.Normalize(way);
        if (record.FlyMode == 1) return new EffectMoveLine { MoveSpeed = record.FlySpeed, MoveDir = direction, MaxMoveDis = record.FlyRange };
        if (record.FlyMode != 2) return new EffectMoveStatic();
        var arc = new EffectMoveParabola
        {
            MoveSpeed = record.FlySpeed,
            MoveDir = direction,
            StartPos = start,
            PropEndPos = end,
            MaxMoveDis = MathF.Abs(end.X - start.X),
        };
        arc.InitParam();
        return arc;
    }
}
