/*
 * Holds the widgets of a task window: the chapter with its progress bar, the scrolling list of
 * tasks, and the target, rewards and buttons of the chosen one.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UITaskCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtTaskAllAward = null!, EvtTaskAwardBtn = null!, EvtTaskGoBtn = null!;
    public Text LabelChapterDescTitle = null!, LabelChapterDesc = null!, LabelChapterValue = null!;
    public Text LabelTaskTargetTitle = null!, LabelTaskTarget = null!, GridTaskAwardTitle = null!, LabelTaskAwardBtn = null!, LabelTaskGoBtn = null!;
    public Bar SliderChapter = null!;
    public Box TexTaskAllAward = null!;
    public Scroll ScrollViewTaskList = null!;
    public Grid GridTaskList = null!, GridTaskAward = null!;
}
