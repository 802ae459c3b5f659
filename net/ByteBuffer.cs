using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Orvelund.Net;

/// <summary>The fields of a message as bytes, lowest byte first. It either writes or reads, as its constructor says, and belongs to one thread.</summary>
public sealed class ByteBuffer
{
    readonly List<byte>? mTarPackList;
    readonly byte[]? mTarUnpackArray;
    int mCurUnpackPos;
    bool mIsClosed;

    public ByteBuffer() => mTarPackList = [];
    /// <param name="src">is read where it lies; without one the buffer writes</param>
    public ByteBuffer(byte[]? src) { if (src == null) mTarPackList = []; else mTarUnpackArray = src; }

    /// <summary>What was written so far; nothing when this buffer reads.</summary>
    public byte[]? ToBytes() => mIsClosed ? null : mTarPackList?.ToArray();
    public void Close() => mIsClosed = true;
    public void Flush() { }

    /// <summary>Bytes that wait to be read. A message that promises more elements than fit into them is wrong.</summary>
    public int Left => _Source.Length - mCurUnpackPos;

    // ---- writing
    public void WriteByte(byte v) => _Target.Add(v);
    public void WriteShort(short v) => _Write(v);
    public void WriteUShort(ushort v) => _Write(v);
    public void WriteInt(int v) => _Write(v);
    public void WriteUInt(uint v) => _Write(v);
    public void WriteLong(long v) => _Write(v);
    public void WriteULong(ulong v) => _Write(v);
    public void WriteFloat(float v) => _Write(v);
    public void WriteDouble(double v) => _Write(v);
    public void WriteBytes(byte[] v) => _Target.AddRange(v);
    /// <summary>Always n bytes, with zeros behind a shorter text. One that is too long writes nothing.</summary>
    public void WriteString(string v, uint n)
    {
        var field = new byte[n];
        StringToBytes(v, field);
        WriteBytes(field);
    }

    // ---- reading
    public byte ReadByte() => _Take(1)[0];
    public short ReadShort() => _Read<short>();
    public ushort ReadUShort() => _Read<ushort>();
    public int ReadInt() => _Read<int>();
    public uint ReadUInt() => _Read<uint>();
    public long ReadLong() => _Read<long>();
    public ulong ReadULong() => _Read<ulong>();
    public float ReadFloat() => _Read<float>();
    public double ReadDouble() => _Read<double>();
    public int ReadLongAsInt() => (int)ReadLong();
    public uint ReadULongAsUint() => (uint)ReadULong();
    public byte[] ReadBytes(int n) => _Take(n).ToArray();
    public string ReadString(int n) => BytesToString(ReadBytes(n));

    List<byte> _Target => !mIsClosed && mTarPackList != null ? mTarPackList : throw new InvalidOperationException("This buffer does not write.");
    byte[] _Source => !mIsClosed && mTarUnpackArray != null ? mTarUnpackArray : throw new InvalidOperationException("This buffer does not read.");

    // Every system that runs the game keeps the lowest byte first, as the wire does.
    void _Write<T>(T v) where T : unmanaged
    {
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<T>()];
        Unsafe.WriteUnaligned(ref bytes[0], v);
        foreach (byte b in bytes) _Target.Add(b);
    }
    T _Read<T>() where T : unmanaged => Unsafe.ReadUnaligned<T>(ref _Take(Unsafe.SizeOf<T>())[0]);

    Span<byte> _Take(int n)
    {
        var source = _Source;
        if (n < 0 || n > source.Length - mCurUnpackPos)
            throw new ArgumentOutOfRangeException(nameof(n), $"{n} bytes wanted, {source.Length - mCurUnpackPos} left");
        mCurUnpackPos += n;
        return source.AsSpan(mCurUnpackPos - n, n);
    }

    // ---- without a buffer
    public static uint BytesToUint(byte[] src, int i) => BinaryPrimitives.ReadUInt32LittleEndian(src.AsSpan(i));
    public static byte[] UintToBytes(uint v, byte[] src, int i)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(src.AsSpan(i), v);
        return src;
    }
    public static string BytesToString(byte[] src) => Encoding.UTF8.GetString(src).Split('\0')[0];
    public static string BytesToString(byte[] src, int start, int length) => BytesToString(src[start..(start + length)]);
    public static void StringToBytes(string text, byte[] target) => Encoding.UTF8.GetBytes(text, target);
    public static byte[] Utf8StrToBytes(string text) => Encoding.UTF8.GetBytes(text);
    public static string Utf8BytesToString(byte[] src) => Encoding.UTF8.GetString(src);
    public static int getUtf8BytesLength(byte[] src) => src.Length;
    public static byte[]? CreateByteArray(int n) => n >= 1 ? new byte[n] : null;
    public static void ArrayCopy(byte[] src, byte[] target, int n) => src.AsSpan(0, n).CopyTo(target);
}
