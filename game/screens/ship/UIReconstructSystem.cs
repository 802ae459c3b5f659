/*
 * Runs the bar for rearranging rooms: its buttons pass each wish on to ConstructionSystem and let
 * go of the room chosen in StateReconstrcut where it would be in the way. The bar has two modes,
 * moving and separating, and _Separate switches buttons, construction and tip together so that
 * they agree. Undoing asks first in any case, leaving only when there are unsaved changes.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The bar below the ship while the player moves rooms to other places or splits them.</summary>
public sealed class UIReconstructSystem : UISystemBase<UIReconstructCtrl>
{
    public static UIReconstructSystem Instance => App.Current.Single<UIReconstructSystem>();
    static ConstructionSystem Construction => ConstructionSystem.Instance;

    const uint cClickRoomText = 11705, cChangePosText = 11706, cSeparateText = 11707, cUndoText = 11708, cLeaveText = 11709, cUnsavedText = 11710;

    public UIReconstructSystem() : base("Reconsitution:UIReconsitution") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public void ShowTipClickRoom() => _ShowTip(cClickRoomText);
    public void ShowTipChangePos() => _ShowTip(cChangePosText);
    public void ShowTipSeparate() => _ShowTip(cSeparateText);
    /// <summary>
    /// A tip that is asked for while the bar isn't open is dropped, not kept for later.
    /// </summary>
    void _ShowTip(uint text) { if (State == EUIState.Open) mUICtrl.LabelMainTip.Words = TableHelper.GetTextByYYBID(text); }

    public Button? GetSaveBtn() => Shown?.EvtSaveBtn;
    public Button? GetQuitBtn() => Shown?.EvtExit;
    public override bool GoBack()
    {
        // Back goes one step at a time: a chosen room is let go first, then separating ends, and
        // only after that does the quit button answer.
        if (!GameViewSystem.Instance.StateReconstrcut.IsRoomChosen) return GoBackBy(Construction.IsSeparating ? Shown?.EvtExitSeparate : GetQuitBtn());
        GameViewSystem.Instance.StateReconstrcut.ClearCurSelectedRoom();
        return true;
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtSaveBtn.Click = _ =>
        {
            GameViewSystem.Instance.StateReconstrcut.ClearCurSelectedRoom();           // nothing more is asked for
            Construction.SaveReconstructChanged();
        };
        mUICtrl.EvtCancelChange.Click = _ => _Ask(cUndoText, _Undo);
        // After a yes the changes are cancelled before the view switches, so none of them is
        // pending once the bar has been left.
        mUICtrl.EvtExit.Click = _ => { if (Construction.IsHasReconstructChanged) _Ask(cLeaveText, () => { _Undo(); _Leave(); }); else _Leave(); };
        // Separating can't begin on top of unsaved moves; the player gets a message and the mode
        // stays as it was.
        mUICtrl.EvtSeparateBtn.Click = _ => { if (Construction.IsHasRoomPosChanged) UIFloatTextSystem.AddPopupTextYYBID(cUnsavedText); else _Separate(true); };
        mUICtrl.EvtExitSeparate.Click = _ => _Separate(false);
        _ShowButtons(separating: false);
        ShowTipClickRoom();
    }

    static void _Ask(uint question, Action yes) =>
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(TableHelper.GetTextByYYBID(question),
            TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText), _ => yes());

    static void _Undo()
    {
        GameViewSystem.Instance.StateReconstrcut.ClearCurSelectedRoom();               // it may be elsewhere in a moment, and its possible places with it
        Construction.CancelReconstructChanged();
    }
    static void _Leave() => GameViewSystem.Instance.SwitchToVaultView();

    void _Separate(bool on)
    {
        _ShowButtons(on);
        if (on) { Construction.StartSeparate(); ShowTipSeparate(); }
        else { Construction.EndSeparate(); ShowTipClickRoom(); }
    }

    void _ShowButtons(bool separating)
    {
        // These four and the exit from separating exclude each other, so the bar offers no saving
        // or quitting until separating has ended.
        foreach (var button in (ReadOnlySpan<Button>)[mUICtrl.EvtSaveBtn, mUICtrl.EvtCancelChange, mUICtrl.EvtExit, mUICtrl.EvtSeparateBtn])
            button.Node.Active = !separating;
        mUICtrl.EvtExitSeparate.Node.Active = separating;
    }
}

public sealed class UIReconstructCtrl : CBaseDlgCtrl
{
    public Button EvtSaveBtn = null!, EvtCancelChange = null!, EvtExit = null!, EvtSeparateBtn = null!, EvtExitSeparate = null!;
    public Text LabelMainTip = null!;
}
