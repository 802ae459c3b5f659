using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Short notices that rise and fade, in front of everything else.</summary>
public sealed class UIFloatTextSystem : UISystemBase<UIFloatTextCtrl>
{
    public static UIFloatTextSystem Instance => App.Current.Single<UIFloatTextSystem>();

    public UIFloatTextSystem() : base("FloatText:UIFloatText", "FloatText:UIPopTextItem") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public static void AddPopupText(string text) { }
    public static void AddPopupTextYYBID(uint id) { }
    public static void AddSysChatText(string text) { }
    public static void AddSysChatTextYYBID(uint id) { }

    /// <summary>Keeps every touch from the game, for scenes that play by themselves.</summary>
    public void OpenCannotTouch() { }
    public void CloseCannotTouch() { }
}
