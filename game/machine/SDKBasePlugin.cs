using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Who the player is, how a game begins, and how it is left. This one does for a channel without a log-in of its own.</summary>
public partial class SDKBasePlugin : Component
{
    const uint cLeave = 80061, cLeaveUnsaved = 82504;
    string mSdkInputAccoutStr = "", mSdkUserIdStr = "";    // as the player gave it; as a server may call him

    /// <summary>Names the player's save.</summary>
    public string GetCurSDKAccount() => mSdkUserIdStr;
    public virtual SDKPluginType GetSDKPluginType() => SDKPluginType.None;
    public virtual void SDKInit() { }
    /// <summary>Shows the way in on the login screen.</summary>
    public virtual void ShowSDKInterface() => LoggerHelper.Warning($"the channel {PluginSetting.CurPlatType} has no way to log in");
    public virtual void OnSplashFinish() { }
    public virtual void ClearAllGameNotification() { }
    public virtual void SDKLogin() { }

    /// <summary>Escape: first back to the ship, then it asks before it ends the game.</summary>
    public virtual void SDKGameExit()
    {
        if (UIManagerSystem.Instance.GoBack() || UINpcDialogSystem.Instance.HasJustEnded) return;
        var question = DatabaseSystem.Instance.GetUnsavedTime() is > 0 and var lost
            ? TableHelper.GetTextByYYBID(cLeaveUnsaved, GameTimeSystem.FormatTime(lost)) : TableHelper.GetTextByYYBID(cLeave);
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(question,
            TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText), _ => App.Quit = true);
    }

    /// <summary>Loads or makes the player's save. False when there is none in the end: then the game cannot begin.</summary>
    public bool OpenAccount(string account)
    {
        mSdkInputAccoutStr = mSdkUserIdStr = account;
        EventDispatcher.TriggerEvent(EventEnum.AccountLoginSuccess);
        return DatabaseSystem.Instance.GetCurAccountData() != null;
    }
}
