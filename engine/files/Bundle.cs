using System.Collections.Concurrent;
using System.IO.Compression;
using SkiaSharp;

namespace Orvelund.Engine;

/// <summary>
/// One zip file with assets that are used together. Each lies in it in the form in which it is used,
/// and is decoded when it is first asked for.
/// </summary>
public sealed class Bundle
{
    static readonly Dictionary<Type, string> endings = new()
    {
        [typeof(Template)] = ".node",
        [typeof(Model)] = ".model",
        [typeof(Clips)] = ".clips",
        [typeof(Material)] = ".material",
        [typeof(Sprite)] = ".sprite",
        [typeof(Font)] = ".ttf",
        [typeof(Sound)] = ".sound",
        [typeof(Video)] = ".webp",
        [typeof(Mixer)] = ".mixer",
        [typeof(Texture)] = ".texture",
        [typeof(Shape)] = ".shape",
        [typeof(Ink)] = ".ink"
    };
    internal static string Entry(string name, Type type) => name + endings[type];

    readonly Assets assets;
    byte[] file;
    int waiting;                                           // assets that are not decoded yet; after the last one nobody needs the file
    readonly ConcurrentDictionary<string, Lazy<Asset?>> known = new();
    readonly ConcurrentDictionary<string, bool> needs = new();
    readonly List<WeakReference<Thing>> owners = [];
    internal double Used;                                  // when somebody last asked for something in it

    public readonly string Name;
    public IEnumerable<string> Names => known.Keys;
    public IEnumerable<string> Needs => needs.Keys;        // other bundles that our assets refer to

    internal Bundle(Assets assets, string name, byte[] file, string[] needs)
    {
        (this.assets, Name, this.file) = (assets, name, file);
        foreach (var need in needs) this.needs[need] = true;
        using var zip = new ZipArchive(new MemoryStream(file));
        foreach (var entry in zip.Entries)
            if (endings.ContainsValue(Path.GetExtension(entry.FullName))) known[entry.FullName] = new(() => Decode(entry.FullName));
        waiting = known.Count;
    }

    /// <summary>Lets go of everything, so that assets which are still in use don't keep the others in memory.</summary>
    internal void Close() { known.Clear(); file = []; }

    /// <summary>Stays open while the owner lives.</summary>
    public void Own(Thing owner)
    {
        if (owner.Destroyed) { Log.Error("Please set the owner!"); return; }
        foreach (var other in owners) if (other.TryGetTarget(out var known) && known == owner) return;
        owners.Add(new(owner));
    }
    public void Leave(Thing owner) => owners.RemoveAll(other => other.TryGetTarget(out var known) && known == owner);
    internal bool Owned
    {
        get
        {
            owners.RemoveAll(static owner => !owner.TryGetTarget(out var thing) || thing.Destroyed);
            return owners.Count > 0;
        }
    }

    public T? Get<T>(string name) where T : Asset => (T?)Get(name, typeof(T));
    internal Asset? Get(string name, Type type) => known.GetValueOrDefault(Entry(name, type))?.Value;

    /// <summary>The asset for a caller that counts on it: the log tells of a missing one, once.</summary>
    internal T? Take<T>(string name) where T : Asset =>
        (T?)known.GetOrAdd(Entry(name, typeof(T)), _ => new(() => { Log.Error("资源名字失败： " + name); return null; })).Value;

    /// <summary>The asset if it has been decoded already; never any work.</summary>
    internal T? Made<T>(string name) where T : Asset =>
        known.TryGetValue(Entry(name, typeof(T)), out var entry) && entry.IsValueCreated ? (T?)entry.Value : null;

    // What one of our assets refers to, here or elsewhere.
    internal T Need<T>(string name) where T : Asset => (T?)Refer(name, typeof(T)) ?? throw new FileNotFoundException($"no {typeof(T).Name} is named '{name}'");
    internal object? Refer(string name, Type type)
    {
        if (Get(name, type) is { } own) return own;
        var found = assets.Find(name, type);
        if (found != null) needs.TryAdd(found.Home!.Name, true);
        return found;
    }

    /// <summary>Decodes everything, so that every reference is followed; mistakes are logged.</summary>
    public void Check() { foreach (var asset in known.Values) _ = asset.Value; }

    // A scene has dozens of models: many workers decode them sooner than one.
    Template Tree(string name, string text)
    {
        Parallel.ForEach(Needs, need => { foreach (var (entry, asset) in assets.Open(need)?.known ?? []) if (entry.EndsWith(".model")) _ = asset.Value; });
        return new(new Templates(assets.Words).Read(name, text, Refer) ?? throw new FormatException("there is no tree in it"));
    }

    static SKTypeface StandIn(string entry) { Log.Error($"{entry} is no font; one of this machine takes its place"); return SKTypeface.Default; }

    Asset? Decode(string entry)
    {
        var name = Path.GetFileNameWithoutExtension(entry);
        try
        {
            using var zip = new ZipArchive(new MemoryStream(file));
            using var stream = zip.GetEntry(entry)!.Open();
            using var reader = new BinaryReader(stream);
            static byte[] Bytes(Stream s) { using var copy = new MemoryStream(); s.CopyTo(copy); return copy.ToArray(); }
            string Text(Stream s) { using var text = new StreamReader(s); return text.ReadToEnd().Replace("\r", ""); }                   // some editors write one at the end of each line
            Asset asset = Path.GetExtension(entry) switch
            {
                ".node" => Tree(name, Text(stream)),
                ".material" => Material.Parse(Text(stream), Refer),
                ".model" => Packed.ReadModel(reader, this),
                ".clips" => Packed.ReadClips(reader),
                ".sound" => Packed.ReadSound(reader),
                ".webp" => new Video(Bytes(stream)),
                ".sprite" => Packed.ReadSprite(reader),
                ".texture" => Packed.ReadTexture(reader),
                ".shape" => Packed.ReadShape(reader),
                ".ink" => Packed.ReadInk(reader),
                ".mixer" => Mixer.Parse(Text(stream)),
                _ => new Font(SKTypeface.FromData(SKData.Create(stream)) ?? StandIn(entry))
            };
            (asset.Name, asset.Home) = (name, this);
            if (asset is Sprite sprite)
            {
                sprite.Id = assets.Sprites.GetOrAdd($"{Name}/{name}", sprite.Id);
                (sprite.Down, sprite.Off) = (Get<Sprite>(name + "_down"), Get<Sprite>(name + "_off"));
            }
            if (asset is Font font && zip.GetEntry(name + ".letters") is { } own) font.Add(Text(own.Open()));
            assets.Fresh.Enqueue(asset);
            return asset;
        }
        catch (Exception e) { Log.Error($"{Name}/{entry}: {e.Message}"); return null; }
        finally { if (Interlocked.Decrement(ref waiting) == 0) file = []; }
    }
}
