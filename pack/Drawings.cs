/*
 * Reads all sheets into a table of finished SVG pieces when it is constructed, and renders a
 * sprite from it on each call of Draw. The constructor works in a fixed order: join the files,
 * fill in the colours, then collect definitions, shapes and sprites, and last fill each shape's
 * blanks. Svg wraps a piece with the shared definitions and a view box.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvelund.Engine;
using Svg.Skia;

namespace Orvelund.Pack;

/// <summary>
/// Turns short pieces of SVG into sprites. Colours ($ink) and shapes with blanks ({a}, {} for the inner part)
/// are shared, so most sprites are one line.
/// </summary>
sealed class Drawings
{
    sealed record Drawing(string Svg, float[] Size, float[]? Cut, bool Tile);
    readonly Dictionary<string, Drawing> all = [];
    readonly string defs;
    public IEnumerable<string> Names => all.Keys;

    /// <param name="files">read as one: colours and shapes of one serve the others</param>
    public Drawings(IEnumerable<string> files)
    {
        var text = $"<sprites>{string.Concat(files.Select(file => Inner(XElement.Load(file))))}</sprites>";
        var colors = XElement.Parse(text).Elements("color").ToDictionary(Name, color => (string)color.Attribute("value")!);
        // Colours are replaced in the raw text, so they work inside any attribute. A name that no
        // color element defines stays as it is written.
        var root = XElement.Parse(Regex.Replace(text, @"\$(\w+)", match => colors.GetValueOrDefault(match.Groups[1].Value, match.Value)));
        defs = string.Concat(root.Elements("defs").Select(Inner));
        var shapes = root.Elements("shape").ToDictionary(Name);
        var sprites = root.Elements("sprite").ToDictionary(Name);
        foreach (var (name, e) in sprites)
        {
            var svg = Inner((string?)e.Attribute("copy") is { } other ? sprites[other] : e);
            var shape = (string?)e.Attribute("shape") is { } s ? shapes[s] : null;
            // A sprite with w="20" turns {w} in its shape into 20. The inner part goes in last, so
            // braces within it are not taken for blanks.
            if (shape != null) svg = e.Attributes().Aggregate(Inner(shape), (t, a) => t.Replace("{" + a.Name + "}", a.Value)).Replace("{}", svg);
            // The sprite's own attribute wins over that of its shape.
            float[]? Numbers(string key) => (string?)(e.Attribute(key) ?? shape?.Attribute(key)) is { } text ? Fields.Numbers(text.Replace(' ', ',')) : null;
            all[name] = new(svg, Numbers("size")!, Numbers("cut"), (string?)e.Attribute("tile") == "yes");
        }
    }

    /// <summary>
    /// The last number serves as the height: "40 24" is 40 by 24, and a single "24" gives a square.
    /// </summary>
    public Vector2 Size(string name) => new(all[name].Size[0], all[name].Size[^1]);
    public string Svg(string name) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Size(name).X} {Size(name).Y}'><defs>{defs}</defs>{all[name].Svg}</svg>";

    public Sprite Draw(string name)
    {
        var (_, _, cut, tile) = all[name];
        return new Sprite
        {
            Name = name,
            Width = Size(name).X,
            Height = Size(name).Y,
            Cut = cut == null ? null : new Vector2(cut[0], cut[^1]),
            Tile = tile,
            Picture = new SKSvg().FromSvg(Svg(name))!
        };
    }

    static string Name(XElement e) => (string)e.Attribute("name")!;
    static string Inner(XElement e) => string.Concat(e.Nodes().Select(n => n.ToString(SaveOptions.DisableFormatting)));
}
