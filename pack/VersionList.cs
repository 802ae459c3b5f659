using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>Every packed file by the name that its newer copy would have in the player's own folder, with its mark and size: so an update knows what came with the game.</summary>
static class VersionList
{
    static readonly string texts = ResourcePath.strBaseResPath_TextData;
    static readonly (string Packed, string Own)[] folders =
    [
        (Manifest.FileName, ""), (Path.Combine(texts, ResourcePath.strBaseResPath_TextData_Table), ResourcePath.m_strDataDir + ResourcePath.strBaseResPath_TextData_Table),
        (Path.Combine(texts, ResourcePath.strBaseResPath_TextData_XmlBytes), ResourcePath.m_strDataDir + ResourcePath.strBaseResPath_TextData_XmlBytes),
        (ResourcePath.strBaseResPath_SceneConfig, ResourcePath.m_strDataDir + ResourcePath.strBaseResPath_SceneConfig)
    ];

    [SuppressMessage("Security", "CA5351", Justification = "Servers know files by this mark; it guards nothing.")]
    public static void Write(string output)
    {
        var files = from folder in folders
                    let packed = Path.Combine(output, folder.Packed)
                    from file in Directory.GetFiles(packed, "*", SearchOption.AllDirectories)
                    select (file, name: Path.Combine(folder.Own, Path.GetRelativePath(packed, file)).Replace('\\', '/'));
        File.WriteAllLines(Path.Combine(output, texts, ResourcePath.strBaseResPath_TextData_Version), files.OrderBy(f => f.name, StringComparer.Ordinal).AsParallel().AsOrdered().Select(f =>
            $"{f.name}#{Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(f.file)))}#{new FileInfo(f.file).Length / 1024 + 1}"));
    }
}
