/*
 * Turns an event's number into a fixed name and writes one log line of it. Game code reaches it
 * through TrackEventManager and SDKManager.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Writes what players reach into the log, under fixed names. Nothing leaves the machine.</summary>
public sealed class AttributionPlugin : Component
{
    /// <summary>
    /// Each number needs its case in TrackEvent, for one without a name is dropped in silence.
    /// </summary>
    public const int EVENT_INIT = 1, EVENT_CREATE_ROLE = 2, EVENT_LOGIN = 3, EVENT_ENTER_GAME = 4, EVENT_TASK = 5, EVENT_FPS = 6, EVENT_MAP_LEVEL = 7, EVENT_NEWGUIDE = 8;
    public const string ATTRIBUTION_GAME_OBJECT = "AttributionObject";

    public void TrackEvent(int eventId, IReadOnlyDictionary<string, string>? eventValue, int param)
    {
        var name = eventId switch
        {
            EVENT_INIT => "af_init_game",
            EVENT_CREATE_ROLE => "af_create_role",
            EVENT_LOGIN => "af_login",
            EVENT_ENTER_GAME => "af_enter_game",
            EVENT_TASK => "af_task_" + param,
            EVENT_FPS => "af_fps_" + param,
            EVENT_MAP_LEVEL => "af_map_level_" + param,
            EVENT_NEWGUIDE => "af_new_guide_" + param,
            _ => null
        };
        // The pairs follow the name: EVENT_FPS with param 30 and fps=60 gives "af_fps_30 fps=60",
        // and EVENT_TASK with 12 and no pairs gives "af_task_12". The first four events ignore
        // param.
        if (name != null) LoggerHelper.Info(name + string.Concat((eventValue ?? new Dictionary<string, string>()).Select(v => $" {v.Key}={v.Value}")));
    }
}
