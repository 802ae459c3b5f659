/*
 * Checks skills, their effects and the states they leave, following the references between the
 * tables. The fields gather the known names per effect kind and the visual effects by number
 * before Run starts. Run tests the states and effects first and then goes through the skills,
 * where it also compares the timing. References written as text pass through Effect, which uses
 * Row to take the name out, and visual effects pass through Shown. Both report to Must with the
 * place of the row that made the reference.
 */
using System.Text.RegularExpressions;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Skills, what they do, and the states they leave. Effect texts are a kind, "-" and a row: "伤害-swing".</summary>
sealed partial class SkillCheck(Action<string> mistake) : Check(mistake)
{
    const ESkillEffectType hit = ESkillEffectType.HitValue, state = ESkillEffectType.AddBuff;
    /// <summary>
    /// The names that may follow "-", for each kind. States are listed by their number as text, so
    /// that Effect can treat the five kinds alike. A kind without an entry here is refused.
    /// </summary>
    readonly Dictionary<ESkillEffectType, HashSet<string>> rows = new()
    {
        [ESkillEffectType.Action] = Ids(sTableSkillEffectAction.AllSkillEffectActionRecord, row => row.SkillEffectName),
        [hit] = Ids(sTableSkillEffectHitValue.AllSkillEffectHitValueRecord, row => row.SkillEffectName),
        [ESkillEffectType.Bullet] = Ids(sTableSkillEffectBullet.AllSkillEffectBulletRecord, row => row.SkillEffectName),
        [ESkillEffectType.Persist] = Ids(sTableSkillEffectPersisit.AllSkillEffectPersistRecord, row => row.SkillEffectName),
        [state] = Ids(sTableState.AllStateRecord, row => row.StateID.ToString())
    };
    /// <summary>
    /// ToDictionary throws on a repeated EffectID, already while the object is being built.
    /// </summary>
    readonly Dictionary<uint, RecordEffect> effects = sTableAllEffect.AllEffectRecord.ToDictionary(row => row.EffectID);

    public override void Run()
    {
        // Row accepts exactly two parts, so a name with "-" in it could not be found by any
        // reference.
        foreach (var (kind, names) in rows) foreach (var name in names) Must(!name.Contains('-'), $"{kind}, {name}", "a name has no '-'");
        States();
        Effects();
        var actions = sTableSkillEffectAction.AllSkillEffectActionRecord.ToDictionary(row => row.SkillEffectName);
        var persists = sTableSkillEffectPersisit.AllSkillEffectPersistRecord.ToDictionary(row => row.SkillEffectName);
        var states = sTableState.AllStateRecord.ToDictionary(row => row.StateID.ToString());
        foreach (var row in sTableSkillLevel.AllSkillLevelRecord)
            Must(sTableSkill.AllSkillRecord.Exists(skill => skill.SkillID == row.SkillID),
                $"SkillLevel, {row.SkillGroupID}", $"there is no skill {row.SkillID}");
        foreach (var skill in sTableSkill.AllSkillRecord)
        {
            var place = $"Skill, row {skill.SkillID}";
            var type = (ESkillType)skill.SkillType;
            bool passive = type == ESkillType.PassiveSkill;
            Effect(skill.SkillAction, place);
            // A talent may only leave states; other skills may use each kind in rows.
            foreach (var effect in skill.SkillEffectArray) if (passive) Effect(effect, place, state); else Effect(effect, place);
            Must(Target().IsMatch(skill.SkillTarget), place, $"'{skill.SkillTarget}' is no target");
            Must(type != ESkillType.PowerSkill || skill.SkillTarget != "", place, "nobody aims a power skill: it wants a target");
            // Picks the states this skill leaves. Row gives an empty text for effects of other
            // kinds, the lookup then gives null, and OfType drops it.
            foreach (var left in skill.SkillEffectArray.Select(effect => states.GetValueOrDefault(Row(effect, state))).OfType<RecordState>())
            {
                // Reads as (time is 0) equals passive: a talent's state has time 0 and stays, any
                // other skill's state needs a time.
                Must(left.StateLastTime == 0 == passive, place, $"state {left.StateID} should {(passive ? "stay" : "end")}");
                // The state must be gone before the next trigger: with a SkillCD of 3000, 2999
                // passes and 3000 fails.
                Must(type != ESkillType.InterTrigger || left.StateLastTime < skill.SkillCD, place,
                    $"state {left.StateID} lasts longer than the wait for the next one");
            }
            // The timing below concerns skills that are cast, so talents stop here.
            if (passive) continue;
            // The last part of the text is the name. An empty or unknown action gives null, and
            // its delays count as 0.
            var action = actions.GetValueOrDefault(skill.SkillAction.Split('-')[^1]);
            // The delays run side by side, so the longest counts and not the sum: 200, 300, 0 and
            // 100 give 300.
            uint late = new[] { skill.DelayEffectTime, action?.ActionDelayTime ?? 0, action?.EffectDelayTime ?? 0, action?.SoundDelayTime ?? 0 }.Max();
            // A repeated cast adds the pauses between its first and last time: 4 times with 500
            // between add 1500. Several such effects add up.
            foreach (var effect in skill.SkillEffectArray)
                if (persists.TryGetValue(Row(effect, ESkillEffectType.Persist), out var repeated))
                    late += repeated.TriggerTimeBlank * (repeated.TriggerTimes - 1);
            // Ending exactly with the last effect is too early: 1800 against 1800 fails, 1801
            // passes.
            Must(skill.SkillLastTime > late && skill.LockTime > 0, place, $"it ends after {skill.SkillLastTime} ms, its last effect comes after {late}");
        }
    }

    void States()
    {
        var parts = new Dictionary<uint, string>();                      // four tables share their numbers
        // A state names its parts by number alone, so a number must be unique across the four
        // tables. The message may read parts[id] because TryAdd has run by then; for a repeat it
        // names the table that came first.
        foreach (var (id, table) in sTableStateEffectControl.AllStateEffectControlRecord.Select(row => (row.StateControlID, "StateEffectControl"))
            .Concat(sTableStateEffectAttrChange.AllStateEffectAttrChangeRecord.Select(row => (row.StateAttrChangeID, "StateEffectAttributeChange")))
            .Concat(sTableStateEffectInterTrigger.AllStateEffectInterTriggerRecord.Select(row => (row.StateInterTriggerID, "StateEffectInterTrigger")))
            .Concat(sTableStateEffectConditionTrigger.AllStateEffectConditionTriggerRecord
                .Select(row => (row.StateConditionTriggerID, "StateEffectConditionTrigger"))))
            Must(parts.TryAdd(id, table), $"{table}, row {id}", $"{parts[id]} has the same number");
        foreach (var row in sTableState.AllStateRecord)
        {
            var place = $"State, row {row.StateID}";
            // A state's visual effect may have no duration of its own, hence ends is false.
            if (row.EffectID != 0) Shown(row.EffectID, place, mounted: true, ends: false);
            Must(row.StateEffectArray.Count > 0, place, "it does nothing");
            foreach (uint part in row.StateEffectArray) Must(parts.ContainsKey(part), place, $"there is no effect {part}");
        }
        // What a state triggers must be a hit, or nothing at all, as Effect lets an empty text
        // pass.
        foreach (var row in sTableStateEffectInterTrigger.AllStateEffectInterTriggerRecord)
            Effect(row.TriggerFunc, $"StateEffectInterTrigger, row {row.StateInterTriggerID}", hit);
        foreach (var row in sTableStateEffectConditionTrigger.AllStateEffectConditionTriggerRecord)
        {
            var place = $"StateEffectConditionTrigger, row {row.StateConditionTriggerID}";
            Effect(row.TriggerFunc, place, hit);
            Must((EStateConditionTriggerType)row.ConditionType == EStateConditionTriggerType.Eff_AllDamage && row.TriggerEffectTarget is 1 or 2,
                place, "only being hit (303) starts something, for 1 the other or 2 the owner");
        }
        foreach (var row in sTableStateEffectControl.AllStateEffectControlRecord)
            Must(row.ControlType == 2, $"StateEffectControl, row {row.StateControlID}", "only 2 does something");
        foreach (var row in sTableStateEffectAttrChange.AllStateEffectAttrChangeRecord)
            foreach (var change in row.AttrChangeArray)
                Must(Change().IsMatch(change), $"StateEffectAttributeChange, row {row.StateAttrChangeID}",
                    $"'{change}' should be attribute_value or attribute_value_rate");
    }

    void Effects()
    {
        var sounds = Ids(sTableAllSound.AllSoundRecord, sound => sound.SoundID);
        foreach (var row in sTableSkillEffectAction.AllSkillEffectActionRecord)
        {
            var place = $"SkillEffectAction, {row.SkillEffectName}";
            foreach (uint effect in Numbers(row.EffectIDStr, ';')) Shown(effect, place, mounted: true);
            Known(row.SoundID, sounds, place, "sound");
        }
        foreach (var row in sTableSkillEffectHitValue.AllSkillEffectHitValueRecord)
        {
            var place = $"SkillEffectHitValue, {row.SkillEffectName}";
            if (row.BeHitEffectID != 0) Shown(row.BeHitEffectID, place, mounted: true);
            // No kinds are given, so a kill may start an effect of each kind in rows.
            Effect(row.TriggerKillEffect, place);
            Must(row.HitType is 1 or 2, place, "it neither hurts (1) nor cures (2)");
        }
        foreach (var row in sTableSkillEffectBullet.AllSkillEffectBulletRecord)
        {
            var place = $"SkillEffectBullet, {row.SkillEffectName}";
            // The flying effect stands free of any person and needs no duration, while the one at
            // the target place below must end.
            if (row.FlyEffectID != 0) Shown(row.FlyEffectID, place, mounted: false, ends: false);
            if (row.TargetPosEffect != 0) Shown(row.TargetPosEffect, place, mounted: false);
            Must(row is { FirePos: 1 or 2, FlyMode: 1 or 2, TargetPosMode: 0 or 1, FlySpeed: > 0, TriggerEffect.Count: > 0 },
                place, "it would never arrive or do nothing");
            // With TargetPosMode 0 a bullet may only hit or leave a state; with 1 it may start the
            // other kinds too.
            foreach (var effect in row.TriggerEffect) if (row.TargetPosMode == 0) Effect(effect, place, hit, state); else Effect(effect, place);
        }
        foreach (var row in sTableSkillEffectPersisit.AllSkillEffectPersistRecord)
        {
            var place = $"SkillEffectPersist, {row.SkillEffectName}";
            Must(row.TriggerTimeBlank > 0 && row.TriggerTimes > 0, place, "it would never happen");
            foreach (var effect in row.TriggerEffectArray) Effect(effect, place);
        }
        Shown(20, "AllEffect", mounted: true);                           // somebody has reached a new level
        // Two rows may not share a resource name; the message points at the later row.
        foreach (var twice in effects.Values.GroupBy(effect => effect.EffectResName).Where(same => same.Count() > 1))
            Must(false, $"AllEffect, row {twice.Last().EffectID}", $"{twice.Key} has another row already");
    }

    /// <summary>
    /// Passes when the text is empty, or when its kind has an entry in rows, its name is listed
    /// there and, if kinds are given, the kind is among them. "伤害-swing" therefore needs a hit row
    /// named swing.
    /// </summary>
    void Effect(string text, string place, params ESkillEffectType[] kinds)
    {
        if (text == "") return;
        var kind = SkillEffectManager.GetSkillEffectType(text.Split('-')[0]);
        Must(rows.TryGetValue(kind, out var names) && names.Contains(Row(text, kind)) && (kinds.Length == 0 || kinds.Contains(kind)),
            place, $"'{text}' is no effect{(kinds.Length > 0 ? " that fits here" : "")}");
    }
    /// <summary>"swing" of "伤害-swing"; nothing for a text of another kind.</summary>
    static string Row(string text, ESkillEffectType kind) =>
        text.Split('-') is [var word, var name] && SkillEffectManager.GetSkillEffectType(word) == kind ? name : "";

    /// <summary>
    /// The flag mounted must agree with whether EffectSlot is set, and ends demands a duration
    /// above 0.
    /// </summary>
    void Shown(uint id, string place, bool mounted, bool ends = true)
    {
        // The return matters: the checks below read the record, which is missing here.
        if (!effects.TryGetValue(id, out var effect)) { Must(false, place, $"there is no visual effect {id}"); return; }
        Must(effect.EffectSlot != 0 == mounted, place, $"visual effect {id} should {(mounted ? "have a place on a person" : "stand free")}");
        Must(!ends || effect.EffectLastTime > 0, place, $"visual effect {id} would never end");
    }

    /// <summary>
    /// Empty, 1, or 2 or 3 with two or three numbers: "2-3-500" and "3-1-0-6" pass, "2-0-500" fails
    /// because the second number may not start with 0.
    /// </summary>
    [GeneratedRegex(@"^(|1|[23]-[1-9]\d*-\d+(-[0-6])?)$")] private static partial Regex Target();
    /// <summary>
    /// Only attributes 3, 5 and 10 to 16 are accepted, with a value that may be negative and an
    /// optional rate: "12_-5" and "10_3_0.5" pass, "4_5" fails.
    /// </summary>
    [GeneratedRegex(@"^(3|5|1[0-6])_-?[\d.]+(_-?[\d.]+)?$")] private static partial Regex Change();
}
