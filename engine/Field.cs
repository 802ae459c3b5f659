namespace Orvelund.Engine;

/// <summary>A line of text that the player types.</summary>
public sealed class Field : Box
{
    public string Words = "";
    public int Most = 20;                                  // letters
    public Action<Field>? Changed, Done;                   // Done: Enter, or a tap elsewhere
}
