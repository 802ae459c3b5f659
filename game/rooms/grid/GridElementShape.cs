namespace Orvelund.Game;

/// <summary>How many cells an element takes. A negative count goes up or to the left.</summary>
public sealed record GridElementShape(int EleRowNum, int EleColNum);
