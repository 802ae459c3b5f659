/*
 * Decodes LZMA data held wholly in memory; each overload ends in UnpackByLzmaBytes, which throws
 * on a bad header before it allocates. StreamDataBytesLoad also runs it over the player's own copy
 * just to test it, and a throw there makes the loader turn to the packaged file.
 */
using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Orvelund.Game;

/// <summary>Unpacks data files: 5 bytes that set the coder, 8 bytes with the size, then the stream.</summary>
public static partial class UnpackTools
{
    const int head = 13, largest = 64 << 20;               // a damaged size must not take all memory

    public static byte[] UnpackByLzmaBytes(byte[] oriData)
    {
        if (oriData.Length < head) throw new InvalidDataException("a packed file is cut off");
        ulong size = BinaryPrimitives.ReadUInt64LittleEndian(oriData.AsSpan(5));
        // Read unsigned, eight bytes of 0xFF are a huge number and stop here; as a long they would
        // be -1.
        if (size > largest) throw new InvalidDataException($"a packed file claims {size} bytes");
        using var body = new MemoryStream(oriData, head, oriData.Length - head);
        using var stream = LzmaStream.Create(oriData[..5], body, body.Length, (long)size);
        var data = new byte[size];
        // Throws when the stream ends before the claimed size, so a half-filled array is not
        // returned.
        stream.ReadExactly(data);
        return data;
    }
    public static byte[] UnpackByLzma(byte[] oriData) => UnpackByLzmaBytes(oriData);
    public static byte[] UnpackByLzma(string filename) => UnpackByLzmaBytes(File.ReadAllBytes(filename));
    public static byte[]? UnpackByLzmaFilePath(string filename) => File.Exists(filename) ? UnpackByLzmaBytes(File.ReadAllBytes(filename)) : null;
}
