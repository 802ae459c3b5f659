namespace Orvelund.Game;

/// <summary>Logs in with a typed name: several captains on one machine.</summary>
public sealed partial class SDKCommonPlugin : SDKBasePlugin
{
    public override SDKPluginType GetSDKPluginType() => SDKPluginType.Common;
    public override void SDKInit() => LoggerHelper.Info("通用SDK SDK初始化");
    public override void ShowSDKInterface() => UIGameLoginSystem.Instance.ShowComLoginUI();

    public override void SDKLogin()
    {
        if (OpenAccount(UIGameLoginSystem.Instance.GetComLoginUserName())) MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
    }
}
