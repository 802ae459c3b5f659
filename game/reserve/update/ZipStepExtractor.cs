using SharpCompress.Archives;
using SharpCompress.Archives.Zip;
using SharpCompress.Readers;

namespace Orvelund.Game;

/// <summary>
/// Takes the files out of an archive one by one, so that nobody has to wait for all.
/// It replaces what is there and never writes outside its target.
/// </summary>
/// <param name="fileDone">hears the name of each file that was written</param>
public sealed class ZipStepExtractor(Action<string>? fileDone = null, string? password = null) : IDisposable
{
    IArchive? mArchive;
    IArchiveEntry[] mEntries = [];
    int mNext;
    string mTarget = "", mFilter = "";

    /// <param name="filefilter">part of the names of those that are wanted; all when empty</param>
    public bool BeginExtractZipSelf(string orgPath, string tarPath, string filefilter = "")
    {
        try
        {
            (mTarget, mFilter, mNext) = (Path.GetFullPath(tarPath + "/"), filefilter, 0);
            mArchive = ZipArchive.OpenArchive(File.OpenRead(orgPath), new ReaderOptions { Password = password });
            mEntries = [.. mArchive.Entries];
            return true;
        }
        catch (Exception e) { LoggerHelper.Except(e, "准备解压文件错误！"); return false; }
    }

    public uint GetNumInZipFile() => (uint)mEntries.Length;

    /// <summary>The next entry; true also when none is left.</summary>
    public bool ExtractZipSelf()
    {
        if (mArchive == null) return false;
        if (mNext >= mEntries.Length) return true;
        var entry = mEntries[mNext++];
        var name = entry.Key ?? "";
        if (entry.IsDirectory || !Path.GetFileName(name).Contains(mFilter)) return true;
        var path = Path.GetFullPath(Path.Combine(mTarget, name));
        try
        {
            if (!path.StartsWith(mTarget, StringComparison.Ordinal)) throw new InvalidDataException($"{name} leads out of the archive");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var from = entry.OpenEntryStream()) using (var to = File.Create(path)) from.CopyTo(to);
            fileDone?.Invoke(name);
            return true;
        }
        catch (Exception e) { LoggerHelper.Except(e, "解压文件错误！"); return false; }
    }

    public bool EndExtractZipSelf()
    {
        mArchive?.Dispose();
        (mArchive, mEntries) = (null, []);
        return true;
    }
    public void Dispose() => EndExtractZipSelf();
}
