/*
 * Describes a question whose confirm and cancel buttons each have their own caption, action and
 * parameter, and wires them to the box when it is shown.
 */
namespace Orvelund.Game;

/// <summary>A question with two answers. Closing it is the same as cancelling.</summary>
public class UIMessageBoxDataDouble : UIMessageBoxDataBase
{
    public string DoubleCancelText = "", DoubleConfirmText = "";
    public object? DoubleCancelParamObj, DoubleConfirmParamObj;
    public Action<object?>? OnCancelClick, OnConfirmClick;

    public override void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        base.ShowBoxData(ctrl);
        _Offer(ctrl.EvtDoubleCancel, ctrl.LabelDoubelCancelText, DoubleCancelText, OnCancelClick, DoubleCancelParamObj);
        _Offer(ctrl.EvtDoubleConfirm, ctrl.LabelDoubelConfirmText, DoubleConfirmText, OnConfirmClick, DoubleConfirmParamObj);
        // Copied only after _Offer has set it, else closing would run the handler of an earlier
        // box.
        ctrl.EvtWindClose.Click = ctrl.EvtDoubleCancel.Click;
    }
}
