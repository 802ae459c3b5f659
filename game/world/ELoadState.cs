/*
 * Numbers loading stages and engine object kinds; a field left at its default reads None.
 */
namespace Orvelund.Game;

public enum ELoadState { None = 0, Loading = 1, LoadFinish = 2 }

public enum EEngObjType { None = 0, Avatar = 1, Effect = 2, InitObj = 3 }
