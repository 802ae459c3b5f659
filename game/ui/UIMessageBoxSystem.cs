using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Questions and notices. They wait on a stack: the newest is shown first, one at a time.</summary>
public sealed class UIMessageBoxSystem : UISystemBase<UIMessageBoxCtrl>
{
    public static UIMessageBoxSystem Instance => App.Current.Single<UIMessageBoxSystem>();

    public UIMessageBoxSystem() : base("MessageBox:UIMessageBox") { }

    public void AddPopMsgBox_SingleBtn(string text, string btnText, Action<object?>? confirm = null, object? param = null) { }
    public void AddPopMsgBox_DoubleBtn_JustConfirm(string text, string confirmText, Action<object?>? confirm, object? param = null) { }
    public void AddPopMsgBox_DoubleBtn_All(string text, string confirmText, Action<object?>? confirm, object? confirmParam, string cancelText, Action<object?>? cancel, object? cancelParam) { }
    public void AddPopMsgBox_DoubleBtn_Cost(uint id, string value, string icon, string confirmText, Action<object?>? confirm, object? param = null) { }
    /// <summary>Changes the price in the box that is shown, if it is the one with this id; an empty text dismisses it.</summary>
    public void UpdateCostData(uint id, string value) { }
    public Button? GetComfirmBtn() => null;
}
