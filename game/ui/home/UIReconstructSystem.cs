/*
 * Ties the prefab name of the rebuilding window to UIReconstructCtrl. The constructor turns off
 * both the recorded open state and the opening sound; the button getters return null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Moves rooms to other places.</summary>
public sealed class UIReconstructSystem : UISystemBase<UIReconstructCtrl>
{
    public static UIReconstructSystem Instance => App.Current.Single<UIReconstructSystem>();

    public UIReconstructSystem() : base("Reconsitution:UIReconsitution") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public void ShowTipChangePos() { }
    public void ShowTipClickRoom() { }
    public Button? GetSaveBtn() => null;
    public Button? GetQuitBtn() => null;
}
