namespace Orvelund.Game;

/// <summary>One part of the game that lives for the whole run. The root calls these in the order of its list.</summary>
public abstract class GameSystemBase
{
    readonly List<(EventEnum What, DGameEventHandle Handler)> mListening = [];
    string mFailure = "";

    public virtual void SysInitial() => AddAllEvents();
    public virtual void SysUpdate() { }
    public virtual void SysFinalize() => RemoveAllEvents();

    /// <summary>The place for every <see cref="Listen"/>.</summary>
    public virtual void AddAllEvents() { }
    public virtual void RemoveAllEvents()
    {
        foreach (var (what, handler) in mListening) EventDispatcher.RemoveEventListener(what, handler);
        mListening.Clear();
    }
    public virtual void ClearSysData() { }
    public virtual void PreloadRes() { }

    /// <summary>One that fails must not stop the others. What fails in every frame is told once.</summary>
    internal void Guard(Action<GameSystemBase> step)
    {
        try { step(this); }
        catch (Exception e)
        {
            var failure = e.GetType() + e.StackTrace;
            if (failure != mFailure) LoggerHelper.Except(e, GetType().Name);
            mFailure = failure;
        }
    }

    /// <summary>Hears an event for the rest of the run; <see cref="RemoveAllEvents"/> ends it.</summary>
    protected void Listen(EventEnum what, DGameEventHandle handler)
    {
        EventDispatcher.AddEventListener(what, handler);
        mListening.Add((what, handler));
    }
}
