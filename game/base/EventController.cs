namespace Orvelund.Game;

/// <summary>Keeps the handlers of every event in the order in which they subscribed.</summary>
public sealed class EventController
{
    readonly Dictionary<int, DGameEventHandle[]> m_theRouter = [];       // arrays never change: a raise may go on while others subscribe
    public IReadOnlyDictionary<int, DGameEventHandle[]> PropTheRouter => m_theRouter;

    public bool IsHasEvent(int eventId) => m_theRouter.ContainsKey(eventId);

    public void AddEventListener(int eventId, DGameEventHandle eventHandle) =>
        m_theRouter[eventId] = [.. m_theRouter.GetValueOrDefault(eventId, []), eventHandle];

    public void RemoveEventListener(int eventId, DGameEventHandle eventHandle)
    {
        var chain = m_theRouter.GetValueOrDefault(eventId, []);
        int at = Array.LastIndexOf(chain, eventHandle);
        if (at < 0) return;
        if (chain.Length == 1) m_theRouter.Remove(eventId);
        else m_theRouter[eventId] = [.. chain[..at], .. chain[(at + 1)..]];
    }

    /// <summary>Calls everybody who was subscribed when the event was raised, at once; a failure of one is logged.</summary>
    public void TriggerEvent(IEvent evt)
    {
        if (!m_theRouter.TryGetValue(evt.GetKey(), out var chain)) return;
        foreach (var handle in chain) try { handle(evt); } catch (Exception e) { LoggerHelper.Except(e); }
    }
}
