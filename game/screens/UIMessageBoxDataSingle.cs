namespace Orvelund.Game;

/// <summary>A notice. Closing it is the same as its only button.</summary>
public sealed class UIMessageBoxDataSingle : UIMessageBoxDataBase
{
    public string SingleText = "";
    public object? SingleParamObj;
    public Action<object?>? OnConfirmClick;

    public override void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        base.ShowBoxData(ctrl);
        _Offer(ctrl.EvtSingleConfirm, ctrl.LabelSingleConfirmText, SingleText, OnConfirmClick, SingleParamObj);
        ctrl.EvtWindClose.Click = ctrl.EvtSingleConfirm.Click;
    }
}
