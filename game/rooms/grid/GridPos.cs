namespace Orvelund.Game;

/// <summary>Row and column of a room's first cell. Row 0 is the top deck.</summary>
public sealed record GridPos(int RowX, int ColY);
