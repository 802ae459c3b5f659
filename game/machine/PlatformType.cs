namespace Orvelund.Game;

/// <summary>For whom a build of the game is made.</summary>
public enum PlatformType { eNone, eCommon, eCommon_Brannoc, eCommon_WaiWangTest, eCommon_WaiWangReal, eCommon_LinShi, eAndroidUDIDSdk }

/// <summary>How its players log in.</summary>
public enum SDKPluginType { None, Common, AndroidUDID }
