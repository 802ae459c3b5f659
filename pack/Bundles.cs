using System.IO.Compression;
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>
/// Puts what the game shows and plays into bundles. An inner folder makes one: screens/Task/UITask.node is "Task:UITask".
/// Other files have a bundle each, shared by those of the same name (Room_202.glb, .json and .node).
/// Pictures go by the beginning of their name. The rest is for everybody and lies in one bundle that stays open.
/// </summary>
static class Bundles
{
    static readonly Dictionary<string, string> folders = new()
    {
        ["screens"] = ResourcePath.strUIPrefabABName, ["scenes"] = ResourcePath.strSceneABName, ["stages"] = ResourcePath.strSceneABName,
        ["rooms"] = ResourcePath.strRoomABName, ["people"] = ResourcePath.strRoleABName, ["effects"] = ResourcePath.strEffectABName, ["sounds"] = ResourcePath.strAudioABName
    };
    static readonly (string Begin, string[] Bundles)[] pictures =
    [
        ("Head_", ["TexHeroIcon", "TexHeroLittleIcon"]), ("Full_", ["TexHeroIcon"]), ("House_", ["TexHouseIcon"]), ("State_", ["TexHouseStateIcon"]),
        ("Skill_", ["TexSkillIcon"]), ("Fight_", ["TexSpecialIcon"]), ("Tool_", ["TexSpecialIcon"]), ("World_", ["TexFightSceneIcon"])
    ];
    static readonly string[] items = ["TexItemIcons"], frames = ["TexItemIcons", "TexHeroIcon", "TexHeroLittleIcon"], everybody = [ResourcePath.strMiscABName.ToLowerInvariant()];

    public static IEnumerable<Job> Jobs(string content)
    {
        var bundles = new SortedDictionary<string, List<string>>(StringComparer.Ordinal);
        foreach (var bundle in pictures.SelectMany(kind => kind.Bundles)) bundles[Texture(bundle)] = [];
        var drawings = Files(content, "pictures").Where(file => file.EndsWith(".xml")).ToArray();
        foreach (var folder in Directory.GetDirectories(content).Select(folder => Path.GetFileName(folder)).Except(["texts", "fights"]))
            foreach (var file in Files(content, folder))
                foreach (var bundle in Homes(folder, Path.GetRelativePath(Path.Combine(content, folder), file)))
                    if (bundles.TryGetValue(bundle, out var files)) files.Add(file); else bundles[bundle] = [file];
        foreach (var (name, files) in bundles)
        {
            var drawn = name == everybody[0] || name.StartsWith(Texture("")) ? drawings : [];
            yield return new($"{Manifest.FileName}/{name}.ab", [.. files, .. drawn], "", file => Make(file, name, files, drawn));
        }
    }

    static IEnumerable<string> Files(string content, string folder) =>
        Directory.GetFiles(Path.Combine(content, folder), "*", SearchOption.AllDirectories).Where(file => Path.GetFileName(file) != Contents.Shared).Order(StringComparer.Ordinal);

    static IEnumerable<string> Homes(string folder, string file)
    {
        if (folder == "pictures") return file.EndsWith(".xml") ? [] : Pictures(Path.GetFileNameWithoutExtension(file));
        if (file.StartsWith("BuildingEffect_")) return [ResourcePath.strRoomHelperABName.ToLowerInvariant()];
        if (!folders.TryGetValue(folder, out var place)) return everybody;
        return [$"{place}/{(Path.GetDirectoryName(file) is { Length: > 0 } inner ? inner : Stem(file))}".ToLowerInvariant()];
    }
    static IEnumerable<string> Pictures(string name)
    {
        var kinds = int.TryParse(name, out int number) ? number <= 5 ? frames : items : pictures.FirstOrDefault(kind => name.StartsWith(kind.Begin)).Bundles;
        return kinds?.Select(Texture) ?? everybody;
    }
    static string Texture(string kind) => $"{ResourcePath.strUITextureABName}/{kind}".ToLowerInvariant();
    static string Stem(string file) => Path.GetFileNameWithoutExtension(file).Replace("_far", "");

    static void Make(Stream bundle, string name, List<string> files, string[] drawings)
    {
        using var zip = new ZipArchive(bundle, ZipArchiveMode.Create);
        foreach (var file in files) Add(zip, file, files);
        foreach (var sprite in Sprites.Read(drawings, sprite => Pictures(sprite).Contains(name))) Write(zip, sprite.Name + ".sprite", w => Packed.Write(w, sprite));
    }

    static void Write(ZipArchive zip, string entry, Action<BinaryWriter> write)
    {
        using var writer = new BinaryWriter(zip.CreateEntry(entry, CompressionLevel.Fastest).Open());
        write(writer);
    }

    static void Add(ZipArchive zip, string file, List<string> files)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        switch (Path.GetExtension(file))
        {
            case ".glb" when name.StartsWith("clips"): Write(zip, name + ".clips", w => Packed.Write(w, Models.ReadClips(file))); break;
            case ".glb" when !name.EndsWith("_far"):
                var model = Models.Read(file);
                Write(zip, name + ".model", w => Packed.Write(w, model));
                if (!files.Contains(Path.ChangeExtension(file, ".node")))      // it can stand in the game all the same
                    Write(zip, name + ".node", w => w.Write(System.Text.Encoding.UTF8.GetBytes($"{(model.Joints.Length > 0 ? "figure" : "scenery")} name={name} model={name}")));
                break;
            case ".glb" or ".json": break;                 // read with what lies beside it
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
