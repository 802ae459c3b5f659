using System.Buffers.Binary;
using System.IO.Compression;

namespace Orvelund.Net;

/// <summary>
/// The framing: a packed message becomes the bytes on the line, and bytes from the line become messages.
/// A packet is a length with marks, then its content; packets from a gate hold any number of messages with lengths of their own.
/// The main thread sends, the receiver thread does the rest.
/// </summary>
public sealed class NetClient(INetGame game)
{
    public const int PACKET_HEAD_SIZE = 4, MIN_PACKET_SIZE = 10, PACKET_MAX_SIZE = 0xFFFF, BIG_PACKET_MAX_SIZE = 0xFFFFFF;
    public const uint PACKET_FLAG_ZIP = 0x40000000, PACKET_FLAG_ENC = 0x80000000;
    const int cMaxInflated = 1 << 18;                      // four times what fits into a bare message; a few bytes could promise gigabytes
    const int cMaxBroken = 100;                            // messages that cannot be inflated, before we stop listening

    readonly ByteQueue m_recvBuffer = new(), m_dataBuffer = new();
    uint m_ulPackLength, m_ulPackHandled;                  // of the packet that is coming in
    bool m_bEncRecvPack, m_bToldPart;
    int m_broken;

    volatile bool m_bPackMsg;
    volatile Des? m_pDesEncrypt;
    bool m_bProtoKeyInit;
    uint m_dwProtoKey, m_dwSendPackCount, m_dwPopCommandCount;

    /// <summary>By how much the key of the stamps grows with each message. Both sides must agree on it.</summary>
    public uint ProtoKeyStep { get; set; }
    /// <summary>Packets are enciphered on their way out. Those that come in say themselves whether they are.</summary>
    public bool IsEncryptSend { get; set; }

    public void SetPackMsg(bool isPack) => m_bPackMsg = isPack;
    public bool IsPackMsg() => m_bPackMsg;
    public uint GetSendPackCount() => m_dwSendPackCount;
    /// <summary>Messages that the game has taken in this frame.</summary>
    public uint GetPopCommandCount() => m_dwPopCommandCount;
    public void ResetPopCommandCount() => m_dwPopCommandCount = 0;
    internal void CountPopCommand() => m_dwPopCommandCount++;
    /// <summary>From now on messages carry stamps, by which the other side knows that none is missing or repeated.</summary>
    public void SetProtoKey(uint key) => (m_dwProtoKey, m_bProtoKeyInit) = (key, true);
    public void SetDesKey(byte[]? key)
    {
        m_pDesEncrypt = new Des();                         // a bad key must not leave the one before it in use
        m_pDesEncrypt.setDes(key);
    }

    /// <summary>A new conversation: nothing that was left of the last one, and no stamps.</summary>
    public void ClearAll()
    {
        ClearReceived();
        m_bProtoKeyInit = false;
    }

    public static void Client_SetKey(List<byte> key, byte[] from, int size) { key.Clear(); key.AddRange(from[..size]); }
    public static void Client_GetKey(List<byte> key, byte[] to, int size) => key.CopyTo(to);

    // ---- sending
    public byte[] GetSendPack(byte[] message)
    {
        if (message.Length >= 6)
            BinaryPrimitives.WriteUInt32LittleEndian(message.AsSpan(1), m_bProtoKeyInit ? ++m_dwSendPackCount + (m_dwProtoKey += ProtoKeyStep) : 0);
        bool zip = ((message.Length + 11) & ~7) > 40;
        var body = zip ? _Deflate(message) : message;
        int length = IsEncryptSend ? (body.Length + 7) & ~7 : body.Length;
        var packet = new byte[PACKET_HEAD_SIZE + length];
        BinaryPrimitives.WriteUInt32LittleEndian(packet, (uint)length | (zip ? PACKET_FLAG_ZIP : 0) | (IsEncryptSend ? PACKET_FLAG_ENC : 0));
        body.CopyTo(packet, PACKET_HEAD_SIZE);
        if (IsEncryptSend) m_pDesEncrypt?.encrypt(packet, PACKET_HEAD_SIZE, length);
        return packet;
    }

    static byte[] _Deflate(byte[] message)
    {
        using var body = new MemoryStream();
        using (var zip = new ZLibStream(body, CompressionLevel.Optimal)) zip.Write(message);
        return body.ToArray();
    }

    // ---- receiving
    internal void ClearReceived()
    {
        m_recvBuffer.Clear();
        m_dataBuffer.Clear();
        (m_ulPackLength, m_ulPackHandled, m_bEncRecvPack, m_bToldPart, m_broken) = (0, 0, false, false, 0);
    }

    public void OnRecvData(ReadOnlySpan<byte> bytes) => m_recvBuffer.Add(bytes);
    /// <summary>Enough for a message, framed or not.</summary>
    public bool IsHasRecvData() => m_recvBuffer.Length + m_dataBuffer.Length >= MIN_PACKET_SIZE;
    /// <summary>Unpacked data waits that may hold a message: it is longer than the length which begins one.</summary>
    public bool IsHasDataNotToMsg() => m_dataBuffer.Length > PACKET_HEAD_SIZE;
    /// <summary>A packet or a message has begun whose end is still missing.</summary>
    public bool IsHasPart() => m_recvBuffer.Length > 0 || m_dataBuffer.Waiting.ContainsAnyExcept((byte)0) || m_ulPackHandled < m_ulPackLength;

    /// <summary>Takes the next part of what came in out of its packet. False when there is nothing to take yet.</summary>
    public bool DealDataFromNetStream()
    {
        bool begins = m_bPackMsg && m_ulPackHandled == m_ulPackLength && m_recvBuffer.Length >= PACKET_HEAD_SIZE;
        if (begins)
        {
            uint word = BinaryPrimitives.ReadUInt32LittleEndian(m_recvBuffer.Waiting);
            (m_ulPackLength, m_ulPackHandled, m_bEncRecvPack) = (word & BIG_PACKET_MAX_SIZE, 0, (word & PACKET_FLAG_ENC) != 0);
            m_recvBuffer.Skip(PACKET_HEAD_SIZE);
        }
        int missing = m_bPackMsg ? (int)(m_ulPackLength - m_ulPackHandled) : int.MaxValue, amount = Math.Min(m_recvBuffer.Length, missing);
        if (m_bEncRecvPack)
        {
            if (amount < missing) amount &= ~7;            // the rest of a block is still on its way
            if (m_pDesEncrypt is { } des) m_recvBuffer.Change(amount & ~7, des.decrypt);
        }
        m_dataBuffer.Add(m_recvBuffer.Waiting[..amount]);
        m_recvBuffer.Skip(amount);
        if (m_bPackMsg) m_ulPackHandled += (uint)amount;
        _SkipFilling();                                    // now it shows what the last zero of the packet before was
        return begins || amount > 0;
    }

    /// <summary>The next whole message; nothing while there is none.</summary>
    public byte[]? GetMsgPackFromNetStream()
    {
        while (IsHasDataNotToMsg())
        {
            uint word = BinaryPrimitives.ReadUInt32LittleEndian(m_dataBuffer.Waiting);
            int n = (int)(word & PACKET_MAX_SIZE);
            if (!m_bPackMsg && n > 3) n -= PACKET_HEAD_SIZE;
            if (m_dataBuffer.Length < n + PACKET_HEAD_SIZE)
            {
                if (!m_bToldPart) game.Debug($"粘包，偏移位置 = {n + PACKET_HEAD_SIZE} datasize  = {m_dataBuffer.Length}");
                m_bToldPart = true;                        // once, however slowly the rest drips in
                return null;
            }
            m_bToldPart = false;
            var data = m_dataBuffer.Waiting.Slice(PACKET_HEAD_SIZE, n).ToArray();
            m_dataBuffer.Skip(n + PACKET_HEAD_SIZE);
            if ((word & PACKET_FLAG_ZIP) != 0) data = _Inflate(data);
            if (data.Length > 0) return data;              // nothing at all is what fills up a block
        }
        return null;
    }

    /// <summary>Call it after the messages of a packet: skips what only fills its end, so that the next message comes first.</summary>
    public void OnDealedDataFromNetStream() => _SkipFilling();

    /// <summary>
    /// Zeros fill up the last block of an enciphered packet. A length can begin with one zero too, but not with two;
    /// and if one is filling, the fifth byte is the last of a length, 0 or 0x40, with which no message begins.
    /// </summary>
    void _SkipFilling() { while (m_dataBuffer.Waiting is [0, 0, ..] or [0, _, _, _, 0 or 0x40, ..]) m_dataBuffer.Skip(1); }

    byte[] _Inflate(byte[] data)
    {
        try
        {
            using var zip = new ZLibStream(new MemoryStream(data), CompressionMode.Decompress);
            using var message = new MemoryStream();
            var part = new byte[4096];
            for (int n; (n = zip.Read(part)) > 0; message.Write(part, 0, n))
                if (message.Length + n > cMaxInflated) throw new InvalidDataException($"{data.Length} bytes become more than {cMaxInflated}");
            return message.ToArray();
        }
        catch (Exception e) when ((e is InvalidDataException or IOException) && ++m_broken <= cMaxBroken)
        {
            game.Except(e, "解压消息包异常！");
            return [];
        }
    }
}
