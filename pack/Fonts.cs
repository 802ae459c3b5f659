using System.Reflection;
using System.Text;

namespace Orvelund.Pack;

/// <summary>Takes the fonts out of their package: they are never part of the project.</summary>
static class Fonts
{
    public static readonly string File = Path.Combine(AppContext.BaseDirectory, "inter.fonts");
    static readonly (string Name, string Source)[] fonts = [("body", "/Assets/Inter-Medium.ttf"), ("hull", "/Assets/Inter-Bold.ttf")];

    /// <summary>The package keeps them in one resource: a list of name, offset and size, then the data.</summary>
    public static IEnumerable<(string Name, byte[] Data)> Read()
    {
        using var stream = Assembly.LoadFrom(File).GetManifestResourceStream("!AvaloniaResources")!;
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        int start = reader.ReadInt32() + 4;
        reader.ReadInt32();
        var places = new Dictionary<string, (int At, int Size)>();
        for (int i = reader.ReadInt32(); i > 0; i--) places[reader.ReadString()] = (reader.ReadInt32(), reader.ReadInt32());
        foreach (var (name, source) in fonts)
        {
            stream.Position = start + places[source].At;
            yield return (name, reader.ReadBytes(places[source].Size));
        }
    }
}
