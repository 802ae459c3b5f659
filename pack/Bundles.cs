using System.IO.Compression;
using Orvelund.Engine;

namespace Orvelund.Pack;

/// <summary>Every folder with something to show or to hear becomes one bundle.</summary>
static class Bundles
{
    public static IEnumerable<Job> Jobs(string content)
    {
        foreach (var folder in Directory.GetDirectories(content))
        {
            var files = Directory.GetFiles(folder).Order(StringComparer.Ordinal).ToArray();
            yield return new(Path.GetFileName(folder) + ".ab", files, "", file => Make(files, file));
        }
    }

    static void Make(string[] files, Stream bundle)
    {
        using var zip = new ZipArchive(bundle, ZipArchiveMode.Create);
        foreach (var file in files) Add(zip, file);
        foreach (var sprite in Sprites.Read(files.Where(f => f.EndsWith(".xml")))) Write(zip, sprite.Name + ".sprite", w => Packed.Write(w, sprite));
    }

    static void Write(ZipArchive zip, string entry, Action<BinaryWriter> write)
    {
        using var writer = new BinaryWriter(zip.CreateEntry(entry, CompressionLevel.Fastest).Open());
        write(writer);
    }

    static void Add(ZipArchive zip, string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        switch (Path.GetExtension(file))
        {
            case ".glb" when name.StartsWith("clips"): Write(zip, name + ".clips", w => Packed.Write(w, Models.ReadClips(file))); break;
            case ".glb" when !name.EndsWith("_far"): Write(zip, name + ".model", w => Packed.Write(w, Models.Read(file))); break;
            case ".glb" or ".json" or ".xml": break;       // read with what lies beside it
            case ".png": Write(zip, name + ".sprite", w => Packed.Write(w, Sprites.Photo(file))); break;
            case ".ogg": Write(zip, name + ".sound", w => Packed.Write(w, Sound(File.ReadAllBytes(file)))); break;
            default: zip.CreateEntryFromFile(file, Path.GetFileName(file), CompressionLevel.Fastest); break;
        }
    }

    // A Vorbis stream tells its rate in its first page and its last sample in its last one.
    static Sound Sound(byte[] ogg)
    {
        int rate = BitConverter.ToInt32(ogg, ogg.AsSpan().IndexOf("vorbis"u8) + 11);
        long samples = BitConverter.ToInt64(ogg, ogg.AsSpan().LastIndexOf("OggS"u8) + 6);
        return new Sound { File = ogg, Length = (float)samples / rate };
    }
}
