using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Logs in without a name: the machine's own id is the account.</summary>
public sealed partial class SDKAndroidUDIDPlugin : SDKBasePlugin
{
    public override SDKPluginType GetSDKPluginType() => SDKPluginType.AndroidUDID;
    public override void SDKInit() => LoggerHelper.Debug("AndroidUDID SDK初始化");

    /// <summary>Asks a server first whether the game is open yet. No channel of today sets it.</summary>
    public bool mIsNeedSafeCheck;
    partial void _AskWhetherOpen();
    public override void ShowSDKInterface() { if (mIsNeedSafeCheck) _AskWhetherOpen(); else UIGameLoginSystem.Instance.ShowSingleLoginUI(); }

    public override void SDKLogin()
    {
        if (!OpenAccount(DeviceId.Get(App.Host.SavedFolder))) return;
        TrackEventManager.Instance.TrackCommonEvent(AttributionPlugin.EVENT_LOGIN, 0);
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
        TrackEventManager.Instance.TrackCommonEvent(AttributionPlugin.EVENT_ENTER_GAME, 0);
    }
}
