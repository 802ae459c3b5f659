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
    public string PluginResPath { get; init; } = "NULL PATH";            // no server offers files yet
}
