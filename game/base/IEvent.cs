namespace Orvelund.Game;

/// <summary>What a handler is told: the event and up to two parameters.</summary>
public interface IEvent
{
    int GetKey();
    object? GetParam1();
    object? GetParam2();
}

public delegate void DGameEventHandle(IEvent evt);

public sealed class GameEvent(int k, object? p1 = null, object? p2 = null) : IEvent
{
    public int GetKey() => k;
    public object? GetParam1() => p1;
    public object? GetParam2() => p2;
}
