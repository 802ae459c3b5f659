using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The channel of this build, and answers for channels that have no record.</summary>
public sealed class PluginSetting
{
    static readonly PlatformBase[] sAllPalt =
    [
        new(PlatformType.eCommon, 7, SDKPluginType.Common, "内网服务器") { GameName = "Orvelund白包", BundleVersion = "1.0.2", VersionCode = 2 },
        new(PlatformType.eCommon_Brannoc, 11, SDKPluginType.Common, "布兰诺服务器"),
        new(PlatformType.eCommon_LinShi, 8, SDKPluginType.Common, "疫情用（外网）"),
        new(PlatformType.eAndroidUDIDSdk, 30, SDKPluginType.AndroidUDID, "Android") { BundleName = "com.brindle.orvl", BundleVersion = "1.0.2", VersionCode = 2 }
    ];

    PlatformType mCurPlatType = PlatformType.eAndroidUDIDSdk;
    public static PlatformType CurPlatType
    {
        get => App.Current.Single<PluginSetting>().mCurPlatType;
        private set => App.Current.Single<PluginSetting>().mCurPlatType = value;
    }

    public static PlatformBase? GetCurUsePlatform() => Array.Find(sAllPalt, p => p.PlatType == CurPlatType);
    public static int GetChannelID() => GetCurUsePlatform()?.ChannelID ?? 99999;
    public static string GetPluginResPath() => GetCurUsePlatform()?.PluginResPath ?? "NULL PATH";
    public static string GetPackageName() => GetCurUsePlatform()?.BundleName ?? "";
    public static uint GetClientPackVersion() => GetCurUsePlatform()?.ClientPackVersion ?? 0;
    public static bool IsCommonSDK() => CurPlatType is PlatformType.eCommon or PlatformType.eCommon_WaiWangTest or PlatformType.eCommon_WaiWangReal;
    public static bool IsNeedSelectServer() => CurPlatType is PlatformType.eCommon or PlatformType.eCommon_LinShi;
    public static bool IsNeedLockFrame() => CurPlatType != PlatformType.eCommon;

    /// <summary>Before the game starts: the log-in that start-up made stays.</summary>
    public static void SwitchCurPlatform(PlatformType tarPlatformType)
    {
        if (tarPlatformType == CurPlatType) return;
        CurPlatType = tarPlatformType;
        LoggerHelper.Debug((GetCurUsePlatform() != null ? "切换新渠道成功： " : "切换新渠道失败： ") + tarPlatformType);
    }
}
