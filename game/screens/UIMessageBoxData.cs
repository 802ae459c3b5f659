/*
 * Describes the boxes that UIMessageBoxSystem stacks and shows: a notice, a question, and a
 * question with a price. ShowBoxData begins in the base class, which resets the shared controls;
 * the subclasses then turn on what they need, with _Offer for the buttons. A click goes to
 * UIMessageBoxSystem._Answer, which runs the stored action with its parameter if the box is still
 * the one shown.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public enum UIMsgBoxType { None, Single, Double }

/// <summary>A question or notice that waits for its answer.</summary>
public abstract class UIMessageBoxDataBase
{
    public string MsgBoxText = "";
    public virtual UIMsgBoxType GetBoxType() => UIMsgBoxType.None;
    /// <summary>
    /// Compares the exact class and the text, not captions or actions. UIMessageBoxSystem uses it
    /// to drop a repeated request while its screen is still loading.
    /// </summary>
    internal virtual bool IsSame(UIMessageBoxDataBase other) => other.GetType() == GetType() && other.MsgBoxText == MsgBoxText;

    public virtual void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        (ctrl.LabelMessage.Node.Active, ctrl.LabelMessage.Words) = (true, MsgBoxText);
        (ctrl.TableMessageCost.Node.Active, ctrl.LabelMessageCostWhat.Words) = (false, "");
        // The last box may have left its buttons on, so all go off before a subclass offers its
        // own.
        ctrl.EvtSingleConfirm.Node.Active = ctrl.EvtDoubleConfirm.Node.Active = ctrl.EvtDoubleCancel.Node.Active = false;
    }

    /// <param name="caption">none: the button keeps the one it has</param>
    protected void _Offer(Button button, Text label, string caption, Action<object?>? answer, object? param)
    {
        if (caption != "") label.Words = caption;
        button.Node.Active = true;
        // Replaces the handler of the box before. It passes this box along, so that _Answer can
        // ignore a click once another box is shown.
        button.Click = _ => UIMessageBoxSystem.Instance._Answer(this, answer, param);
    }
}

/// <summary>A notice. Closing it is the same as its only button.</summary>
public sealed class UIMessageBoxDataSingle : UIMessageBoxDataBase
{
    public string SingleText = "";
    public override UIMsgBoxType GetBoxType() => UIMsgBoxType.Single;
    public object? SingleParamObj;
    public Action<object?>? OnConfirmClick;

    public override void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        base.ShowBoxData(ctrl);
        _Offer(ctrl.EvtSingleConfirm, ctrl.LabelSingleConfirmText, SingleText, OnConfirmClick, SingleParamObj);
        // Has to follow _Offer, which sets the handler that is copied here.
        ctrl.EvtWindClose.Click = ctrl.EvtSingleConfirm.Click;
    }
}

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
        ctrl.EvtWindClose.Click = ctrl.EvtDoubleCancel.Click;
    }
}

/// <summary>A question that shows a price in place of words; the price may change while it is asked.</summary>
public sealed class UIMessageBoxDataCost : UIMessageBoxDataDouble
{
    const uint cCostText = 12100, cEnergyText = 86031;
    const string cEnergyIcon = "405";

    public string CostIcon = "", What = "";
    public uint TempId;                                    // the caller's own
    /// <summary>
    /// Two questions with the price "50" but TempId 1 and 2 differ, so both are kept.
    /// </summary>
    internal override bool IsSame(UIMessageBoxDataBase other) => base.IsSame(other) && other is UIMessageBoxDataCost cost && cost.TempId == TempId;

    public override void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        base.ShowBoxData(ctrl);
        (ctrl.LabelMessage.Node.Active, ctrl.TableMessageCost.Node.Active) = (false, true);
        ctrl.LabelMessageCostTitle.Words = TableHelper.GetTextByYYBID(cCostText);
        ctrl.SetUITexBySys(ctrl.TexMessageCostIcon, EUITexType.ItemIcons, CostIcon == "" ? cEnergyIcon : CostIcon);
        ctrl.LabelMessageCostValue.Words = MsgBoxText;
        // With What empty, an icon of "" or "405" brings the energy text; another icon, such as
        // "7", leaves the label empty.
        ctrl.LabelMessageCostWhat.Words = What == "" && CostIcon is ("" or cEnergyIcon) ? TableHelper.GetTextByYYBID(cEnergyText) : What;
    }
}
