using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What is fixed for one channel of distribution.</summary>
public sealed record PlatformBase(PlatformType PlatType, int ChannelID, SDKPluginType UseSDKType, string PlatComment)
{
    public string GameName { get; init; } = "Orvelund";
    public string CompanyName { get; init; } = "Kelvaro";
    public string BundleName { get; init; } = "com.vexo.orvelund";
    public string BundleVersion { get; init; } = "1.0.0";
    public int VersionCode { get; init; } = 1;
    public uint ClientPackVersion { get; init; } = 1;
    /// <summary>The setting of this machine that names the channel's resource server, as "http://10.0.0.5:8080". Usually there is none.</summary>
    public string ServerSetting { get; init; } = "";
    public string PluginResPath => App.Current.Prefs.Get(ServerSetting) is { Length: > 0 } server ? $"{server.TrimEnd('/')}/{cServerFolder}/" : "NULL PATH";
    public const string cServerFolder = "DuskwellRes";
}
