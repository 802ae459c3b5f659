/*
 * Keeps returned objects on a stack and creates a new one only when that is empty. CountAll grows
 * only on creation, so CountActive is what was created minus what waits.
 */
namespace Orvelund.Game;

/// <summary>Hands out used objects again, the last returned first.</summary>
public sealed class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null) where T : class, new()
{
    readonly Stack<T> m_Stack = new();

    public int CountAll { get; private set; }
    public int CountInactive => m_Stack.Count;
    public int CountActive => CountAll - CountInactive;

    public T Get()
    {
        if (!m_Stack.TryPop(out var element)) { element = new T(); CountAll++; }
        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        // Compares with the top alone: this catches the same object returned twice in a row,
        // before actionOnRelease runs.
        if (m_Stack.TryPeek(out var top) && ReferenceEquals(top, element))
            throw new InvalidOperationException("Internal error. Trying to destroy object that is already released to pool.");
        actionOnRelease?.Invoke(element);
        m_Stack.Push(element);
    }
}
