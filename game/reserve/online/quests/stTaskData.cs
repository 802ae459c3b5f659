namespace Orvelund.Game;

/// <summary>A quest that the server drives: its variables, and what the quest data say about it.</summary>
public sealed class stTaskData
{
    public const int cFinished = -3, cUntold = -1;
    public const string cState = "state";

    public uint TaskID, Taskactive;
    public string TaskPic = "", TaskTitle = "", TaskDes = "", TaskAward = "", TaskGoto = "";
    public string TaskStrNow = "", TaskStrTotal = "";      // how far, of how much
    public string TaskqlText = "";                         // the goal of the present step
    public bool TaskShow;
    public int TaskState;
    public readonly Dictionary<string, string> TaskData = [];

    public string GetValue(string name) => TaskData.GetValueOrDefault(name, "");
    public string getTaskState() => TaskState.ToString();
    public bool bIsFinish() => TaskState == cFinished;

    /// <returns>whether the variable is new or has another value</returns>
    public bool UpdateTaskData(string name, string value)
    {
        if (name == cState)
        {
            TaskState = ConvertTools.StrToInt(value);
            TaskShow = TaskState > 0;
        }
        if (TaskData.TryGetValue(name, out var known) && known == value) return false;
        TaskData[name] = value;
        return true;
    }

    /// <summary>Takes what is told about the present state; a state that nobody describes changes nothing.</summary>
    public void Describe(QuestElement quest)
    {
        if (!TaskData.ContainsKey(cState) || TaskState == cUntold || quest.mQDescriptionList is not [var description, ..]) return;
        var steps = description.mQClientTargetList;
        if ((TaskState is -5 or -4 ? steps.FirstOrDefault() : steps.Find(target => target.state == TaskState)) is not { } step) return;
        (TaskID, TaskTitle, TaskPic, TaskqlText) = (quest.mId, quest.mName, quest.mPic, step.text);
        if (description.mQClientInfoList is [var info, ..]) (TaskDes, TaskAward, Taskactive, TaskGoto) = (info.text, info.strAward, info.active, info.strGoto);
        ParseCurProgress(step.text);
    }

    /// <summary>"… ql … #(now:lamps)/3'": the variable "lamps" counts up to 3.</summary>
    void ParseCurProgress(string text)
    {
        (TaskStrNow, TaskStrTotal) = ("0", "0");
        int from = text.IndexOf('#');
        if (from < 0 || !text.Contains("ql") || text.IndexOf(':', from) < 0) return;
        TaskStrTotal = TaskHelper.Between(text[from..], '/', '\'');
        if (TaskData.TryGetValue(TaskHelper.Between(text[from..], ':', ')'), out var now)) TaskStrNow = PlainText.Of(now);
    }
}

/// <summary>A variable of the player or of the whole server.</summary>
public sealed class stTaskDataVar
{
    public readonly byte[] value = new byte[(int)Net.QuestClientCmd.QuestVarsEmun.MAX_VSIZE];            // of "all_var" a bit for each flag
    public int var;

    public void SetBytes(byte[] bytes) => bytes.AsSpan(0, Math.Min(bytes.Length, value.Length)).CopyTo(value);
}
