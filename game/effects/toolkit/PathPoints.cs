/*
 * Turns template text into path points, splitting at spaces and giving each the same rgba.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Places on a path. In templates: "0,0,0 1,1,0 2,0,0".</summary>
public readonly struct PathPoints(Vector11[] points)
{
    /// <summary>
    /// Null in a default struct, where no constructor ran.
    /// </summary>
    readonly Vector11[]? points = points;
    public Vector11[] Points => points ?? [];

    public static PathPoints Parse(string text) => new(Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), place =>
        new Vector11 { xyz = Fields.Vector(place), rgba = new(0, 1, 0, 0) }));
}
