using System.Numerics;

namespace Orvelund.Engine;

/// <summary>
/// Where a box hangs: a point of its parent and the point of its own that lies there, from 0,0 (upper left) to 1,1.
/// In a template "br 16,30" means the lower right corner, from there 16 to the left and 30 up.
/// </summary>
public readonly record struct Place(Vector2 Parent, Vector2 Own)
{
    public static readonly Place Middle = new(new(0.5f), new(0.5f));
    static readonly string[] names = ["tl", "t", "tr", "l", "c", "r", "bl", "b", "br"];

    public override string ToString() => Parent == Own ? Name(Own) : $"{Name(Parent)}/{Name(Own)}";
    static string Name(Vector2 point) => names[(int)(point.Y * 2) * 3 + (int)(point.X * 2)];

    /// <summary>"tl", "c", "b" …; "tr/c" names both points.</summary>
    public static Place? Parse(string text)
    {
        if (text.Length > 5) return null;
        int slash = text.IndexOf('/');
        int parent = Array.IndexOf(names, slash < 0 ? text : text[..slash]), own = Array.IndexOf(names, text[(slash + 1)..]);
        return parent < 0 || own < 0 ? null : new(Point(parent), Point(own));
        static Vector2 Point(int i) => new(i % 3 / 2f, i / 3 / 2f);
    }
}
