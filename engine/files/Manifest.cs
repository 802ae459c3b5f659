using System.IO.Compression;

namespace Orvelund.Engine;

/// <summary>Knows in which bundle every asset lies, and which other bundles each one needs. It brings the words that all templates share.</summary>
public sealed class Manifest
{
    public const string FileName = "abandroid", List = "bundles";
    internal readonly Templates Words = new();             // that all templates share
    readonly Dictionary<string, string[]> needs = [];
    readonly Dictionary<string, string> homes = [];

    public IEnumerable<string> Bundles => needs.Keys;
    public string[] Needs(string bundle) => needs.GetValueOrDefault(bundle, []);
    public string? Home(string asset) => homes.GetValueOrDefault(asset);

    /// <summary>A line for each bundle, parted by tabs: its name, its assets, the bundles it needs.</summary>
    internal static Manifest Read(byte[] file)
    {
        var manifest = new Manifest();
        using var zip = new ZipArchive(new MemoryStream(file));
        foreach (var entry in zip.Entries)
        {
            using var reader = new StreamReader(entry.Open());
            if (entry.FullName != List) { manifest.Words.Read(entry.FullName, reader.ReadToEnd(), (_, _) => null); continue; }
            while (reader.ReadLine() is { } line)
            {
                var part = line.Split('\t');
                manifest.needs[part[0]] = part[2].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                foreach (var asset in part[1].Split(' ')) manifest.homes.TryAdd(asset, part[0]);
            }
        }
        return manifest;
    }
}
