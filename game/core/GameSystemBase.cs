namespace Orvelund.Game;

/// <summary>One part of the game that lives for the whole run. The root calls these in the order of its list.</summary>
public abstract class GameSystemBase
{
    public virtual void SysInitial() => AddAllEvents();
    public virtual void SysUpdate() { }
    public virtual void SysFinalize() => RemoveAllEvents();
    public virtual void AddAllEvents() { }
    public virtual void RemoveAllEvents() { }
    public virtual void ClearSysData() { }
    public virtual void PreloadRes() { }
}
