using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>
/// Knows in which bundles a file of the content lies. An inner folder makes one: screens/Task/UITask.node is "Task:UITask".
/// Other files have a bundle each, with those of the same name: Room_202.glb, .json and .node. Pictures go by the beginning of their name.
/// </summary>
static class Places
{
    static readonly Dictionary<string, string> folders = new()
    {
        ["screens"] = ResourcePath.strUIPrefabABName,
        ["scenes"] = ResourcePath.strSceneABName,
        ["stages"] = ResourcePath.strSceneABName,
        ["rooms"] = ResourcePath.strRoomABName,
        ["people"] = ResourcePath.strRoleABName,
        ["effects"] = ResourcePath.strEffectABName,
        ["things"] = ResourcePath.strInitObjABName,
        ["sounds"] = ResourcePath.strAudioABName
    };
    static readonly (string Begin, string Bundles)[] pictures =
    [
        ("Head_", "TexHeroIcon TexHeroLittleIcon"), ("Full_", "TexHeroIcon"), ("Glad_", "TexHeroIcon"), ("House_", "TexHouseIcon"), ("State_", "TexHouseStateIcon"),
        ("Skill_", "TexSkillIcon"), ("Fight_", "TexSpecialIcon"), ("Tool_", "TexSpecialIcon"), ("World_", "TexFightSceneIcon")
    ];
    const string frames = "TexItemIcons TexHeroIcon TexHeroLittleIcon", items = "TexItemIcons";

    /// <summary>What everybody needs. It stays open.</summary>
    public static readonly string Common = ResourcePath.strMiscABName.ToLowerInvariant();

    /// <param name="file">its path below the content</param>
    public static string[] Of(string file)
    {
        var parts = file.Split('/', '\\');
        var name = Path.GetFileNameWithoutExtension(file).Replace("_far", "");
        if (parts[0] == "pictures") return OfPicture(name);
        if (name.StartsWith("BuildingEffect_")) return [ResourcePath.strRoomHelperABName.ToLowerInvariant()];
        return [folders.TryGetValue(parts[0], out var place) ? $"{place}/{(parts.Length > 2 ? parts[1] : name)}".ToLowerInvariant() : Common];
    }

    public static string[] OfPicture(string name)
    {
        var bundles = int.TryParse(name, out int number) ? number <= 5 ? frames : items : pictures.FirstOrDefault(kind => name.StartsWith(kind.Begin)).Bundles;
        return bundles == null ? [Common] : Array.ConvertAll(bundles.Split(' '), bundle => $"{ResourcePath.strUITextureABName}/{bundle}".ToLowerInvariant());
    }

    /// <summary>Every bundle that may hold pictures.</summary>
    public static readonly string[] WithPictures = [.. pictures.SelectMany(kind => OfPicture(kind.Begin)).Append(Common).Concat(OfPicture("99")).Distinct()];
}
