using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Where the home ship has place for rooms. Whoever makes it larger changes the drawing below, and the model in content/scenes/Ship.node.</summary>
public sealed class Hull
{
    public static Hull Home => App.Current.Single<Hull>();

    /// <summary>Deck by deck from the top; a dot lies outside, for bow and stern narrow the upper decks.</summary>
    public string[] Decks =
    [
        "..######........",
        "..############..",
        ".##############.",
        "################",
        "################",
        "################"
    ];

    public int Rows => Decks.Length;
    public int Cols => Decks[0].Length;
    public bool Holds(int row, int col) => row >= 0 && row < Rows && col >= 0 && col < Cols && Decks[row][col] == '#';
}
