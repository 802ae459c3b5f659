using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Lets a few rows of a grid stand for a list of any length: those that leave the picture come back at its other end and show something else.
/// It stands on the grid, and the grid in a scroll that goes up and down.
/// </summary>
public sealed class SZUILoopScrollView : Component, IFrame
{
    Grid thegrid = null!;
    Scroll? mScroll;
    Action<Node, int>? mFill;
    int[] mShown = [];                                     // which entry each item shows

    protected override void OnCreate() => (thegrid, mScroll) = (Node.Get<Grid>()!, Node.Above<Scroll>());

    /// <param name="make">adds one item to the grid; called only as often as there is room for one</param>
    /// <param name="fill">shows an entry in an item that may have shown another</param>
    public void Show(int count, Action make, Action<Node, int> fill)
    {
        mFill = fill;
        thegrid.Total = count;
        float tall = mScroll?.Area.Height ?? float.MaxValue;
        int room = (int)Math.Min(count, (MathF.Ceiling(tall / thegrid.Cell.Y) + 1) * thegrid.Columns);
        while (Node.Children.Length < room) make();
        while (Node.Children.Length > room) Node.Children[^1].Destroy();
        mShown = new int[room];
        Array.Fill(mShown, -1);
        OnFrame();
    }

    /// <summary>Each entry has its place in one of the items, so that scrolling by a row moves one row only.</summary>
    public void OnFrame()
    {
        if (mFill == null || mShown.Length == 0) return;
        int row = Math.Max(0, (int)((mScroll?.At ?? 0) / thegrid.Cell.Y));
        thegrid.First = Math.Clamp(row * thegrid.Columns, 0, thegrid.Total - mShown.Length);
        for (int i = 0; i < mShown.Length; i++)
        {
            int entry = thegrid.Entry(i, mShown.Length);
            if (mShown[i] == entry) continue;
            mShown[i] = entry;
            mFill(Node.Children[i], entry);
        }
    }
}
