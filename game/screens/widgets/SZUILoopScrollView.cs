using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Lets a few items of a grid stand for a list of any length: those that leave the picture come back at its other end and show something else.
/// Items that the template itself brings go round without end. It stands on the grid, and the grid in a scroll.
/// </summary>
public sealed class SZUILoopScrollView : Component, IFrame
{
    Grid thegrid = null!;
    Scroll? mScroll;
    Action<Node, int>? mFill;
    int[] mShown = [];                                     // which entry each item shows
    float mRound;                                          // so far round is the same again; 0 in a list with ends

    bool _IsSideways => mScroll is { Sideways: true };
    float _Seen => mScroll == null ? float.MaxValue : _IsSideways ? mScroll.Area.Width : mScroll.Area.Height;
    float _Step => _IsSideways ? thegrid.Cell.X : thegrid.Cell.Y;
    int _Abreast => _IsSideways ? 1 : thegrid.Columns;

    protected override void OnCreate() => (thegrid, mScroll) = (Node.Get<Grid>()!, Node.Above<Scroll>());
    protected override void OnStart()
    {
        int items = Node.Children.Length;
        if (mFill != null || mScroll == null || items / _Abreast * _Step <= _Seen) return;
        mRound = items * _Step;
        _Begin(items, 4 * items * _Abreast, static (_, _) => { });
    }

    /// <param name="make">adds one item to the grid; called only as often as there is room for one</param>
    /// <param name="fill">shows an entry in an item that may have shown another</param>
    public void Show(int count, Action make, Action<Node, int> fill)
    {
        int room = (int)Math.Min(count, (MathF.Ceiling(_Seen / _Step) + 1) * _Abreast);
        while (Node.Children.Length < room) make();
        while (Node.Children.Length > room) Node.Children[^1].Destroy();
        mRound = 0;
        _Begin(room, count, fill);
    }
    void _Begin(int items, int entries, Action<Node, int> fill)
    {
        (mFill, mShown, thegrid.Total) = (fill, new int[items], entries);
        if (_IsSideways) thegrid.Columns = Math.Max(1, entries);
        Array.Fill(mShown, -1);
        OnFrame();
    }

    /// <summary>Each entry has its place in one of the items, so that scrolling by a row moves one row only.</summary>
    public void OnFrame()
    {
        if (mFill == null || mShown.Length == 0) return;
        if (mRound > 0 && mScroll!.At < mRound) mScroll.Leap(mRound);
        if (mRound > 0 && mScroll!.At >= 2 * mRound) mScroll.Leap(-mRound);
        int row = Math.Max(0, (int)((mScroll?.At ?? 0) / _Step));
        thegrid.First = Math.Clamp(row * _Abreast, 0, thegrid.Total - mShown.Length);
        for (int i = 0; i < mShown.Length; i++)
        {
            int entry = thegrid.Entry(i, mShown.Length);
            if (mShown[i] == entry) continue;
            mShown[i] = entry;
            mFill(Node.Children[i], entry);
        }
    }
}
