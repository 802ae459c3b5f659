/*
 * Keeps a growing pool of speech bubbles and one room frame, each tied to its target through a
 * Follow component. Say takes a hidden bubble or clones one, and OnFrame hides it again when its
 * time is up, which frees it for the next line.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>What hangs over the ship: speech bubbles and the frame of the chosen room.</summary>
public sealed class Marks : Holder, IFrame
{
    public static Marks Instance => App.Current.Keep.Find<Marks>()!;

    public Box RoomFrame = null!, Bubble = null!;
    readonly List<(Box Box, Text Line, double Until)> bubbles = [];

    /// <summary>Shows one line above somebody's head.</summary>
    public void Say(Node who, string words)
    {
        int free = bubbles.FindIndex(b => !b.Box.Node.Active);
        if (free < 0)
        {
            var box = Bubble.Node.Clone(Node).Get<Box>()!;
            free = bubbles.Count;
            bubbles.Add((box, box.Node.Find<Text>(inactive: true)!, 0));
        }
        var (bubble, line, _) = bubbles[free];
        // Words come first, because the bubble takes its size from the measured text.
        line.Words = words;
        (bubble.Width, bubble.Height) = (line.Block.Width + 26, line.Block.Height + 16);
        bubble.Node.Get<Follow>()!.Target = who;
        bubble.Node.Get<Follow>()!.Offset = new(0, 2.35f, 0);
        bubble.Node.Active = true;
        // The entry is a value tuple, so the new end time must be written back into the list.
        bubbles[free] = (bubble, line, App.Clock.Now + 2.5);
    }

    public void Frame(Room? room)
    {
        // Null hides the frame and leaves its old target in place.
        RoomFrame.Node.Active = room != null;
        if (room == null) return;
        var follow = RoomFrame.Node.Get<Follow>()!;
        (follow.Target, follow.Span, follow.Offset) = (room.Node, new(room.Width * Ship.CellWidth, Ship.CellHeight), Vector3.Zero);
    }

    public void OnFrame()
    {
        foreach (var (box, _, until) in bubbles) if (box.Node.Active && App.Clock.Now > until) box.Node.Active = false;
    }
}
