namespace Orvelund.Net;

/// <summary>Blocks of bytes on their way from one thread to another, the oldest first.</summary>
public sealed class CStreamQueue
{
    const int cBlock = 64;                                 // what a block costs beside its bytes, about
    readonly Queue<byte[]> m_queue = [];
    int m_weight;

    /// <summary>Keeps a copy.</summary>
    public void Push(byte[] data, int size)
    {
        var block = data[..size];
        lock (m_queue) { m_queue.Enqueue(block); m_weight += size + cBlock; }
    }

    /// <returns>0 with the oldest block; 1 when there is none; 2 when it is larger than that, and stays</returns>
    public int Pop(out byte[]? block, uint maxSize = uint.MaxValue)
    {
        lock (m_queue)
        {
            if (!m_queue.TryPeek(out block)) return 1;
            if (block.Length > maxSize) return 2;
            m_queue.Dequeue();
            m_weight -= block.Length + cBlock;
            return 0;
        }
    }

    public void Clear() { lock (m_queue) { m_queue.Clear(); m_weight = 0; } }
    public bool IsEmpty() => GetSize() == 0;
    public int GetSize() { lock (m_queue) return m_queue.Count; }
    /// <summary>Roughly the memory that waits here.</summary>
    public int GetWeight() { lock (m_queue) return m_weight; }
    public byte[] GetFront() { lock (m_queue) return m_queue.Peek(); }
}
