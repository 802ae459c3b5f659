/*
 * SaveDataSystem casts the saved "1" or "2" straight to these members, so their order must stay.
 */
namespace Orvelund.Game;

public enum ELanguageType { Lan_None, Lan_Chinese, Lan_English, Lan_Max }
