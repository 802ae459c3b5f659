/*
 * Checks the sounds and effects that the game asks for itself and those that the tables of
 * actions, hits, states and bullets name. Each effect id ends up in Is, mostly by way of Worn,
 * which fixes the answer to whether it hangs on somebody. The tables must be loaded before Run, as
 * it reads them directly.
 */
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>What flies is free, what is worn hangs on somebody, and whatever nobody ends, ends by itself.</summary>
static class EffectChecks
{
    const uint levelUp = 20;
    static readonly uint[] sounds = [1, 1001, 1002, 1003, 1010, 1011, 1012, 1021, 1022, 1031, 1041, 1042, 1100, 1101, 1102, 1103, 1104, 1105];

    public static void Run()
    {
        foreach (uint id in sounds) Must(TableManager.sTableAllSound.AllSoundRecord.Exists(row => row.SoundID == id), $"the game asks for sound {id}");
        foreach (var twice in TableManager.sTableAllEffect.AllEffectRecord.CountBy(row => row.EffectResName).Where(name => name.Value > 1)) Must(false, $"two effects use {twice.Key}");
        Worn(levelUp, "the game");
        foreach (var row in TableManager.sTableSkillEffectAction.AllSkillEffectActionRecord)
        {
            foreach (uint effect in Numbers(row.EffectIDStr)) Worn(effect, $"action {row.SkillEffectName}");
            Points(row.SoundID, TableManager.sTableAllSound.AllSoundRecord, sound => sound.SoundID, $"action {row.SkillEffectName}");
        }
        foreach (var row in TableManager.sTableSkillEffectHitValue.AllSkillEffectHitValueRecord) Worn(row.BeHitEffectID, $"hit {row.SkillEffectName}");
        // The lasting time isn't asked for here, so an effect with EffectLastTime 0 passes for a
        // state but fails for an action or a hit.
        foreach (var row in TableManager.sTableState.AllStateRecord) Worn(row.EffectID, $"state {row.StateID}", ends: false);
        foreach (var row in TableManager.sTableSkillEffectBullet.AllSkillEffectBulletRecord)
        {
            // A bullet's two effects must both have slot 0, but only the one at the target must
            // have a lasting time of its own.
            Is(row.FlyEffectID, worn: false, ends: false, $"bullet {row.SkillEffectName}");
            Is(row.TargetPosEffect, worn: false, ends: true, $"bullet {row.SkillEffectName}");
        }
    }

    static void Worn(uint id, string from, bool ends = true) => Is(id, worn: true, ends, from);

    static void Is(uint id, bool worn, bool ends, string from)
    {
        if (id == 0) return;
        var effect = TableManager.sTableAllEffect.AllEffectRecord.Find(row => row.EffectID == id);
        // The comparison reads as (EffectSlot != 0) == worn, so slot 3 passes when worn is true
        // and fails when it is false. An id without a row fails first, before its fields are read.
        Must(effect != null && effect.EffectSlot != 0 == worn && (!ends || effect.EffectLastTime > 0), $"{from} needs effect {id} to exist{(worn ? ", to hang on somebody" : ", to be free")}{(ends ? " and to end" : "")}");
    }
}
