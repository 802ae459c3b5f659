namespace Orvelund.Game;

/// <summary>What a map row asks for.</summary>
public enum EMapType { None = 0, Login = 1, MainCity = 2, FightMapExplore = 31, FightMapSimple = 32 }

public enum ESceneType { None = 0, Login = 1, Home = 2, Fight = 3 }
