/*
 * Static front to the one EventController of the running app. The enum overloads cast to int, so
 * both forms address the same event: DBDataChanged and 7 share their handlers. A raise calls the
 * handlers before it returns.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Numbered events of the running game: whoever changes something raises one, whoever cares listens.</summary>
public static class EventDispatcher
{
    static EventController Controller => App.Current.Single<EventController>();
    public static IReadOnlyDictionary<int, Delegate[]> sPropTheRouter => Controller.PropTheRouter;

    public static void AddEventListener(int eventId, DGameEventHandle eventHandle) => Controller.AddEventListener(eventId, eventHandle);
    public static void AddEventListener(EventEnum eventEnum, DGameEventHandle eventHandle) => Controller.AddEventListener((int)eventEnum, eventHandle);
    /// <summary>
    /// Matches by method and target, so a lambda written anew finds nothing; a handler added twice
    /// needs two removals.
    /// </summary>
    public static void RemoveEventListener(int eventId, DGameEventHandle eventHandle) => Controller.RemoveEventListener(eventId, eventHandle);
    public static void RemoveEventListener(EventEnum eventEnum, DGameEventHandle eventHandle) => Controller.RemoveEventListener((int)eventEnum, eventHandle);

    public static void TriggerEvent(IEvent evt) => Controller.TriggerEvent(evt);
    /// <summary>
    /// Numbers are boxed, so a handler must unbox the exact type: a uint cast to int throws.
    /// </summary>
    public static void TriggerEvent(EventEnum eventEnum, object? param1 = null, object? param2 = null) =>
        Controller.TriggerEvent(new GameEvent((int)eventEnum, param1, param2));
}
