/*
 * Keeps the quests that a server has announced, in order of arrival, and two tables of named
 * variables, one for the player and one for the whole server. Messages come in through
 * HanderTaskListCmd and HandlerUpdateTaskVarChangeCmd; the second stores the raw values, renews
 * the description of each quest from the quest data and then raises TaskDataChanged. GetAward and
 * TalkNpcFinishCmd look up the quest data and send a request; they change nothing here.
 */
using Orvelund.Engine;
using static Orvelund.Net.QuestClientCmd;

namespace Orvelund.Game;

/// <summary>
/// Quests that a server drives: it sends their variables, and the player asks it to go on.
/// The game's own tasks live in <see cref="TaskManager"/>.
/// </summary>
public sealed class TaskSystem : GameSystemBase
{
    public static TaskSystem Instance => App.Current.Single<TaskSystem>();

    public const string c_AllVar = "all_var";              // 1024 flags in one variable
    const uint cMainTasks = 1000;                          // quests below this number tell the main story

    /// <summary>
    /// Ordered, because GetMainTaskInfo takes the first match and so depends on the order of
    /// arrival.
    /// </summary>
    readonly OrderedDictionary<uint, stTaskData> mAllTaskDataDic = [];
    readonly Dictionary<string, stTaskDataVar> m_personVarMap = [], m_globalVarMap = [];

    public override void SysFinalize()
    {
        base.SysFinalize();
        ClearTaskMap();
    }
    public override void ClearSysData() => ClearTaskMap();

    // ---- questions
    public stTaskData? GetTaskByID(uint taskId) => mAllTaskDataDic.GetValueOrDefault(taskId);
    public void RemoveTaskMap(uint taskId) => mAllTaskDataDic.Remove(taskId);
    /// <summary>
    /// Empties the quests alone; the player's variables have ClearPersonVar.
    /// </summary>
    public void ClearTaskMap() => mAllTaskDataDic.Clear();
    /// <summary>
    /// A state of 0 or below does not count, such as cUntold (-1) or cFinished (-3). Quest 999 in
    /// state 1 qualifies, quest 1000 does not.
    /// </summary>
    public stTaskData? GetMainTaskInfo() => mAllTaskDataDic.Values.FirstOrDefault(task => task is { TaskID: < cMainTasks, TaskState: > 0 });

    /// <summary>
    /// An unknown name gives 0, just like a variable that is 0; HasPersonValue tells the two apart.
    /// </summary>
    public int GetPersonValue(string name) => m_personVarMap.GetValueOrDefault(name)?.var ?? 0;
    public bool HasPersonValue(string name) => m_personVarMap.ContainsKey(name);
    public void ClearPersonVar() => m_personVarMap.Clear();
    public int GetGlobalValue(string name) => m_globalVarMap.GetValueOrDefault(name)?.var ?? 0;
    public bool IsAllValValueExist() => HasPersonValue(c_AllVar);
    /// <summary>
    /// Reads the bytes, not the number: UpdatePersonVars fills only the bytes of "all_var", so
    /// GetPersonValue gives 0 for it. Without the variable each flag counts as unset.
    /// </summary>
    public bool GetAllValValue(ushort flag) => m_personVarMap.TryGetValue(c_AllVar, out var all) && isSetAllVar(all.value, flag);

    // ---- the server speaks
    public void HanderTaskListCmd(stQuestListClientCmd cmd) { foreach (var quest in cmd.info) mAllTaskDataDic.TryAdd(quest.id, new() { TaskID = quest.id }); }

    public void HandlerUpdateTaskVarChangeCmd(stQuestVarsClientCmd cmd)
    {
        switch ((eQuestVarType)cmd.varType)
        {
            case eQuestVarType.eQuestVarType_quest: UpdateQuestVars(cmd.mQuestId, cmd.vars_list); break;
            case eQuestVarType.eQuestVarType_persion: UpdatePersonVars(cmd.vars_list); break;
            case eQuestVarType.eQuestVarType_global: UpdateGlobalVars(cmd.vars_list); break;
        }
        // Comes after the whole message is stored, because Describe picks the step by the state
        // and reads its count from another variable. A kind that the switch doesn't know stores
        // nothing, but still gets here.
        _UpdateAllTaskData();
        EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged);
    }

    void UpdateQuestVars(uint questId, Var[] vars)
    {
        if (!mAllTaskDataDic.TryGetValue(questId, out var task))
        {
            // Variables may arrive before the quest was listed. It is then added here, but only if
            // the quest data know it; otherwise its variables are dropped.
            if (_Quest(questId) == null) return;
            mAllTaskDataDic.Add(questId, task = new() { TaskID = questId });
        }
        foreach (var one in vars) task.UpdateTaskData(one.name, one.value);
    }
    void UpdatePersonVars(Var[] vars)
    {
        foreach (var one in vars)
            if (one.name == c_AllVar) _Get(m_personVarMap, one).SetBytes(one.bvalue); else _Get(m_personVarMap, one).var = ConvertTools.StrToInt(one.value);
    }
    void UpdateGlobalVars(Var[] vars)
    {
        foreach (var one in vars)
        {
            // Keeps both forms, number and bytes, while a player's variable gets just one of them.
            var known = _Get(m_globalVarMap, one);
            known.var = ConvertTools.StrToInt(one.value);
            known.SetBytes(one.bvalue);
        }
    }
    /// <summary>
    /// Finds the entry or adds an empty one, so callers change the stored object in place.
    /// </summary>
    static stTaskDataVar _Get(Dictionary<string, stTaskDataVar> all, Var one) => all.TryGetValue(one.name, out var known) ? known : all[one.name] = new();

    static QuestElement? _Quest(uint questId) => TextDataSystem.Instance.GetQuestElementXmlData(questId);
    /// <summary>
    /// Describe changes fields of the entries and not the dictionary, so the loop can go on. A
    /// quest without data keeps what it has.
    /// </summary>
    void _UpdateAllTaskData() { foreach (var (id, task) in mAllTaskDataDic) if (_Quest(id) is { } quest) task.Describe(quest); }

    // ---- the player asks
    /// <summary>The first branch that has an award says which event of which quest gives it.</summary>
    public void GetAward(uint questId)
    {
        foreach (var branch in _Quest(questId)?.mQuestEventList.SelectMany(happening => happening.mQEmbranchment) ?? [])
        {
            // Only the first menu of a branch's first action is looked at; an empty text there
            // passes on to the next branch.
            if (branch.mQActions is not [{ mQMenu: [{ strql: not "" and var ql }, ..] }, ..]) continue;
            var parts = ql.Split(',');
            // The second piece names the quest and the first the event: "7,12" asks for event 7 of
            // quest 12, whatever questId was.
            Request(eReqQuestType.eReqQuest_ql, TaskHelper.Number(parts, 1), TaskHelper.Number(parts, 0));
            return;
        }
    }

    public void TalkNpcFinishCmd(uint questId)
    {
        // The first event with the key "visit" is reported; an unknown quest, or one without such
        // an event, sends nothing.
        if (_Quest(questId)?.mQuestEventList.Find(happening => happening.key == "visit") is { } visit)
            Request(eReqQuestType.eReqQuest_visit, questId, (uint)visit.id);
    }

    internal static void Request(eReqQuestType type, uint questId, uint eventId, byte offset = 0) =>
        NetSystem.Instance.SendCmd(new stNewRequestQuestClientCmd { mQuestId = questId, type = (byte)type, eventID = eventId, offset = offset });
}
