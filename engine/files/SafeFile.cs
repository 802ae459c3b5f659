namespace Orvelund.Engine;

/// <summary>
/// A file that no crash can take away. New content is complete on the disk before it takes the place of the old,
/// and the old one stays beside it as the last resort.
/// </summary>
public sealed class SafeFile(string path)
{
    const long largest = 16 << 20;                         // what is bigger was not written by us
    string New => path + ".new";
    string Old => path + ".old";

    public bool Exists => File.Exists(path) || File.Exists(Old);

    public void Write(ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = File.Create(New))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(path)) File.Replace(New, path, Old); else File.Move(New, path);
    }

    /// <summary>
    /// The content as the reader understands it; the older copy when it cannot; nothing when neither makes sense.
    /// What could not be read is set aside, so that no later write destroys it.
    /// </summary>
    public T? Read<T>(Func<byte[], T?> reader) where T : class => Read(path, reader) ?? Read(Old, reader);

    static T? Read<T>(string path, Func<byte[], T?> reader) where T : class
    {
        if (!File.Exists(path)) return null;
        try
        {
            if (new FileInfo(path).Length > largest) throw new InvalidDataException("it is far too big");
            return reader(File.ReadAllBytes(path)) ?? throw new InvalidDataException("it is empty");
        }
        catch (Exception e)
        {
            Log.Error($"{path} cannot be read and is set aside: {e.Message}");
            try { File.Move(path, path + ".broken", overwrite: true); } catch (IOException) { }          // then the next write keeps it as the old one
            return null;
        }
    }
}
