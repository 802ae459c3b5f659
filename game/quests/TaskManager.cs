/*
 * Holds the records of the current tasks in one shared instance and hands them to callers, next to
 * queries about chapter, progress and award.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The chapters and their tasks: which ones are open, which are done, what they give.</summary>
public sealed class TaskManager
{
    public static TaskManager Instance => App.Current.Single<TaskManager>();
    public const int ShowMaxTaskCount = 4;

    readonly List<RecordQuest> mCurTaskInfo = [];

    public void InitManager() { }
    public void InitCurTaskInfo() { }
    public RecordQuest? GetChapterInfo() => null;
    /// <summary>
    /// Hands out the list itself, not a copy, so a caller's changes show up here.
    /// </summary>
    public List<RecordQuest> GetCurTaskList() => mCurTaskInfo;
    public int GetCurTaskNum() => 0;
    public int GetTotalTaskNum() => 0;
    public bool IsAllTaskFinished() => false;
    public bool IsTaskFinished(RecordQuest? quest) => false;
    public void GetAward(RecordQuest quest) { }
    public uint GetCurChapterAwardBoxID() => 0;
    public void GotoTask(RecordQuest quest) { }
}
