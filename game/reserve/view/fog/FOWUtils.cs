/*
 * Turns the rooms of a scene into boxes that block sight, tests single fog cells against such
 * boxes, and draws the grid as guide lines. GetWalls brings the boxes into the plane of the map
 * through toMap, and IsObstacle expects walls and begin in that same plane. Nothing is kept
 * between calls.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A box that nobody sees through, in the plane of the map.</summary>
public readonly record struct FOWWall(Vector3 Min, Vector3 Max);

public static class FOWUtils
{
    const float cThick = 0.2f, cDeep = 8;                  // half a deck or wall; how far rooms reach into the ship
    static readonly Color cGreen = new(80, 220, 110);
    internal static readonly Color Blue = new(70, 130, 255);

    /// <summary>Decks, ceilings, and the side walls where no neighbour stands.</summary>
    public static List<FOWWall> GetWalls(Node scene, Func<Vector3, Vector3> toMap)
    {
        var walls = new List<FOWWall>();
        Look(scene);
        return walls;

        void Look(Node node)
        {
            // An inactive node ends the search for its whole subtree, so rooms below it give no
            // walls.
            if (!node.Active) return;
            if (node.Get<EngineRoomSectionMono>() is { } room && node.Get<WidgetReference>()?.Bounds is { } bounds)
            {
                var (left, bottom, width, height) = (bounds.X, bounds.Y, bounds.Z, bounds.W);
                Add(node, left, bottom, width, 0);
                Add(node, left, bottom + height, width, 0);
                if (room.LeftSide is { Active: true }) Add(node, left, bottom, 0, height);
                if (room.RightSide is { Active: true }) Add(node, left + width, bottom, 0, height);
            }
            foreach (var child in node.Children) Look(child);
        }
        void Add(Node node, float x, float y, float width, float height)
        {
            // A width or height of 0 still gives a box 0.4 thick, because cThick is added on both
            // sides.
            var (a, b) = (toMap(node.Position + new Vector3(x - cThick, y - cThick, 0)),
                toMap(node.Position + new Vector3(x + width + cThick, y + height + cThick, cDeep)));
            // The change of plane can turn an axis round: FogOfWarEffect.ToFog, when upright,
            // leads depths 0 to 8 to y 0 to -8. The corners are therefore sorted again, as the
            // overlap test relies on Min and Max.
            walls.Add(new(Vector3.Min(a, b), Vector3.Max(a, b)));
        }
    }

    /// <summary>Whether a wall stands in the cell, less than the range above the ground.</summary>
    public static bool IsObstacle(Vector3 begin, float deltax, float deltaz, float heightRange, int x, int z, IReadOnlyList<FOWWall> walls)
    {
        float left = begin.X + x * deltax, front = begin.Z + z * deltaz;
        // The comparisons are strict, so a wall that only touches an edge does not count. With
        // begin.X 0 and deltax 0.5, a wall from 1.8 to 2.2 reaches into cells 3 and 4, while one
        // that ends at 1.5 leaves cell 3 free.
        foreach (var (min, max) in walls)
            if (min.X < left + deltax && max.X > left && min.Z < front + deltaz && max.Z > front && min.Y < begin.Y + heightRange && max.Y > begin.Y)
                return true;
        return false;
    }

    /// <summary>The cells, and a box around all.</summary>
    public static void DrawFogOfWarGizmos(Lines lines, Func<Vector3, Vector3> toWorld, Vector3 begin, float xSize, float zSize,
        int texWidth, int texHeight, float heightRange)
    {
        void Line(float x, float z, float toX, float toZ) =>
            lines.Add(toWorld(begin + new Vector3(x, 0, z)), toWorld(begin + new Vector3(toX, 0, toZ)), cGreen);
        // One line more than there are cells closes the grid: 4 cells take 5 lines.
        for (int i = 0; i <= texWidth; i++) Line(xSize * i / texWidth, 0, xSize * i / texWidth, zSize);
        for (int j = 0; j <= texHeight; j++) Line(0, zSize * j / texHeight, xSize, zSize * j / texHeight);
        var (from, to) = (toWorld(begin), toWorld(begin + new Vector3(xSize, heightRange, zSize)));
        lines.AddBox((from + to) / 2, Vector3.Abs(to - from), Blue);
    }
}
