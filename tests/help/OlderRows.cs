using Orvelund.Game.ByteRows;
using Orvelund.Net;

namespace Orvelund.Tests;

/// <summary>Rows of the older tables as the bytes of their files.</summary>
static class OlderRows
{
    public static byte[] Write(params ReadOnlySpan<ByteRow> rows)
    {
        var to = new ByteBuffer();
        foreach (var row in rows) Wire.Write(to, row);
        return to.ToBytes()!;
    }

    /// <summary>The game reads a file with these.</summary>
    public static void Load<T>(params T[] rows) where T : ByteRow, new() => RowStore.Instance.Read<T>(Write(rows));
}
