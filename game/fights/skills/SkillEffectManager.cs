/*
 * Maps effect texts to shared effect objects and runs them for casts and buffs. SkillDataManager
 * calls LoadAllSkillEffectData once the tables are there, which fills the dictionary ahead of use;
 * a text not met then is parsed when first needed. The Do methods look a text up and pass the cast
 * or buff on to the effect, so the effect objects must keep nothing that belongs to a single use.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Turns effect texts of the tables ("伤害-swing") into effects, each text once, and runs them.</summary>
public sealed class SkillEffectManager
{
    readonly Dictionary<string, ISkillEffectData?> sSkillEffectDic = [];

    /// <summary>Reads all texts at the start, so that a mistake shows in the log and not in a fight.</summary>
    public static void LoadAllSkillEffectData()
    {
        foreach (var row in TableManager.sTableSkill.AllSkillRecord)
        {
            // Many texts may repeat between rows; the dictionary makes the second meeting a mere
            // lookup.
            if (row.SkillAction != "") TryGetSkillEffect(row.SkillAction);
            _Load(row.SkillEffectArray);
        }
        foreach (var row in TableManager.sTableSkillEffectBullet.AllSkillEffectBulletRecord) _Load(row.TriggerEffect);
        foreach (var row in TableManager.sTableSkillEffectPersisit.AllSkillEffectPersistRecord) _Load(row.TriggerEffectArray);
    }
    static void _Load(List<string> texts) { foreach (var text in texts) TryGetSkillEffect(text); }

    /// <summary>Nothing for a text that no kind understands; that is logged once.</summary>
    public static ISkillEffectData? TryGetSkillEffect(string text)
    {
        var known = App.Current.Single<SkillEffectManager>().sSkillEffectDic;
        // Null is stored too, which keeps a bad text from being parsed and logged at each use.
        return known.TryGetValue(text, out var effect) ? effect : known[text] = _Parse(text);
    }

    static ISkillEffectData? _Parse(string text)
    {
        // "伤害-swing" gives "伤害", which means HitValue, and "swing", the key of the row in that
        // table.
        var parts = text.Split('-');
        var type = GetSkillEffectType(parts[0]);
        // The kind is checked before the number of parts, because the message for a wrong number
        // depends on it.
        if (type == ESkillEffectType.None) { LoggerHelper.Error("解析技能效果类型错误，字符串：" + parts[0]); return null; }
        // Exactly one hyphen is allowed: "伤害-a-b" has three parts and is refused, so keys can't
        // contain one.
        if (parts.Length != 2) { LoggerHelper.Error(_Wrong(type) + text); return null; }
        // A key without a row gives null. The last arm takes whatever is left, at present only
        // AddBuff, whose second part is the buff's id; a new kind needs an arm of its own or it
        // would become a buff.
        return type switch
        {
            ESkillEffectType.Action => TableHelper.GetSkillEffectAction(parts[1]) is { } row ? new SkillEffectDataAction(row) : null,
            ESkillEffectType.HitValue => TableHelper.GetSkillEffectHitValue(parts[1]) is { } row ? new SkillEffectDataHitValue(row) : null,
            ESkillEffectType.Bullet => TableHelper.GetSkillEffectBullet(parts[1]) is { } row ? new SkillEffectDataBullet(row) : null,
            ESkillEffectType.Persist => TableHelper.GetSkillEffectPersist(parts[1]) is { } row ? new SkillEffectDataPersist(row) : null,
            _ => new SkillEffectDataAddState(ConvertTools.StrToUint(parts[1], false)),
        };
    }

    /// <summary>
    /// The words must match exactly, without spaces around them, or the text counts as unknown.
    /// </summary>
    public static ESkillEffectType GetSkillEffectType(string word) => word switch
    {
        "动作" => ESkillEffectType.Action,
        "伤害" => ESkillEffectType.HitValue,
        "子弹" => ESkillEffectType.Bullet,
        "持续施法" => ESkillEffectType.Persist,
        "加状态" => ESkillEffectType.AddBuff,
        _ => ESkillEffectType.None,
    };
    static string _Wrong(ESkillEffectType type) => type switch
    {
        ESkillEffectType.Action => "技能动画数据解析错误，字符串：",
        ESkillEffectType.HitValue => "技能效果伤害计算数据解析错误，字符串：",
        ESkillEffectType.Bullet => "技能效果子弹数据解析错误，字符串：",
        ESkillEffectType.Persist => "技能效果持续施法数据解析错误，字符串：",
        _ => "技能效果加状态数据解析错误，字符串：",
    };

    /// <summary>
    /// An empty text means no effect and is never looked up. A kind that doesn't implement the
    /// method called falls back on the empty one of ISkillEffectData, so a bullet does nothing when
    /// a buff runs it.
    /// </summary>
    public static void DoEffect(SkillInst inst, string text) { if (text != "") TryGetSkillEffect(text)?.DoEffectAll(inst); }
    public static void DoEffectToCharacter(string text, SkillInst inst, Character target)
    {
        if (text != "") TryGetSkillEffect(text)?.DoEffectToCharacter(inst, target);
    }
    public static void DoEffectByState(StateData state, string text) { if (text != "") TryGetSkillEffect(text)?.DoEffectByState(state); }
    public static void DoEffectToCharacterByState(string text, StateData state, Character target)
    {
        if (text != "") TryGetSkillEffect(text)?.DoEffectToCharacterByState(state, target);
    }
}
