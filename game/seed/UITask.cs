/*
 * Builds one row for each quest of chapter 1 when the screen is created, and shows the target of
 * the chosen one. Clicks and the first selection both go through Choose, which uses the field
 * chosen to keep a single row marked. The blur of the scene is switched on and off as the screen
 * is shown and hidden.
 */
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>The list of tasks; the ship is blurred behind it.</summary>
public sealed class UITask : Holder
{
    public Text LabelChapterDescTitle = null!, LabelChapterDesc = null!, LabelTaskTarget = null!, LabelChapterValue = null!;
    public Bar SliderChapter = null!;
    public Node GridTaskList = null!, EvtTaskAwardBtn = null!;
    public Button EvtCommonClose = null!;
    UITaskListBar? chosen;

    protected override void OnCreate()
    {
        EvtCommonClose.Click = _ => Screens.Instance.Close(this);
        EvtTaskAwardBtn.Active = false;
        (LabelChapterDescTitle.Words, LabelChapterDesc.Words, LabelChapterValue.Words, SliderChapter.Value) = ("@61001", "", "1/5", 0.2f);
        foreach (var quest in Tables.Of<Quest>().Rows.Where(q => q.ChapterID == 1))
        {
            var row = App.Assets.Need<Template>(nameof(UITaskListBar)).Spawn(GridTaskList).Add<UITaskListBar>();
            row.LabelTaskName.Words = "@" + quest.QuestNameYYBID;
            // Both row and quest are new in each pass of the loop, so each handler keeps its own
            // pair.
            row.EvtTaskItem.Click = _ => Choose(row, quest);
            if (chosen == null) Choose(row, quest);
        }
    }
    protected override void OnShow() => App.Scene.Find<Blur>()!.Enabled = true;
    /// <summary>
    /// Hiding passes quietly when the scene has no Blur, whereas OnShow requires one.
    /// </summary>
    protected override void OnHide() { if (App.Scene.Find<Blur>() is { } blur) blur.Enabled = false; }

    void Choose(UITaskListBar row, Quest quest)
    {
        // The old row is unmarked before the new one is marked, so choosing the same row twice
        // leaves it marked.
        chosen?.Mark(false);
        (chosen = row).Mark(true);
        LabelTaskTarget.Words = "@" + quest.QuestTargetYYBID;
    }
}

public sealed class UITaskListBar : Holder
{
    public Button EvtTaskItem = null!;
    public Node SpriteTaskItemSelected = null!;
    public Text LabelTaskName = null!;

    public void Mark(bool chosen) => (SpriteTaskItemSelected.Active, LabelTaskName.Color) = (chosen, chosen ? new Color(0, 0, 0) : Color.White);
}
