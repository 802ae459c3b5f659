using Orvelund.Engine;

namespace Orvelund.Tests;

/// <summary>A game with files of its own: one that is packed may be gone, and what tools write reaches nobody else.</summary>
sealed class OwnFiles(string gone = "") : Host
{
    string? folder;
    public override string PackedFolder => folder ??= Link(base.PackedFolder, Path.Combine(SavedFolder, "packed"));
    /// <summary>The maps of the content, beside the packed files.</summary>
    public string Maps => Link(Path.Combine(Path.GetDirectoryName(base.PackedFolder)!, "content", "fights"), Path.Combine(SavedFolder, "content", "fights"));

    /// <summary>A folder with all that lies below it, to be kept or damaged.</summary>
    public static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    string Link(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from)) if (Path.GetFileName(file) != gone) File.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(file)), file);
        foreach (var inner in Directory.GetDirectories(from)) Link(inner, Path.Combine(to, Path.GetFileName(inner)));
        return to;
    }
}
