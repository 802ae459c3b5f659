/*
 * Checks the skill tables by following effect texts to their rows and comparing times. Run goes
 * through skills, hits, bullets and repeated casts, and leaves the states and their four effect
 * tables to the method States. Effect texts from these tables are handed to Text with the kinds
 * allowed at that spot, which looks the row up at once instead of building an index. End works out
 * when a skill's last effect begins, so that Run can demand a longer duration.
 */
using System.Text.RegularExpressions;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Skills reach somebody, do something, and last until it has happened.</summary>
static partial class SkillChecks
{
    /// <summary>
    /// The words before "-" in the tables, which must match letter for letter. They have to stay
    /// constants, because Text uses them as cases of its switch.
    /// </summary>
    const string buff = "加状态", action = "动作", hit = "伤害", bullet = "子弹", persist = "持续施法";
    static readonly string[] anything = [action, hit, bullet, persist, buff];

    public static void Run()
    {
        foreach (var level in TableManager.sTableSkillLevel.AllSkillLevelRecord) Points(level.SkillID, TableManager.sTableSkill.AllSkillRecord, skill => skill.SkillID, $"skill group {level.SkillGroupID}");
        foreach (var skill in TableManager.sTableSkill.AllSkillRecord)
        {
            var what = $"skill {skill.SkillID}";
            bool passive = skill.SkillType == (uint)ESkillType.PassiveSkill;
            Must(Target().IsMatch(skill.SkillTarget), $"{what} has no sound target: {skill.SkillTarget}");
            // Only a power skill is refused an empty target, which the pattern above lets through.
            Must(skill.SkillType != (uint)ESkillType.PowerSkill || skill.SkillTarget != "", what + " is called without a target, so it must choose one");
            Text(skill.SkillAction, what, [action]);
            // A talent is held to states, another skill may use the five kinds.
            foreach (var effect in skill.SkillEffectArray) Text(effect, what, passive ? [buff] : anything);
            // Finds the states by writing the text that would name them, such as "加状态-12". A
            // number without a state matches nothing here and is left to Text above.
            foreach (var state in TableManager.sTableState.AllStateRecord.Where(state => skill.SkillEffectArray.Contains($"{buff}-{state.StateID}")))
            {
                // Both sides must agree: time 0 with a talent, another time with any other skill.
                Must(state.StateLastTime == 0 == passive, $"{what}: state {state.StateID} must last for ever with a talent, and end with anything else");
                // The state has to end before the trigger may come again, so equal times fail.
                Must(skill.SkillType != (uint)ESkillType.InterTrigger || state.StateLastTime < skill.SkillCD, $"{what}: state {state.StateID} outlasts its pause");
            }
            // Talents have no cast to time. For the others the comparison is strict: a skill
            // lasting 1800 fails if its last effect begins at 1800.
            if (!passive) Must(skill.LockTime > 0 && skill.SkillLastTime > End(skill), what + " ends before its effect");
        }
        foreach (var row in TableManager.sTableSkillEffectHitValue.AllSkillEffectHitValueRecord)
        {
            Must(row.HitType is 1 or 2, $"hit {row.SkillEffectName} neither hurts nor cures");
            Text(row.TriggerKillEffect, $"hit {row.SkillEffectName}", anything);
        }
        foreach (var row in TableManager.sTableSkillEffectBullet.AllSkillEffectBulletRecord)
        {
            Must(row is { FirePos: 1 or 2, FlyMode: 1 or 2, TargetPosMode: 0 or 1, FlySpeed: > 0, TriggerEffect.Count: > 0 }, $"bullet {row.SkillEffectName} never lands or does nothing");
            // TargetPosMode 0 narrows a bullet to hits and states; mode 1 leaves the choice open.
            foreach (var effect in row.TriggerEffect) Text(effect, $"bullet {row.SkillEffectName}", row.TargetPosMode == 0 ? [hit, buff] : anything);
        }
        foreach (var row in TableManager.sTableSkillEffectPersisit.AllSkillEffectPersistRecord)
        {
            Must(row is { TriggerTimeBlank: > 0, TriggerTimes: > 0 }, $"repeated cast {row.SkillEffectName} never happens");
            foreach (var effect in row.TriggerEffectArray) Text(effect, $"repeated cast {row.SkillEffectName}", anything);
        }
        States();
    }

    static void States()
    {
        // The numbers of the four tables go into one list, because a state refers to an effect by
        // number without naming its table. The same list serves to find repeats and to test the
        // references.
        var effects = new[]
        {
            TableManager.sTableStateEffectControl.AllStateEffectControlRecord.Select(row => row.StateControlID),
            TableManager.sTableStateEffectAttrChange.AllStateEffectAttrChangeRecord.Select(row => row.StateAttrChangeID),
            TableManager.sTableStateEffectInterTrigger.AllStateEffectInterTriggerRecord.Select(row => row.StateInterTriggerID),
            TableManager.sTableStateEffectConditionTrigger.AllStateEffectConditionTriggerRecord.Select(row => row.StateConditionTriggerID)
        }.SelectMany(ids => ids).ToList();
        foreach (var twice in effects.CountBy(id => id).Where(id => id.Value > 1)) Must(false, $"two effects of states have the number {twice.Key}");
        // The count is needed besides TrueForAll, which is true for an empty list.
        foreach (var state in TableManager.sTableState.AllStateRecord)
            Must(state.StateEffectArray.Count > 0 && state.StateEffectArray.TrueForAll(effects.Contains), $"state {state.StateID} does nothing that exists");
        foreach (var row in TableManager.sTableStateEffectControl.AllStateEffectControlRecord) Must(row.ControlType == 2, $"state effect {row.StateControlID}: only stunning works");
        // Triggered effects, here and in the loop below, may only be hits; an empty text passes.
        foreach (var row in TableManager.sTableStateEffectInterTrigger.AllStateEffectInterTriggerRecord) Text(row.TriggerFunc, $"state effect {row.StateInterTriggerID}", [hit]);
        foreach (var row in TableManager.sTableStateEffectConditionTrigger.AllStateEffectConditionTriggerRecord)
        {
            Must(row is { ConditionType: 303, TriggerEffectTarget: 1 or 2 }, $"state effect {row.StateConditionTriggerID} waits for what never happens");
            Text(row.TriggerFunc, $"state effect {row.StateConditionTriggerID}", [hit]);
        }
        foreach (var row in TableManager.sTableStateEffectAttrChange.AllStateEffectAttrChangeRecord)
            foreach (var change in row.AttrChangeArray) Must(Change().IsMatch(change), $"state effect {row.StateAttrChangeID}: {change} is no change of an attribute");
    }

    /// <summary>A kind word, "-" and a row of that kind; nothing is allowed.</summary>
    static void Text(string effect, string from, string[] kinds)
    {
        if (effect == "") return;
        // The pattern wants exactly two parts, so a second "-" fails. Because kinds is tested
        // before the switch, its last arm is reached for states alone. A new word in anything
        // needs an arm of its own, or it would be sought among the states.
        Must(effect.Split('-') is [var kind, var name] && kinds.Contains(kind) && kind switch
        {
            action => TableManager.sTableSkillEffectAction.AllSkillEffectActionRecord.Exists(row => row.SkillEffectName == name),
            hit => TableManager.sTableSkillEffectHitValue.AllSkillEffectHitValueRecord.Exists(row => row.SkillEffectName == name),
            bullet => TableManager.sTableSkillEffectBullet.AllSkillEffectBulletRecord.Exists(row => row.SkillEffectName == name),
            persist => TableManager.sTableSkillEffectPersisit.AllSkillEffectPersistRecord.Exists(row => row.SkillEffectName == name),
            _ => TableManager.sTableState.AllStateRecord.Exists(row => row.StateID.ToString() == name)
        }, $"{from} cannot do {effect}");
    }

    /// <summary>When the last thing of a skill begins, in milliseconds.</summary>
    static uint End(RecordSkill skill)
    {
        // Gives null when the skill has no action or an unknown one; its three delays then count
        // as 0.
        var move = TableManager.sTableSkillEffectAction.AllSkillEffectActionRecord.Find(row => skill.SkillAction == $"{action}-{row.SkillEffectName}");
        // The longest delay counts, not their sum: 100, 400, 250 and 0 give 400.
        uint end = new[] { skill.DelayEffectTime, move?.ActionDelayTime ?? 0, move?.EffectDelayTime ?? 0, move?.SoundDelayTime ?? 0 }.Max();
        // The first cast falls on the time found so far, so only the pauses are added: 3 casts
        // with 600 between turn 400 into 1600. Each repeated cast of the skill adds its own.
        foreach (var row in TableManager.sTableSkillEffectPersisit.AllSkillEffectPersistRecord)
            if (skill.SkillEffectArray.Contains($"{persist}-{row.SkillEffectName}")) end += row.TriggerTimeBlank * (row.TriggerTimes - 1);
        return end;
    }

    /// <summary>
    /// The last number may be left out and runs from 0 to 6: "3-2-400-6" passes, "3-2-400-7" and
    /// "1-2-400" fail.
    /// </summary>
    [GeneratedRegex(@"^(|1|[23]-[1-9]\d*-\d+(-[0-6])?)$")] private static partial Regex Target();
    /// <summary>
    /// Attribute, value and an optional third number: "5_-20" and "16_0_0.2" pass, "17_3" fails.
    /// </summary>
    [GeneratedRegex(@"^(3|5|1[0-6])_-?[\d.]+(_-?[\d.]+)?$")] private static partial Regex Change();
}
