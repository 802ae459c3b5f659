/*
 * Turns the event text of one skill record into a list of events in order of their start. The
 * constructor splits the text, _AddEvtToSequene chooses event class and row type by the type
 * number, and _Add looks up the row and appends the event with its repeats. Sorting comes last, so
 * indexes for GetEvent follow time and not the text.
 */
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>The timeline of an older skill: its events by the time at which they start.</summary>
public sealed class SkillConfigData
{
    readonly SkillConfigRecord mSkillCfgRecord;
    readonly List<SkillEvtBase> mSkillEventList = [];

    public SkillConfigData(SkillConfigRecord record)
    {
        mSkillCfgRecord = record;
        // "0-1-5;300-5-7" gives animation row 5 at 0 ms and damage row 7 at 300 ms; a piece that
        // is not three numbers is skipped without a log.
        foreach (var piece in record.mSkillCfgEvts.Split(';'))
            if (SkillText.Numbers<uint>(piece, '-') is [{ } start, { } type, { } id]) _AddEvtToSequene(start, (ESkillEventType)type, id);
        mSkillEventList = [.. mSkillEventList.OrderBy(evt => evt.GetStartTimePos())];                    // those of the same time keep their order
    }

    public bool IsEffectByScale() => mSkillCfgRecord.mIsEffectByScale == 1;
    public SkillEvtBase GetEvent(int index) => mSkillEventList[index];
    public int GetEventCount() => mSkillEventList.Count;

    void _AddEvtToSequene(uint start, ESkillEventType type, uint id)
    {
        switch (type)
        {
            case ESkillEventType.ESET_Animation: _Add<SkillEvtAniRecord>(id, row => new SkillEvtAnimation(row, start)); break;
            case ESkillEventType.ESET_Effect: _Add<SkillEvtEffectRecord>(id, row => new SkillEvtEffect(row, start, ESkillEffectFlag.EType_Common)); break;
            case ESkillEventType.ESET_TeammateEffect: _Add<SkillEvtEffectRecord>(id, row => new SkillEvtEffect(row, start, ESkillEffectFlag.EType_Teammate)); break;
            case ESkillEventType.ESET_EnemyEffect: _Add<SkillEvtEffectRecord>(id, row => new SkillEvtEffect(row, start, ESkillEffectFlag.EType_Enemy)); break;
            case ESkillEventType.ESET_Sound: _Add<SkillEvtSoundRecord>(id, row => new SkillEvtSound(row, start)); break;
            case ESkillEventType.ESET_Control: _Add<SkillEvtCtrlRecord>(id, row => new SkillEvtControl(row, start)); break;
            case ESkillEventType.ESET_Damage: _Add<SkillEvtDamageRecord>(id, row => new SkillEvtDamage(row, start)); break;
            default: LoggerHelper.Error($"技能 {mSkillCfgRecord.mSkillCfgID} 的事件类型未知： {type}"); break;
        }
    }

    void _Add<T>(uint id, Func<T, SkillEvtBase> make) where T : ByteRow
    {
        // A missing row costs only this event; the rest of the timeline is still built.
        if (RowStore.Instance.Find<T>(id) is not { } row) { LoggerHelper.Error($"技能 {mSkillCfgRecord.mSkillCfgID} 的事件没有数据： {typeof(T).Name} {id}"); return; }
        var evt = make(row);
        // A looping blow then adds its followers: start 300, loop time 200 and count 2 give blows
        // at 300, 500 and 700.
        mSkillEventList.Add(evt);
        while ((evt = (evt as SkillEvtDamage)?.GetNextLoop()) != null) mSkillEventList.Add(evt);
    }
}
