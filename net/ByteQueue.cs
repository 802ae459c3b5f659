namespace Orvelund.Net;

/// <summary>Bytes that come in at the end and leave at the front. It grows to what waits at the same time, not to what passes through.</summary>
sealed class ByteQueue
{
    byte[] m_bytes = new byte[1024];
    int m_from, m_to;

    public int Length => m_to - m_from;
    public ReadOnlySpan<byte> Waiting => m_bytes.AsSpan(m_from, Length);

    public void Add(ReadOnlySpan<byte> bytes)
    {
        if (m_to + bytes.Length > m_bytes.Length)
        {
            var old = Waiting;
            if (Length + bytes.Length > m_bytes.Length) m_bytes = new byte[Math.Max(m_bytes.Length * 2, Length + bytes.Length)];
            old.CopyTo(m_bytes);
            (m_from, m_to) = (0, old.Length);
        }
        bytes.CopyTo(m_bytes.AsSpan(m_to));
        m_to += bytes.Length;
    }

    public void Skip(int n) { if ((m_from += n) == m_to) m_from = m_to = 0; }
    public void Clear() => m_from = m_to = 0;

    /// <summary>The next n bytes where they lie, for whoever changes them in place.</summary>
    public void Change(int n, Action<byte[], int, int> change) => change(m_bytes, m_from, n);
}
