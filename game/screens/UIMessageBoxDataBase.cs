using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A question or notice that waits for its answer.</summary>
public abstract class UIMessageBoxDataBase
{
    public string MsgBoxText = "";

    public virtual void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        (ctrl.LabelMessage.Node.Active, ctrl.TableMessageCost.Node.Active, ctrl.LabelMessage.Words) = (true, false, MsgBoxText);
        ctrl.EvtSingleConfirm.Node.Active = ctrl.EvtDoubleConfirm.Node.Active = ctrl.EvtDoubleCancel.Node.Active = false;
    }

    /// <param name="caption">none: the button keeps the one it has</param>
    protected void _Offer(Button button, Text label, string caption, Action<object?>? answer, object? param)
    {
        if (caption != "") label.Words = caption;
        button.Node.Active = true;
        button.Click = _ => UIMessageBoxSystem.Instance._Answer(this, answer, param);
    }
}
