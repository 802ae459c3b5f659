/*
 * Builds the manifest archive from bundles that are already packed, so it has to run after them.
 * It opens each .ab file to list its entries, adds what the caller's needs function returns for
 * that bundle, and then stores each shared.node under the name of its folder.
 */
using System.IO.Compression;
using Orvelund.Engine;

namespace Orvelund.Pack;

/// <summary>Writes what lies in which bundle, and the words of all files named "shared.node".</summary>
static class Contents
{
    public const string Shared = "shared.node";

    public static void Write(string content, string folder, Func<string, IEnumerable<string>> needs)
    {
        folder = Path.Combine(folder, Manifest.FileName);
        using var zip = new ZipArchive(File.Create(Path.Combine(folder, Manifest.FileName)), ZipArchiveMode.Create);
        // The list must be closed before the shared files follow, since the archive can have one
        // entry open at a time while it is created.
        using (var list = new StreamWriter(zip.CreateEntry(Manifest.List).Open()))
            foreach (var file in Directory.GetFiles(folder, "*.ab", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                using var bundle = ZipFile.OpenRead(file);
                var name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
                foreach (var twice in bundle.Entries.CountBy(entry => entry.FullName).Where(count => count.Value > 1))
                    Log.Error($"{name} has two assets named {twice.Key}");
                list.WriteLine($"{name}\t{string.Join(' ', bundle.Entries.Select(entry => entry.FullName))}\t{string.Join(' ', needs(name))}");
            }
        foreach (var file in Directory.GetFiles(content, Shared, SearchOption.AllDirectories))
            zip.CreateEntryFromFile(file, $"{Path.GetFileName(Path.GetDirectoryName(file))}/{Shared}");
    }
}
