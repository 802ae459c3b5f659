namespace Orvelund.Game;

/// <summary>
/// A heap whose head has the lowest priority value; entries can also be taken out by their key.
/// Of two equal priorities the later entry comes first.
/// </summary>
public class KeyedPriorityQueue<K, V, P> where V : class
{
    public readonly record struct HeapNode(K Key, V? Value, P Priority);

    readonly List<HeapNode> heap = [default];              // counted from 1: the parent of i is i / 2
    readonly Comparer<P> priorityComparer = Comparer<P>.Default;

    /// <summary>Tells the old and the new head.</summary>
    public event EventHandler<KeyedPriorityQueueHeadChangedEventArgs<V>>? FirstElementChanged;

    public int Count => heap.Count - 1;
    public IReadOnlyList<K> Keys => [.. heap.Skip(1).Select(n => n.Key)];
    public IReadOnlyList<V?> Values => [.. heap.Skip(1).Select(n => n.Value)];

    protected virtual bool IsHigher(P p1, P p2) => priorityComparer.Compare(p1, p2) < 1;

    public V? Peek() => Count > 0 ? heap[1].Value : null;

    public void Enqueue(K key, V value, P priority)
    {
        var old = Peek();
        heap.Add(new(key, value, priority));
        Rise(Count);
        Notify(old, Peek());
    }

    public V? Dequeue()
    {
        if (Count == 0) return null;
        var first = Take(1);
        Notify(null, Peek());
        return first;
    }

    public V? Remove(K key)
    {
        int at = heap.FindIndex(1, n => EqualityComparer<K>.Default.Equals(n.Key, key));
        if (at < 0) return null;
        var old = Peek();
        var removed = Take(at);
        Notify(old, Peek());
        return removed;
    }

    /// <summary>The first value that matches and is due no later than this priority.</summary>
    public V? FindByPriority(P priority, Predicate<V> match) => Search(1, priority, match);

    V? Search(int i, P priority, Predicate<V> match)
    {
        if (i > Count || !IsHigher(heap[i].Priority, priority)) return null;           // all below are later still
        return heap[i].Value is { } value && match(value) ? value : Search(2 * i, priority, match) ?? Search(2 * i + 1, priority, match);
    }

    public void Clear() => heap.RemoveRange(1, Count);

    V? Take(int at)
    {
        var taken = heap[at].Value;
        heap[at] = heap[^1];
        heap.RemoveAt(Count);
        if (at <= Count && Heapify(at) == at) Rise(at);    // the last entry leaves no gap that another would have to fill
        return taken;
    }

    void Rise(int i)
    {
        for (; i > 1 && IsHigher(heap[i].Priority, heap[i / 2].Priority); i /= 2) Swap(i, i / 2);
    }

    int Heapify(int i)
    {
        while (true)
        {
            int highest = i;
            for (int child = 2 * i; child <= 2 * i + 1 && child <= Count; child++)
                if (IsHigher(heap[child].Priority, heap[highest].Priority)) highest = child;
            if (highest == i) return i;
            Swap(i, highest);
            i = highest;
        }
    }

    void Swap(int a, int b) => (heap[a], heap[b]) = (heap[b], heap[a]);

    void Notify(V? oldHead, V? newHead)
    {
        if (!Equals(oldHead, newHead)) FirstElementChanged?.Invoke(this, new(oldHead, newHead));
    }
}

public sealed class KeyedPriorityQueueHeadChangedEventArgs<V>(V? oldFirstElement, V? newFirstElement) : EventArgs where V : class
{
    public V? OldFirstElement => oldFirstElement;
    public V? NewFirstElement => newFirstElement;
}
