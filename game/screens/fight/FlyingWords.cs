using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The numbers and names that fly up in a fight. Each takes the nearest place where it covers none of the others and no window lies on it,
/// and flies there whoever runs below.
/// </summary>
public sealed class FlyingWords
{
    const float cStep = 6, cFarthest = 180, cGap = 8;      // units of the screen
    const float cLetters = 0.55f;                          // of the height of a line
    static readonly Vector2[] cWays = [new(0, -1), new(1, 0), new(-1, 0), new(0, 1), new(1, -1), new(-1, -1), new(1, 1), new(-1, 1)];    // up before anything else
    readonly List<(Node Head, Node Words, Area Place)> mShown = [];

    /// <param name="head">what hangs above whom it is about</param>
    /// <param name="from">where on it the flight begins</param>
    public void Show(string words, Template template, Node head, Node from)
    {
        mShown.RemoveAll(static one => !one.Words.Alive());
        var (board, scale, start) = (head.Get<Box>()!, head.LocalScale.X, Box.Of(from));
        var foot = board.Area.At(board.Place.Own);
        var middle = foot + (start.At(new(0.5f)) - foot) * scale;
        var spot = new Node("Words", UIManagerSystem.Instance.sHeadRoot) { LocalScale = head.LocalScale };
        spot.Add<Box>(box => (box.Place, box.X, box.Y, box.Width, box.Height) = (new(default, new(0.5f)), middle.X, middle.Y, start.Width, start.Height));
        var pop = template.Spawn(spot);
        var (text, flight) = (pop.Find<Text>()!, pop.Get<Tween>()!);
        text.Words = words;
        flight.Finished = spot.Destroy;
        foreach (var part in pop.All<Tween>()) { part.Auto = false; part.Play(); }        // once: it flies on when a question has hidden it

        var way = (flight.MoveTo - flight.Move) * scale;
        var (size, at) = (text.Area.Size * new Vector2(1, cLetters) * scale, middle + (text.Area.At(new(0.5f)) - middle) * scale);
        var first = new Area(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y);
        var crossed = new Area(first.X + MathF.Min(0, way.X), first.Y - way.Y, first.Width + MathF.Abs(way.X), first.Height + way.Y);
        var move = _FindWay(crossed, Box.Of(UIManagerSystem.Instance.sHeadRoot));
        text.Local += new Vector2(move.X, -move.Y) / scale;
        mShown.Add((head, spot, new(first.X + way.X + move.X - cGap, first.Y - way.Y + move.Y, first.Width + 2 * cGap, first.Height)));
    }

    /// <summary>Nothing flies on that began above this head.</summary>
    public void Clear(Node head) { foreach (var one in mShown) if (one.Head == head && one.Words.Alive()) one.Words.Destroy(); }

    Vector2 _FindWay(Area crossed, Area screen)
    {
        Area[] windows = [.. UIMainFightSystem.Instance.Windows];
        for (float far = 0; far < cFarthest; far += cStep)
            foreach (var way in cWays)
            {
                var place = crossed with { X = crossed.X + way.X * far, Y = crossed.Y + way.Y * far };
                if (!screen.Holds(place.At(Vector2.Zero)) || !screen.Holds(place.At(Vector2.One)) || mShown.Exists(one => _Touch(one.Place, place))) continue;
                if (!Array.Exists(windows, window => _Touch(window, place))) return way * far;
            }
        return default;
    }
    static bool _Touch(Area one, Area other) => one.Cut(other) is { Width: > 0, Height: > 0 };
}
