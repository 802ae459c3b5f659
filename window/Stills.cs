using System.Numerics;
using System.Runtime.InteropServices;
using Orvelund.Engine;

namespace Orvelund.Window;

/// <summary>
/// What stands still before a camera that stands still. Where the processor draws, the ship is nearly all of its work:
/// so that part of the picture is kept, colour and depth, and only the rest is drawn over it.
/// </summary>
/// <param name="moves">whether a material changes by itself</param>
sealed class Stills(Func<Material, bool> moves)
{
    /// <summary>All that decides how something looks that can stand still.</summary>
    readonly record struct Look(Mesh Mesh, Material Material, Vector4 Values, Matrix4x4 World, Vector4 Tint, int First, int Count);
    struct Thing { public Look Look; public bool Same, Kept; }           // as in the last frame; in the kept picture

    readonly List<Thing> things = [];                      // in the order of the game
    int[] places = new int[256];                           // of each draw among them, or -1
    (Matrix4x4 View, Color? Clear, object? Surface) ground;
    long idle;                                             // corners drawn again although they looked the same

    public readonly Target Picture = new(1);
    public bool IsKept { get; private set; }
    /// <summary>This frame has to draw the kept picture first.</summary>
    public bool IsNew { get; private set; }
    public bool Holds(int draw) => IsKept && places[draw] is >= 0 and var place && things[place].Kept;

    /// <param name="surface">where the kept picture lies; another one, as after a change of the window's size, is empty</param>
    public void Follow(Picture picture, in Pass pass, object surface)
    {
        if (places.Length < picture.Count) places = new int[picture.Count * 2];
        var now = (pass.View, pass.Clear, surface);
        bool broken = ground != now;
        (ground, IsNew) = (now, false);

        int count = 0;
        long same = 0;
        for (int i = pass.First; i < pass.First + pass.Count; i++)
        {
            ref readonly var draw = ref picture[i];
            if (!CanStay(draw)) { places[i] = -1; continue; }
            if (count == things.Count) things.Add(default);
            ref var thing = ref CollectionsMarshal.AsSpan(things)[places[i] = count++];
            var look = new Look(draw.Mesh, draw.Material, Values(draw.Material), draw.World, draw.Tint, draw.First, draw.Count);
            thing.Same = thing.Look == look;
            thing.Look = look;
            broken |= thing.Kept && !thing.Same;
            if (!thing.Same) continue;
            same += draw.Count;
            if (!thing.Kept) idle += draw.Count;
        }
        for (int i = count; i < things.Count; i++) broken |= things[i].Kept;
        things.RemoveRange(count, things.Count - count);

        // a new picture costs about as much as was wasted until then, so it never costs much more than it wins
        if (!broken && idle <= same) return;
        (IsKept, IsNew, idle) = (!broken, !broken, 0);
        foreach (ref var thing in CollectionsMarshal.AsSpan(things)) thing.Kept = !broken && thing.Same;
    }

    bool CanStay(in Draw draw) => draw.Bones == null && draw.Mesh.Changed == 0
        && draw.Material is { Blend: Blend.None, Depth: true, Texture: null, Textures.Count: 0, Matrices.Count: 0 } && !moves(draw.Material);

    static Vector4 Values(Material material)
    {
        var all = Vector4.Zero;
        foreach (var (_, value) in material.Values) all = all * 3 + value;
        return all;
    }
}
