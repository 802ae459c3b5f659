/*
 * Runs the task screen: it lists the current chapter's tasks, shows one of them beside the list,
 * claims rewards and leads to where a task is done. Once the templates have arrived,
 * _OnAllPreloadFinish fills everything through _InitAllCtrlData and binds the clicks; a
 * TaskDataChanged event fills it again while the screen is open. mTaskList and mTaskItemCtrl run
 * in parallel, so one index serves both, and mQuest is what the claim and go buttons act on. The
 * rows belong to the present copy of the window, so CloseUI forgets them with it.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The tasks of the current chapter and what they bring.</summary>
public sealed partial class UITaskSystem : UISystemBase<UITaskCtrl>
{
    public static UITaskSystem Instance => App.Current.Single<UITaskSystem>();

    const string cTaskItem = "Task:UITaskListBar";
    const uint cNothingText = 60003, cClosing = 86524;
    const double cHaste = 0.7;                             // seconds between the clicks of somebody who collects

    readonly List<RecordQuest> mTaskList = [];             // what can be claimed stands first
    readonly List<UITaskItem> mTaskItemCtrl = [];
    int mSelectedIndex;
    /// <summary>
    /// Starts so far back that a first click on the go button passes the cHaste check when nothing
    /// has been claimed yet.
    /// </summary>
    double mCollected = double.MinValue;                   // real time
    RecordQuest? mQuest;                                   // beside the list: a task, or the chapter itself when all its tasks are done

    public UITaskSystem() : base("Task:UITask", cTaskItem, UICommonItemCtrl.cTemplate, UIFightClearingAwardItem.cTemplate) => mIsNeedHideBG = true;

    public Button? GetGetAwardBtn() => Shown?.EvtTaskAwardBtn;
    /// <summary>
    /// With the chest in front, leaving goes through its button, which also sends the rewards to
    /// the stores; GoBack makes the same choice.
    /// </summary>
    public Button? GetCloseBtn() => Shown is { WidgetChest.Active: true } ? Shown.EvtChestBtn : Shown?.EvtCommonClose;

    public override void AddAllEvents() => Listen(EventEnum.TaskDataChanged, _OnTaskDataChanged);

    protected override void _OnAllPreloadFinish()
    {
        _InitAllCtrlData();
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        // mQuest is read at the click, not at the binding, so one handler serves whatever is shown
        // by then.
        mUICtrl.EvtTaskAwardBtn.Click = _ => { mCollected = App.Current.Clock.RealNow; TaskManager.Instance.GetAward(mQuest!); };
        mUICtrl.EvtChapterChest.Click = mUICtrl.EvtTaskAwardBtn.Click;
        // the guide leads there itself
        mUICtrl.EvtTaskGoBtn.Click = NewGuideSystem.Instance.PropIsInGuideScene ? mUICtrl.EvtCommonClose.Click : _ => _OnTaskGoClick();
        mUICtrl.EvtTaskAllAward.Click = _ => _OnChapterTaskAwardClick();
        mUICtrl.EvtClosingClose.Click = _ => AnimCloseUI();
        mUICtrl.EvtClosingBtn.Click = _ => { CloseUI(); UIExploreWorldSystem.Instance.OpenUI(); };
    }

    /// <summary>A task was done or its reward taken while the list is open: who was looking at another one goes on doing so.</summary>
    void _OnTaskDataChanged(IEvent evt)
    {
        // While it loads, mUICtrl is still null and _OnAllPreloadFinish will fill the widgets
        // anyway.
        if (State != EUIState.Open) return;
        var before = mQuest;
        _InitAllCtrlData();
        // The refill has already chosen row 0 and may have reordered the rows, so the old task is
        // looked up anew. Found at 2, it is selected again; at 0 it already is; at -1 it has left
        // the list and the first row stays. A finished chapter keeps its place beside the list.
        if (before != null && mTaskList.IndexOf(before) is > 0 and var index && mQuest != TaskManager.Instance.GetChapterInfo()) _SetTaskItemSelected(index);
    }

    /// <summary>
    /// The rows must be made before one is chosen, because _SetTaskItemSelected reaches into both
    /// lists. A finished chapter is shown itself, otherwise the first task, and without tasks the
    /// detail side gets null.
    /// </summary>
    void _InitAllCtrlData()
    {
        _InitClosing();
        _InitChapterInfo();
        _InitTaskItemInfo();
        bool done = TaskManager.Instance.IsTaskFinished(TaskManager.Instance.GetChapterInfo());
        mUICtrl.SpriteAllDone.Active = mUICtrl.WidgetChapterDone.Active = done;
        mUICtrl.TexTaskAllAward.Node.Active = !done;       // it stands below now, large
        if (done) _InitTaskDetailData(TaskManager.Instance.GetChapterInfo());
        else if (mTaskList.Count > 0) _SetTaskItemSelected(0);
        else _InitTaskDetailData(null);
    }

    void _InitChapterInfo()
    {
        var tasks = TaskManager.Instance;
        var chapter = tasks.GetChapterInfo();
        int done = tasks.GetCurTaskNum(), all = tasks.GetTotalTaskNum();
        (mUICtrl.LabelChapterDescTitle.Words, mUICtrl.LabelChapterDesc.Words) = (chapter?.QuestName ?? "", chapter?.QuestTarget ?? "");
        mUICtrl.SliderChapter.Node.Get<TweenSlider>()!.SetData(done, all);
        mUICtrl.LabelChapterDone.Words = chapter?.QuestName ?? "";
        mUICtrl.LabelChapterValue.Words = all == 0 ? "" : $"{done}/{all}";
        if (_ChapterBox() is not { } box) return;
        // Both chests get the picture, whichever of them is visible now.
        foreach (var chest in (Box[])[mUICtrl.TexTaskAllAward, mUICtrl.TexChapterChest]) SetUITexBySys(chest, EUITexType.ItemIcons, box.GetIcon().ToString());
    }

    /// <summary>After the last chapter: a picture, and what has become of the ship.</summary>
    void _InitClosing()
    {
        bool isOver = TaskManager.Instance.IsAllTaskFinished();
        mUICtrl.WidgetClosing.Active = isOver;
        if (!isOver) return;
        SetUITexBySys(mUICtrl.TexClosing, EUITexType.FightSceneIcon, "World_6");
        var player = MainDataManager.Instance;
        mUICtrl.LabelClosing.Words = TableHelper.GetTextByYYBID(cClosing, player.GetExploreMapIdList().Count,
            player.GetHasRoleNum(), player.GetAllSavedRoomData().Count);
    }

    /// <summary>
    /// Gives null when the id matches no item; callers then leave out the chest's picture, its tip
    /// and its opening.
    /// </summary>
    static ItemDataTemplate? _ChapterBox() => ItemManager.Instance.GetItemById(TaskManager.Instance.GetCurChapterAwardBoxID());

    void _InitTaskItemInfo()
    {
        mUICtrl.GridTaskList.Node.Clear();
        mTaskItemCtrl.Clear();
        mTaskList.Clear();
        // True sorts above false and the sort is stable, so equals keep their order: A open, B
        // done, C open, D done becomes B, D, A, C.
        mTaskList.AddRange(TaskManager.Instance.GetCurTaskList().OrderByDescending(TaskManager.Instance.IsTaskFinished));
        foreach (var quest in mTaskList)
        {
            var item = InitUIObj<UITaskItem>(cTaskItem, mUICtrl.GridTaskList.Node);
            // Taken before the row is added, so it equals the place of both row and task; each
            // click keeps its own.
            int index = mTaskItemCtrl.Count;
            item.LabelTaskName.Words = quest.QuestName;
            item.WidgetTaskFinished.Active = TaskManager.Instance.IsTaskFinished(quest);
            item.SetSelected(false);
            item.EvtTaskItem.Click = _ => _SetTaskItemSelected(index);
            mTaskItemCtrl.Add(item);
        }
        // An index left from a longer list could lie past the end, and _SetTaskItemSelected uses
        // the old one first.
        mSelectedIndex = 0;
        mUICtrl.ScrollViewTaskList.At = 0;
    }

    /// <summary>
    /// Needs an index that is valid in both lists. The old row is switched off before the new one
    /// goes on, so choosing the same row twice leaves it selected.
    /// </summary>
    void _SetTaskItemSelected(int index)
    {
        mTaskItemCtrl[mSelectedIndex].SetSelected(false);
        mTaskItemCtrl[mSelectedIndex = index].SetSelected(true);
        _InitTaskDetailData(mTaskList[index]);
    }

    /// <summary>
    /// Null stands for nothing to show: a fixed text, no go button and no rewards. The claim and go
    /// buttons are never visible together, since one needs a finished quest and the other an
    /// unfinished one.
    /// </summary>
    void _InitTaskDetailData(RecordQuest? quest)
    {
        mQuest = quest;
        bool finished = TaskManager.Instance.IsTaskFinished(quest);
        mUICtrl.EvtTaskAwardBtn.Node.Active = finished;
        mUICtrl.EvtTaskGoBtn.Node.Active = quest != null && !finished;
        mUICtrl.LabelTaskTarget.Words = quest == null ? TableHelper.GetTextByYYBID(cNothingText) : quest.GetTarget() + _Progress(quest, finished);
        mUICtrl.GridTaskAward.Node.Clear();
        AddRewards(mUICtrl.GridTaskAward, quest?.GetAward() ?? []);
    }

    /// <summary>
    /// Three of five gives a space and 3/5; a task that needs only one step, or is finished, gives
    /// nothing.
    /// </summary>
    static string _Progress(RecordQuest quest, bool finished)
    {
        var (done, needed) = TaskManager.Instance.GetTaskProgress(quest);
        return finished || needed < 2 ? "" : " " + UIColorDefine.Need($"{done}/{needed}", false);
    }

    /// <summary>
    /// A claim can bring up an unfinished task and with it this button. After a claim at 10.0
    /// seconds a click at 10.5 is dropped, one at 10.8 counts.
    /// </summary>
    void _OnTaskGoClick()
    {
        if (App.Current.Clock.RealNow - mCollected < cHaste) return;     // the click was meant for one more reward
        // Kept aside because closing can happen at once, and CloseUI sets mQuest to null.
        var quest = mQuest!;
        AnimCloseUI();
        TaskManager.Instance.GotoTask(quest);
    }

    /// <summary>Tells what is in the chest; one that is earned opens.</summary>
    void _OnChapterTaskAwardClick()
    {
        if (mUICtrl.WidgetChapterDone.Active) Touches.Click(mUICtrl.EvtChapterChest);
        else if (_ChapterBox() is { } box) UITipSystem.Instance.ShowTipForBox(box.GetDropBoxID());
    }

    /// <summary>
    /// Also runs at the end of the closing motion and when loading fails. mSelectedIndex may stay,
    /// since _InitTaskItemInfo resets it before it is read again.
    /// </summary>
    public override void CloseUI()
    {
        base.CloseUI();
        mTaskItemCtrl.Clear();
        mTaskList.Clear();
        mQuest = null;
    }
}

public sealed class UITaskCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtTaskAllAward = null!;
    public Text LabelChapterDescTitle = null!, LabelChapterDesc = null!, LabelChapterValue = null!;
    public Bar SliderChapter = null!;
    public Box TexTaskAllAward = null!;
    public Node SpriteAllDone = null!;                     // in place of the small chest
    public Scroll ScrollViewTaskList = null!;
    public Grid GridTaskList = null!, GridTaskAward = null!;
    public Text LabelTaskTargetTitle = null!, LabelTaskTarget = null!, GridTaskAwardTitle = null!, LabelTaskAwardBtn = null!, LabelTaskGoBtn = null!;
    public Button EvtTaskAwardBtn = null!, EvtTaskGoBtn = null!;

    public Node WidgetChapterDone = null!;                 // in place of the list: a chest that can be opened
    public Button EvtChapterChest = null!;
    public Box TexChapterChest = null!;
    public Text LabelChapterDone = null!;

    public Node WidgetChest = null!;                       // it opens, in front of the rest
    public Tween TweenChest = null!;
    public Box TexChest = null!;
    public Text LabelChestTitle = null!, LabelChestLine = null!;
    public Grid GridChest = null!;
    public Button EvtChestBtn = null!;

    public Node WidgetClosing = null!;                     // after the last chapter, in place of all the rest
    public Box TexClosing = null!;
    public Text LabelClosing = null!;
    public Button EvtClosingBtn = null!, EvtClosingClose = null!;
}
