using Orvelund.Engine;
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>
/// Keeps the older skills, which play along a timeline. Fights never use them: theirs are in <see cref="SkillDataManager"/>
/// and run as <see cref="SkillInst"/>. The game ships no rows of this kind; whoever brings some to the <see cref="RowStore"/>
/// calls <see cref="LoadAll"/> and plays them with <see cref="SkillInstance"/>.
/// </summary>
public sealed class SkillSystem : GameSystemBase
{
    public static SkillSystem Instance => App.Current.Single<SkillSystem>();

    readonly Dictionary<uint, SkillRecordData> mSkillDic = [];
    readonly Dictionary<uint, SkillConfigData> mSkillCfgDic = [];

    public SkillRecordData? GetSkillRecordData(uint recordID) => mSkillDic.GetValueOrDefault(recordID);
    public SkillConfigData? GetSkillCfgData(uint cfgID) => mSkillCfgDic.GetValueOrDefault(cfgID);

    public override void AddAllEvents()
    {
        base.AddAllEvents();
        Listen(EventEnum.AllTextDataLoadFinish, _ => LoadAll());
    }
    public override void SysFinalize()
    {
        base.SysFinalize();
        mSkillDic.Clear();
        mSkillCfgDic.Clear();
    }

    /// <summary>Makes all skills anew from the rows that are there.</summary>
    public void LoadAll()
    {
        mSkillDic.Clear();
        mSkillCfgDic.Clear();
        foreach (var row in RowStore.Instance.All<SkillBaseRecord>()) mSkillDic[row.wdID] = new(row);
        foreach (var row in RowStore.Instance.All<SkillConfigRecord>()) mSkillCfgDic[row.mSkillCfgID] = new(row);
    }
}
