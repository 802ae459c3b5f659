using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Where files lie: the packed folder beside the game, and the player's own folder, whose copies come first.</summary>
public static class ResourcePath
{
    public const string LocalCacheDirName = "LocalCache", m_strLocalCache = LocalCacheDirName + "/", m_strDataDir = "Data/", m_strLogDir = "Log/", m_strVerSign = "?v=";
    public const string strBaseResPath_TextData = "TextData", strBaseResPath_TextData_Table = "Table", strBaseResPath_TextData_XmlBytes = "XmlBytes",
        strBaseResPath_TextData_Version = "Version.txt", strBaseResPath_DBBytes = "database", strBaseResPath_SceneConfig = "FightSceneConfig";
    public const string strManifestName = "AllManifest", strUIPrefabABName = "UIData/UIPrefab", strUITextureABName = "UIData/UITexture",
        strSceneABName = "AllScenes", strRoomABName = "AllRoomPrefab", strRoomHelperABName = "RoomHelpPrefab", strAudioABName = "Audio",
        strRoleABName = "Roles", strEquipABName = "Roles", strInitObjABName = "InitObj", strMiscABName = "Misc", strEffectABName = "NewEffect";

    public static string sGetLocalCacheCachePath() => App.Current.Host.SavedFolder + "/" + m_strLocalCache;
    public static string sGetResourceCachePath() => sGetLocalCacheCachePath() + m_strDataDir;
    public static string sGetLogCachePath() => sGetLocalCacheCachePath() + m_strLogDir;
    public static string sGetDatabaseCachePath() => sGetLocalCacheCachePath() + strBaseResPath_DBBytes;      // the account's name follows directly
    public static string sGetResUrlBase() => PluginSetting.GetPluginResPath() + m_strDataDir;
    public static string GetStreamResPath() => App.Current.Host.PackedFolder + "/";

    /// <summary>The way in which newer files take the place of older ones.</summary>
    public static Exchange sUpdate() => new(sGetLocalCacheCachePath(), $"{GetStreamResPath()}{strBaseResPath_TextData}/{strBaseResPath_TextData_Version}");

    public static void sCacheLocalFile(string? path, byte[] data)
    {
        if (string.IsNullOrEmpty(path)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, data);
    }

    /// <summary>A remote name that no store on the way has seen before, unless the file's own mark is known.</summary>
    public static string sConvertHttpName(string name, string? md5)
    {
        var random = App.Current.Random;
        return name + m_strVerSign + (md5 ?? $"{random.Next(0, 500)}{random.Next(10, 800)}{random.Next(20, 1000)}");
    }
}
