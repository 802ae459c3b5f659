using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>
/// Every packed file by the name that its newer copy would have in the player's own folder, with its mark and size:
/// so an update knows what came with the game.
/// </summary>
static class VersionList
{
    static readonly string texts = ResourcePath.strBaseResPath_TextData;
    static readonly (string Packed, string Own)[] folders =
    [
        (Manifest.FileName, ""),
        (Path.Combine(texts, ResourcePath.strBaseResPath_TextData_Table), ResourcePath.m_strDataDir + ResourcePath.strBaseResPath_TextData_Table),
        (Path.Combine(texts, ResourcePath.strBaseResPath_TextData_XmlBytes), ResourcePath.m_strDataDir + ResourcePath.strBaseResPath_TextData_XmlBytes),
        (ResourcePath.strBaseResPath_SceneConfig, ResourcePath.m_strDataDir + ResourcePath.strBaseResPath_SceneConfig)
    ];

    /// <summary>Each with the name of its newer copy.</summary>
    public static IEnumerable<(string File, string Name)> Files(string output) =>
        from folder in folders
        let packed = Path.Combine(output, folder.Packed)
        from file in Directory.GetFiles(packed, "*", SearchOption.AllDirectories)
        select (file, Path.Combine(folder.Own, Path.GetRelativePath(packed, file)).Replace('\\', '/'));

    public static string Place(string output) => Path.Combine(output, texts, ResourcePath.strBaseResPath_TextData_Version);

    public static void Write(string output) =>
        File.WriteAllLines(Place(output), Files(output).OrderBy(f => f.Name, StringComparer.Ordinal).AsParallel().AsOrdered().Select(f =>
            $"{f.Name}#{VersionText.Mark(File.ReadAllBytes(f.File))}#{new FileInfo(f.File).Length / 1024 + 1}"));
}
