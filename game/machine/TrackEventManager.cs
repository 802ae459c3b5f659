/*
 * Passes events on to SDKManager and adds a frame rate report of its own every 30 seconds.
 * SysUpdate adds up the clock's steps for that until the total has gone past cLast; ClearTimeData
 * starts the count again.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the rest of the game calls to tell how far players get; in the first twenty minutes also how smoothly it runs.</summary>
public sealed class TrackEventManager : GameSystemBase
{
    public static TrackEventManager Instance => App.Current.Single<TrackEventManager>();

    const int cBlank = 30, cLast = 1200;                   // seconds
    float mElaspedTime;
    int mTotalTime;

    public void TrackCommonEvent(int eventId, int param) => SDKManager.Instance.TrackAttributionEvent(eventId, null, param);
    public void TrackTask(uint taskId) => TrackCommonEvent(AttributionPlugin.EVENT_TASK, (int)taskId);
    public void TrackMap(uint mapId) => TrackCommonEvent(AttributionPlugin.EVENT_MAP_LEVEL, (int)mapId);
    public void TrackNewGuide(uint guideId) => TrackCommonEvent(AttributionPlugin.EVENT_NEWGUIDE, (int)guideId);

    public override void SysInitial() { base.SysInitial(); ClearTimeData(); }
    public override void ClearSysData() => ClearTimeData();
    public void ClearTimeData() => (mElaspedTime, mTotalTime) = (0, 0);

    public override void SysUpdate()
    {
        // Once the total is past cLast the first test ends the method, and the time is no longer
        // added up.
        if (mTotalTime > cLast || (mElaspedTime += App.Current.Clock.Step) < cBlank) return;
        mElaspedTime = 0;
        // Counts whole blanks, not the time that really passed; what a step ran over 30 seconds is
        // dropped with the reset above. The total is also the event's param, so the reports are
        // named af_fps_30, af_fps_60 and so on.
        mTotalTime += cBlank;
        // The invariant culture writes the number alike on machines of every language.
        var fps = FpsWatherMono.sFPSValue.ToString(System.Globalization.CultureInfo.InvariantCulture);
        SDKManager.Instance.TrackAttributionEvent(AttributionPlugin.EVENT_FPS, new Dictionary<string, string> { ["fps"] = fps }, mTotalTime);
        // 1200 is not yet past cLast, so the last report comes at 1230, and the watcher goes with
        // it unless the channel is a common one.
        if (mTotalTime > cLast && !PluginSetting.IsCommonSDK()) CGameRoot.Instance?.RemoveFpsWather();           // nobody asks for it any more
    }
}
