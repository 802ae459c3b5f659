namespace Orvelund.Game;

/// <summary>Keeps the handlers of every event in the order in which they subscribed. Those of one event are all of one type.</summary>
public sealed class EventController
{
    readonly Dictionary<int, Delegate[]> m_theRouter = []; // arrays never change: a raise may go on while others subscribe
    public IReadOnlyDictionary<int, Delegate[]> PropTheRouter => m_theRouter;

    public bool IsHasEvent(int eventId) => m_theRouter.ContainsKey(eventId);

    public void AddEventListener(int eventId, Delegate eventHandle)
    {
        var (chain, adding) = (m_theRouter.GetValueOrDefault(eventId, []), eventHandle.GetType());
        if (chain is [var first, ..] && first.GetType() != adding)
            throw new EventException($"Try to add not correct event {eventId}. Current type is {first.GetType().Name}, adding type is {adding.Name}.");
        m_theRouter[eventId] = [.. chain, eventHandle];
    }

    public void RemoveEventListener(int eventId, Delegate eventHandle)
    {
        var chain = m_theRouter.GetValueOrDefault(eventId, []);
        if (chain is [var first, ..] && first.GetType() != eventHandle.GetType())
            throw new EventException($"Remove listener {eventId}\" failed, Current type is {first.GetType()}, adding type is {eventHandle.GetType()}.");
        int at = Array.LastIndexOf(chain, eventHandle);
        if (at < 0) return;
        if (chain.Length == 1) m_theRouter.Remove(eventId);
        else m_theRouter[eventId] = [.. chain[..at], .. chain[(at + 1)..]];
    }

    /// <summary>Calls everybody who was subscribed when the event was raised, at once; a failure of one is logged.</summary>
    public void TriggerEvent(IEvent evt)
    {
        if (!m_theRouter.TryGetValue(evt.GetKey(), out var chain)) return;
        foreach (var handler in chain)
        {
            if (handler is not DGameEventHandle handle) throw new EventException($"TriggerEvent {evt.GetKey()} error: types of parameters are not match.");
            try { handle(evt); } catch (Exception e) { LoggerHelper.Except(e); }
        }
    }
}

/// <summary>A handler is of another type than its event has.</summary>
public sealed class EventException(string message, Exception? inner = null) : Exception(message, inner);
