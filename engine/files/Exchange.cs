using System.Security.Cryptography;

namespace Orvelund.Engine;

/// <summary>
/// Many new files that take their places at once. They gather in a folder of their own; a mark says that all of them are there, and from then on
/// they belong to the game: whoever is interrupted while they move finishes at the next start, before anybody reads. Without the mark the old files hold.
/// </summary>
/// <param name="home">the player's own copies, which come before the packed files</param>
/// <param name="packed">tells one version of the packed files from another: own copies are newer than one version, and older than the next</param>
public sealed class Exchange(string home, string packed)
{
    const string folder = "Update";
    const long room = 64 << 20;
    /// <summary>Here they gather, under the names that they will have.</summary>
    public string Folder => Path.Combine(home, folder);
    string Mark => Folder + ".ready";                      // and what goes
    string Brought => Folder + ".list";                    // for which version, and what lies there because of it

    string Version => File.Exists(packed) ? Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(packed))) : "";
    static string[] Lines(string path) => File.Exists(path) ? File.ReadAllLines(path) : [];
    static void Write(string path, IEnumerable<string> lines)
    {
        File.WriteAllLines(path + ".new", lines);
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <param name="gone">names of old files that nobody needs any more</param>
    public void Commit(IEnumerable<string> gone)
    {
        var names = Directory.CreateDirectory(Folder).GetFileSystemInfos("*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Folder, file.FullName)).ToHashSet();
        foreach (var file in names.Select(name => Path.Combine(Folder, name)).Where(File.Exists))
        {
            using var written = File.OpenWrite(file);
            written.Flush(flushToDisk: true);
        }
        Write(Brought, [Version, .. Lines(Brought).Skip(1).Union(names)]);
        Write(Mark, gone.Where(name => !names.Contains(name)));
        Finish();
    }

    /// <summary>Belongs at the beginning of every start. Each step may have been done already.</summary>
    public void Finish()
    {
        if (File.Exists(Mark))
        {
            Remove(Lines(Mark));
            if (Directory.Exists(Folder))
            {
                foreach (var place in Directory.GetDirectories(Folder, "*", SearchOption.AllDirectories))
                    Directory.CreateDirectory(Path.Combine(home, Path.GetRelativePath(Folder, place)));
                foreach (var file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories))
                    File.Move(file, Path.Combine(home, Path.GetRelativePath(Folder, file)), overwrite: true);
                Directory.Delete(Folder, recursive: true);
            }
            File.Delete(Mark);
        }
        LeaveRoom();
        if (Lines(Brought) is not [var version, .. var brought] || version == Version) return;
        Remove(brought);                                   // a newer game has been installed
        File.Delete(Brought);
    }

    /// <summary>Throws away what has gathered so far when the disk is all but full: the player's own game comes first.</summary>
    public void LeaveRoom()
    {
        if (Directory.Exists(Folder) && new DriveInfo(Path.GetFullPath(home)).AvailableFreeSpace < room) Directory.Delete(Folder, recursive: true);
    }

    void Remove(IEnumerable<string> names)
    {
        foreach (var path in names.Select(name => Path.Combine(home, name)).OrderDescending())           // folders after what lies in them
            if (File.Exists(path)) File.Delete(path);
            else if (Directory.Exists(path) && !Directory.EnumerateFileSystemEntries(path).Any()) Directory.Delete(path);
    }
}
