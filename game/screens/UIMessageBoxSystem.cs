using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Questions and notices. They wait on a stack: the newest is shown first, one at a time.</summary>
public sealed class UIMessageBoxSystem : UISystemBase<UIMessageBoxCtrl>
{
    public static UIMessageBoxSystem Instance => App.Current.Single<UIMessageBoxSystem>();
    public const uint cConfirmText = 901;
    const double cReaction = 0.7, cReading = 1.5;          // seconds

    readonly Stack<UIMessageBoxDataBase> mNeedAddBoxStack = [];
    UIMessageBoxDataBase? mCurShowBox;                     // the only one that can be answered
    double mDismissed = double.MinValue, mShown;           // real time

    public UIMessageBoxSystem() : base("MessageBox:UIMessageBox") { }

    public void AddPopMsgBox_SingleBtn(string text, string btnText, Action<object?>? confirm = null, object? param = null) =>
        _Add(new UIMessageBoxDataSingle { MsgBoxText = text, SingleText = btnText, OnConfirmClick = confirm, SingleParamObj = param });

    public void AddPopMsgBox_DoubleBtn_JustConfirm(string text, string confirmText, Action<object?>? confirm, object? param = null) =>
        AddPopMsgBox_DoubleBtn_All(text, confirmText, confirm, param, "", null, null);

    public void AddPopMsgBox_DoubleBtn_All(string text, string confirmText, Action<object?>? confirm, object? confirmParam,
        string cancelText, Action<object?>? cancel, object? cancelParam) =>
        _Add(new UIMessageBoxDataDouble
        {
            MsgBoxText = text,
            DoubleConfirmText = confirmText,
            OnConfirmClick = confirm,
            DoubleConfirmParamObj = confirmParam,
            DoubleCancelText = cancelText,
            OnCancelClick = cancel,
            DoubleCancelParamObj = cancelParam
        });

    /// <param name="icon">of an item; none is energy</param>
    /// <param name="what">is bought; else the box says what energy is good for</param>
    public void AddPopMsgBox_DoubleBtn_Cost(uint id, string value, string icon, string confirmText, Action<object?>? confirm,
        object? param = null, string what = "") =>
        _Add(new UIMessageBoxDataCost
        {
            TempId = id,
            What = what,
            MsgBoxText = value,
            CostIcon = icon,
            DoubleConfirmText = confirmText,
            OnConfirmClick = confirm,
            DoubleConfirmParamObj = param
        });

    void _Add(UIMessageBoxDataBase box)
    {
        OpenUI();                                          // first: one that is closing clears its stack and begins anew
        if (State == EUIState.Loading && mNeedAddBoxStack.TryPeek(out var last) && last.IsSame(box)) return;     // clicked again before anybody could see it
        mNeedAddBoxStack.Push(box);
    }

    protected override void _OnAllPreloadFinish() => OnMsgBoxDealFinish();

    /// <summary>Only the box that is shown answers, and only once, however fast the player taps.</summary>
    internal void _Answer(UIMessageBoxDataBase box, Action<object?>? answer, object? param)
    {
        if (box != mCurShowBox) return;
        mCurShowBox = null;
        try { answer?.Invoke(param); } finally { _ShowNext(); }          // the click has sounded already
    }

    /// <summary>The next box, also one that the last answer has brought; without any the screen closes.</summary>
    public void OnMsgBoxDealFinish()
    {
        if (_ShowNext()) SoundHelper.PlaySound_UIClick1();
    }
    bool _ShowNext()
    {
        if (State != EUIState.Open) return false;
        mShown = App.Current.Clock.RealNow;
        if (mNeedAddBoxStack.TryPop(out mCurShowBox)) mCurShowBox.ShowBoxData(mUICtrl); else AnimCloseUI();
        return mCurShowBox != null;
    }

    /// <summary>A box has gone by itself: a click right now was still meant for it.</summary>
    public bool HasJustGone => App.Current.Clock.RealNow - mDismissed < cReaction;

    /// <summary>Changes the price in the box that is shown, if it is the one with this id; an empty text dismisses it.</summary>
    /// <returns>whether it has gone</returns>
    public bool UpdateCostData(uint id, string value)
    {
        if (mCurShowBox is not UIMessageBoxDataCost cost || cost.TempId != id) return false;
        if (value != "") { mUICtrl.LabelMessageCostValue.Words = value; return false; }
        mDismissed = App.Current.Clock.RealNow;
        OnMsgBoxDealFinish();
        return true;
    }

    public Button? GetComfirmBtn() => Shown?.EvtDoubleConfirm;

    /// <summary>A click beside the box cancels, but not at once: a quick hand still clicks where the question came from.</summary>
    protected override bool IsLeftBeside => App.Current.Clock.RealNow - mShown > cReading;
    /// <summary>The answer that changes nothing.</summary>
    public override bool GoBack() => GoBackBy(Shown?.EvtWindClose);

    public override void CloseUI()
    {
        base.CloseUI();
        mNeedAddBoxStack.Clear();
        mCurShowBox = null;
    }

    /// <summary>Drops all questions: they were for the captain who has left.</summary>
    public override void ClearSysData() => CloseUI();
}

public sealed class UIMessageBoxCtrl : CBaseDlgCtrl
{
    public Button EvtBg = null!, EvtWindClose = null!, EvtSingleConfirm = null!, EvtDoubleConfirm = null!, EvtDoubleCancel = null!;
    public Text LabelMessage = null!, LabelMessageCostTitle = null!, LabelMessageCostValue = null!, LabelMessageCostWhat = null!;
    public Text LabelSingleConfirmText = null!, LabelDoubelConfirmText = null!, LabelDoubelCancelText = null!;
    public Table TableMessageCost = null!;
    public Box TexMessageCostIcon = null!;
}
