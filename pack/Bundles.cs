/*
 * Sorts the content files into bundles and describes each bundle as a Job, whose Make writes a zip
 * archive of converted assets. Jobs decides which file goes where, with the help of Places; Make
 * then runs later, once for each bundle that Job.Run finds out of date. Add picks the conversion
 * by file extension, and Write stores one converted asset as one entry. The drawings come from the
 * XML sheets, which are shared by all bundles with pictures.
 */
using System.IO.Compression;
using System.Text;
using Orvelund.Engine;

namespace Orvelund.Pack;

/// <summary>Puts what the game shows and plays into bundles, in the form in which it is used.</summary>
static class Bundles
{
    public static IEnumerable<Job> Jobs(string content)
    {
        // The ordinal order keeps the list the same on every machine; Job.Mark hashes the names in
        // sequence, so another order would look like a change.
        var all = Directory.GetDirectories(content).Where(folder => Path.GetFileName(folder) is not ("tables" or "texts" or "fights"))
            .SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            .Where(file => Path.GetFileName(file) != Contents.Shared).Order(StringComparer.Ordinal).ToList();
        var sheets = all.FindAll(file => file.EndsWith(".xml"));
        // Job.Run works in parallel, and Lazy sees to it that the sheets are parsed once for all
        // bundles, and not at all when none with pictures is made.
        var drawings = new Lazy<Drawings>(() => new(sheets));
        var bundles = Places.WithPictures.ToDictionary(name => name, _ => new List<string>());
        foreach (var file in all.Except(sheets))
            foreach (var name in Places.Of(Path.GetRelativePath(content, file)))
                if (bundles.TryGetValue(name, out var files)) files.Add(file); else bundles[name] = [file];
        foreach (var (name, files) in bundles)
        {
            if (name == Places.Common) files.Add(Fonts.File);
            bool drawn = Places.WithPictures.Contains(name);
            // The sheets count as sources of every bundle with pictures, so an edit to any sheet
            // makes all of those anew.
            yield return new($"{Manifest.FileName}/{name}.ab", [.. files, .. drawn ? sheets : []], "",
                file => Make(file, name, files, drawn ? drawings.Value : null));
        }
    }

    static void Make(Stream bundle, string name, List<string> files, Drawings? drawings)
    {
        using var zip = new ZipArchive(bundle, ZipArchiveMode.Create);
        foreach (var file in files) Add(zip, file, files);
        foreach (var drawing in drawings?.Names ?? [])
            if (Places.OfPicture(drawing).Contains(name)) Write(zip, drawing + ".sprite", w => Packed.Write(w, drawings!.Draw(drawing)));
    }

    static void Write(ZipArchive zip, string entry, Action<BinaryWriter> write)
    {
        // An archive in create mode allows one open entry at a time, so the writer must be closed
        // before the next entry begins.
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
                // Without a node file of its own, hull.glb yields the node "scenery name=hull
                // model=hull", or "figure" in place of "scenery" if the model has joints.
                if (!files.Exists(other => Path.GetFileName(other) == name + ".node"))    // it can stand in the game all the same
                    Write(zip, name + ".node",
                        w => w.Write(Encoding.UTF8.GetBytes($"{(model.Joints.Length > 0 ? "figure" : "scenery")} name={name} model={name}")));
                break;
            case ".glb" or ".json": break;                // read with what lies beside it
            case ".fonts": foreach (var (font, data) in Fonts.Read()) Write(zip, font + ".ttf", w => w.Write(data)); break;
            case ".png" or ".jpg": Write(zip, name + ".sprite", w => Packed.WritePhoto(w, File.ReadAllBytes(file))); break;
            case ".ogg": Write(zip, name + ".sound", w => Packed.Write(w, Sound.Ogg(File.ReadAllBytes(file)))); break;
            case ".inks":
                var inks = PaperSheet.Inks(file);
                Write(zip, name + ".texture", w => Packed.Write(w, PaperSheet.Make(inks)));
                foreach (var ink in inks) Write(zip, ink.Name + ".ink", w => Packed.Write(w, ink));
                foreach (var shape in PaperSheet.Shapes) Write(zip, shape.Name + ".shape", w => Packed.Write(w, shape));
                break;
            default: zip.CreateEntryFromFile(file, Path.GetFileName(file), CompressionLevel.Fastest); break;
        }
    }
}
