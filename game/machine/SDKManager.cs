/*
 * Builds the log-in plugin, the event log and the crash reporter as components under the Keep
 * node, then gives the rest of the game access to them. InitSDKManager must run before
 * GetCurUseSDK is used. Events come in from TrackEventManager and go on to AttributionPlugin.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns what joins the game to its surroundings: the log-in of the channel, the events that players reach, the reports of crashes.</summary>
public sealed class SDKManager
{
    public static SDKManager Instance => App.Current.Single<SDKManager>();

    const bool cIsOpenAttribution = true, cIsOpenCrashReport = true;
    SDKBasePlugin? mCurUseSDKPlugin;
    AttributionPlugin? mAttributionPlugin;

    public int PropCurZoneID { get; private set; }
    public string PropCurZoneName { get; private set; } = "";

    public void InitSDKManager()
    {
        var keep = App.Current.Keep;
        // A channel without a record gives null here and lands in the last case, like
        // SDKPluginType.None: the base plugin, which only warns that there is no way to log in.
        mCurUseSDKPlugin = PluginSetting.GetCurUsePlatform()?.UseSDKType switch
        {
            SDKPluginType.AndroidUDID => new Node("AndroidUDIDSdkObj", keep).Add<SDKAndroidUDIDPlugin>(),
            SDKPluginType.Common => new Node("CommonSdkObj", keep).Add<SDKCommonPlugin>(),
            _ => new Node("SdkObj", keep).Add<SDKBasePlugin>()
        };
        mCurUseSDKPlugin.SDKInit();
        if (cIsOpenAttribution) mAttributionPlugin = new Node(AttributionPlugin.ATTRIBUTION_GAME_OBJECT, keep).Add<AttributionPlugin>();
        // No field is needed, for the component subscribes to unhandled exceptions by itself.
        if (cIsOpenCrashReport) keep.Add<CrashReport>();
    }

    /// <summary>Nothing before the root has started.</summary>
    public SDKBasePlugin GetCurUseSDK() => mCurUseSDKPlugin!;
    public void SetCurLoginZoneInfo(int zoneId, string zoneName) => (PropCurZoneID, PropCurZoneName) = (zoneId, zoneName);
    /// <summary>
    /// Before InitSDKManager has made the plugin, events are dropped without an error.
    /// </summary>
    public void TrackAttributionEvent(int eventId, IReadOnlyDictionary<string, string>? eventDic, int param) =>
        mAttributionPlugin?.TrackEvent(eventId, eventDic, param);
}
