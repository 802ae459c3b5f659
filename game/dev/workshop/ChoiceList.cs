using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Buttons in a grid, of which one is chosen. It stands on the grid; the first button there is the one that is copied.</summary>
public sealed class ChoiceList : Component
{
    static readonly Color cChosen = new(255, 197, 50);
    Node? mFirst;
    Button[] mButtons = [];

    public int Chosen { get; private set; } = -1;

    public void Show(IEnumerable<string> names, Action<int> choose)
    {
        mFirst ??= Node.Children[0];
        foreach (var old in mButtons) old.Node.Destroy();
        (mFirst.Active, Chosen) = (false, -1);
        mButtons = [.. names.Select((name, i) =>
        {
            var node = mFirst.Clone(Node);
            node.Active = true;
            node.Find<Text>()!.Words = name;
            var button = node.Get<Button>()!;
            button.Click = _ => { Mark(i); choose(i); };
            return button;
        })];
    }

    /// <summary>-1 for none. Nobody is told.</summary>
    public void Mark(int chosen)
    {
        Chosen = chosen;
        for (int i = 0; i < mButtons.Length; i++) mButtons[i].Node.Find<Text>()!.Color = i == chosen ? cChosen : Color.White;
    }
}
