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
    /// <summary>The end of the name under which the newest unreadable copy waits for somebody who can mend it.</summary>
    public string? Aside { get; private set; }

    public void Write(ReadOnlySpan<byte> content)
    {
        WriteNew(content);
        if (File.Exists(path)) File.Replace(New, path, Old); else File.Move(New, path);
    }
    /// <summary>As <see cref="Write"/>, but keeps no older copy: for folders where only finished files may lie.</summary>
    public void Put(ReadOnlySpan<byte> content)
    {
        WriteNew(content);
        File.Move(New, path, overwrite: true);
    }
    void WriteNew(ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(New);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Keeps what lies there now under a name that no later write takes.</summary>
    /// <returns>the end of that name; nothing when there is no file</returns>
    public string? Keep(string why)
    {
        if (!File.Exists(path)) return null;
        var copy = Free(path, why);
        try { File.Copy(path, copy); }
        catch { File.Delete(copy); throw; }                // a full disk has taken a part of it
        return Path.GetExtension(copy);
    }

    /// <summary>
    /// The content as the reader understands it; the older copy when it cannot; nothing when neither makes sense.
    /// What could not be read is set aside, so that no later write destroys it.
    /// </summary>
    /// <exception cref="UnauthorizedAccessException">it may be sound, but this player may not open it now</exception>
    public T? Read<T>(Func<byte[], T?> reader) where T : class
    {
        Aside = null;
        return Read(path, reader) ?? Read(Old, reader);
    }

    T? Read<T>(string path, Func<byte[], T?> reader) where T : class
    {
        if (!File.Exists(path)) return null;
        try
        {
            if (new FileInfo(path).Length > largest) throw new InvalidDataException("it is far too big");
            var content = File.ReadAllBytes(path);
            if (content is [0xEF, 0xBB, 0xBF, ..]) content = content[3..];       // some editors begin with a mark
            return reader(content) ?? throw new InvalidDataException("it is empty");
        }
        catch (Exception e) when (e is not UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read and is set aside: {e.Message}");
            var aside = Free(path, "broken");
            try { File.Move(path, aside); Aside ??= Path.GetExtension(aside); } catch (IOException) { }   // then the next write keeps it as the old one
            return null;
        }
    }

    static string Free(string path, string why)
    {
        string first = $"{path}.{why}-{DateTime.Now:yyyyMMdd-HHmmss}", name = first;
        for (int i = 2; File.Exists(name); i++) name = $"{first}_{i}";
        return name;
    }
}
