using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

/// <summary>
/// A row of the older tables, which came as bytes: its public fields in their order, texts in fields of fixed width, nothing between them.
/// The game reads its own tables from <see cref="TableManager"/>; these wait for whoever brings such bytes.
/// </summary>
public abstract class ByteRow : RecordBase
{
    /// <returns>the row's number, which comes first</returns>
    public uint Load(ByteBuffer byteBuffer)
    {
        Wire.Read(byteBuffer, this);
        LoadYYBText();
        DealRecordData();
        return Wire.First(this);
    }
}
