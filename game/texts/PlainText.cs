namespace Orvelund.Game;

/// <summary>
/// Words that players and servers wrote, for our screens: they show what they are,
/// and can neither colour nor hide nor replace what we ask the player.
/// </summary>
public static class PlainText
{
    public static string Of(string words)
    {
        var plain = string.Concat(words.Select(c => char.IsControl(c) ? ' ' : c == '[' ? '(' : c == ']' ? ')' : c));
        return plain.StartsWith('@') ? " " + plain : plain;                      // "@901" would be one of our own texts
    }
}
