using System.Buffers.Binary;
using System.IO.Compression;
using SharpCompress.Compressors.LZMA;

namespace Orvelund.Game;

/// <summary>Unpacks data files: 5 bytes that set the coder, 8 bytes with the size, then the stream. And whole archives.</summary>
public static class UnpackTools
{
    const int head = 13, largest = 64 << 20;               // a damaged size must not take all memory

    public static byte[] UnpackByLzmaBytes(byte[] oriData)
    {
        if (oriData.Length < head) throw new InvalidDataException("a packed file is cut off");
        ulong size = BinaryPrimitives.ReadUInt64LittleEndian(oriData.AsSpan(5));
        if (size > largest) throw new InvalidDataException($"a packed file claims {size} bytes");
        using var body = new MemoryStream(oriData, head, oriData.Length - head);
        using var stream = LzmaStream.Create(oriData[..5], body, body.Length, (long)size);
        var data = new byte[size];
        stream.ReadExactly(data);
        return data;
    }
    public static byte[] UnpackByLzma(byte[] oriData) => UnpackByLzmaBytes(oriData);
    public static byte[] UnpackByLzma(string filename) => UnpackByLzmaBytes(File.ReadAllBytes(filename));
    public static byte[]? UnpackByLzmaFilePath(string filename) => File.Exists(filename) ? UnpackByLzmaBytes(File.ReadAllBytes(filename)) : null;

    /// <summary>Every file of the archive, overwriting what is there; never outside the target.</summary>
    public static bool UnPackByZip(string orgPath, string tarPath, Action<string>? progressFileHandle = null)
    {
        try
        {
            var root = Path.GetFullPath(tarPath) + Path.DirectorySeparatorChar;
            using var zip = ZipFile.OpenRead(orgPath);
            foreach (var entry in zip.Entries)
            {
                var path = Path.GetFullPath(Path.Combine(root, entry.FullName));
                if (!path.StartsWith(root, StringComparison.Ordinal)) throw new InvalidDataException($"{entry.FullName} leads out of the archive");
                if (entry.Name == "") { Directory.CreateDirectory(path); continue; }
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                entry.ExtractToFile(path, overwrite: true);
                progressFileHandle?.Invoke(entry.FullName);
            }
            return true;
        }
        catch (Exception e) { LoggerHelper.Error(e.Message); return false; }
    }
}
