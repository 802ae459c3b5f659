namespace Orvelund.Game;

/// <summary>How a fight ended. It is decided once.</summary>
public enum EFightResult { None, Victory, Defeat }
