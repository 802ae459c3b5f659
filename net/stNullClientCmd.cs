namespace Orvelund.Net;

/// <summary>Base of all messages: a head of ten bytes, then the fields of the class.</summary>
public class stNullClientCmd : WireRecord
{
    public byte gsCmd;                                     // the family
    public uint gsKey;                                     // the framing writes its stamp here
    public byte gsParam;                                   // the message within its family
    public uint dwTimestamp;                               // of packing, in milliseconds of the game
    protected ByteBuffer? mByteBuffer;                     // while a message is packed or unpacked

    /// <summary>Tells the time of the game, which this project does not know. Each game sets its own, and no other sees that.</summary>
    public static Func<uint> Elapsed { get => elapsed.Value ?? (static () => 0); set => elapsed.Value = value; }
    static readonly AsyncLocal<Func<uint>?> elapsed = new();

    public stNullClientCmd() { }
    protected stNullClientCmd(byte family, byte number) => (gsCmd, gsParam) = (family, number);

    public virtual void Pack()
    {
        mByteBuffer = new ByteBuffer();
        mByteBuffer.WriteByte(gsCmd);
        mByteBuffer.WriteUInt(gsKey);
        mByteBuffer.WriteByte(gsParam);
        mByteBuffer.WriteUInt(dwTimestamp = Elapsed());
        PackData(mByteBuffer);
    }

    /// <summary>A message that is too short throws; what came before is set.</summary>
    public virtual void UnPack(byte[] data)
    {
        mByteBuffer = new ByteBuffer(data);
        (gsCmd, gsKey, gsParam, dwTimestamp) = (mByteBuffer.ReadByte(), mByteBuffer.ReadUInt(), mByteBuffer.ReadByte(), mByteBuffer.ReadUInt());
        UnPackData(mByteBuffer);
        ReleaseByteBuffer();
    }

    public virtual void ReleaseByteBuffer()
    {
        mByteBuffer?.Close();
        mByteBuffer = null;
    }
    public virtual byte[]? GetDataBytes() => mByteBuffer?.ToBytes();
    public virtual void CopyNullData(stNullClientCmd other) =>
        (gsCmd, gsKey, gsParam, dwTimestamp) = (other.gsCmd, other.gsKey, other.gsParam, other.dwTimestamp);
}
