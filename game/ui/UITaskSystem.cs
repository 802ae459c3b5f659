/*
 * Fills the task window when its prefabs are ready: one row for each quest of chapter 1, with the
 * first selected. A click on a row moves the selection and shows that quest's target. The row list
 * and the selected index belong together and are reset together when the window closes.
 */
using Orvelund.Engine;
using Orvelund.Seeds;

namespace Orvelund.Game;

/// <summary>The tasks of the current chapter and what they bring.</summary>
public sealed class UITaskSystem : UISystemBase<UITaskCtrl>
{
    public static UITaskSystem Instance => App.Current.Single<UITaskSystem>();

    const string cTaskItem = "Task:UITaskListBar", cAwardItem = "CommonPrefabs:UICommonItem2";
    readonly List<UITaskItem> mTaskItemCtrl = [];
    int mSelectedIndex;

    public UITaskSystem() : base("Task:UITask", cTaskItem, cAwardItem) => mIsNeedHideBG = true;

    public Button? GetGetAwardBtn() => mUICtrl?.EvtTaskAwardBtn;
    public Button? GetCloseBtn() => mUICtrl?.EvtCommonClose;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        mUICtrl.EvtTaskAwardBtn.Node.Active = false;
        mUICtrl.LabelChapterDescTitle.Words = "@61001";
        (mUICtrl.LabelChapterDesc.Words, mUICtrl.LabelChapterValue.Words, mUICtrl.SliderChapter.Value) = ("", "1/5", 0.2f);
        foreach (var quest in Tables.Of<Quest>().Rows.Where(quest => quest.ChapterID == 1))
        {
            var item = InitUIObj<UITaskItem>(cTaskItem, mUICtrl.GridTaskList.Node);
            // Taken before Add, so it equals the row's place in the list; each click handler keeps
            // its own copy.
            int index = mTaskItemCtrl.Count;
            item.LabelTaskName.Words = "@" + quest.QuestNameYYBID;
            item.EvtTaskItem.Click = _ => _SetTaskItemSelected(index, quest);
            mTaskItemCtrl.Add(item);
            // Must follow Add, because selecting reads the row from the list.
            if (index == 0) _SetTaskItemSelected(0, quest);
        }
    }

    void _SetTaskItemSelected(int index, Quest quest)
    {
        // Old row off first, then new row on: choosing the same row again leaves it selected.
        mTaskItemCtrl[mSelectedIndex].SetSelected(false);
        mTaskItemCtrl[mSelectedIndex = index].SetSelected(true);
        mUICtrl.LabelTaskTarget.Words = "@" + quest.QuestTargetYYBID;
    }

    public override void CloseUI()
    {
        base.CloseUI();
        // The next opening adds its rows from index 0 again, so old ones must not remain.
        mTaskItemCtrl.Clear();
        mSelectedIndex = 0;
    }
}
