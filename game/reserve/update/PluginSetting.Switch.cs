using Orvelund.Engine;

namespace Orvelund.Game;

// Another channel while the game runs.
partial class PluginSetting
{
    /// <summary>Its server is asked at once for newer files. The way in that start-up made stays.</summary>
    public static void SwitchCurPlatform(PlatformType tarPlatformType)
    {
        if (tarPlatformType == CurPlatType) return;
        App.Current.Single<PluginSetting>().mCurPlatType = tarPlatformType;
        LoggerHelper.Debug((GetCurUsePlatform() != null ? "切换新渠道成功： " : "切换新渠道失败： ") + tarPlatformType);
        ServerConfigSystem.Instance.DL_VersionBase();
    }
}
