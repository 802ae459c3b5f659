/*
 * Picks the channel from this machine's settings and answers questions about it from a table of
 * records. The static methods go through one shared object, which holds the choice; SDKManager
 * asks here which log-in to build.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The channel of this build, and answers for channels that have no record.</summary>
public sealed partial class PluginSetting
{
    /// <summary>Settings of this machine: the channel by its name, and the resource servers of those that have one.</summary>
    public const string cPlatform = "Platform", cLocalServer = "Net_LocalServer", cPublicServer = "Net_PublicServer";

    /// <summary>
    /// Found by PlatType, and the first match wins, so a second row for the same type would not be
    /// seen.
    /// </summary>
    static readonly PlatformBase[] sAllPalt =
    [
        new(PlatformType.eCommon, 7, SDKPluginType.Common, "内网服务器") { GameName = "Orvelund白包", BundleVersion = "1.0.2", VersionCode = 2, ServerSetting = cLocalServer },
        new(PlatformType.eCommon_Brannoc, 11, SDKPluginType.Common, "布兰诺服务器") { ServerSetting = cLocalServer },
        new(PlatformType.eCommon_LinShi, 8, SDKPluginType.Common, "疫情用（外网）") { ServerSetting = cPublicServer },
        new(PlatformType.eAndroidUDIDSdk, 30, SDKPluginType.AndroidUDID, "Android") { BundleName = "com.brindle.orvl", BundleVersion = "1.0.2", VersionCode = 2 }
    ];

    /// <summary>
    /// Read once, when the object is made, so a later change of the setting does not reach it. Text
    /// that is no PlatformType leaves the Android channel.
    /// </summary>
    PlatformType mCurPlatType = Enum.TryParse(App.Current.Prefs.Get(cPlatform), out PlatformType chosen) ? chosen : PlatformType.eAndroidUDIDSdk;
    public static PlatformType CurPlatType => App.Current.Single<PluginSetting>().mCurPlatType;

    /// <summary>
    /// Null for a channel without a row, such as eNone. The getters below then answer 99999, "NULL
    /// PATH", an empty name or 0, so their callers need no check.
    /// </summary>
    public static PlatformBase? GetCurUsePlatform() => Array.Find(sAllPalt, p => p.PlatType == CurPlatType);
    public static int GetChannelID() => GetCurUsePlatform()?.ChannelID ?? 99999;
    /// <summary>
    /// "NULL PATH" also comes back from a channel that has a row but no server set on this machine.
    /// </summary>
    public static string GetPluginResPath() => GetCurUsePlatform()?.PluginResPath ?? "NULL PATH";
    public static string GetPackageName() => GetCurUsePlatform()?.BundleName ?? "";
    public static uint GetClientPackVersion() => GetCurUsePlatform()?.ClientPackVersion ?? 0;
    public static bool IsCommonSDK() => CurPlatType is PlatformType.eCommon or PlatformType.eCommon_WaiWangTest or PlatformType.eCommon_WaiWangReal;
    public static bool IsNeedSelectServer() => CurPlatType is PlatformType.eCommon or PlatformType.eCommon_LinShi;
    public static bool IsNeedLockFrame() => CurPlatType != PlatformType.eCommon;
}
