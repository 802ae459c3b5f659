/*
 * Shows one row of a list and switches its look between chosen and not chosen.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One row of the task list.</summary>
public sealed class UITaskItem : CBaseUICtrl
{
    public Button EvtTaskItem = null!;
    public Text LabelTaskName = null!;
    public Node SpriteTaskItemSelected = null!, WidgetTaskFinished = null!, SpriteTaskFinishedSelected = null!, SpriteTaskFinishedUnselected = null!;

    public void SetSelected(bool selected)
    {
        // The two finished marks follow the selection alone; whether the task is done shows in
        // WidgetTaskFinished, which the caller sets.
        SpriteTaskItemSelected.Active = SpriteTaskFinishedSelected.Active = selected;
        SpriteTaskFinishedUnselected.Active = !selected;
        LabelTaskName.Color = selected ? new Color(0, 0, 0) : Color.White;
    }
}
