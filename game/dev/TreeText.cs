/*
 * Turns a node and all below it into indented text, one line for each node. Write puts down kind,
 * name, placing and components, then calls itself for the children, two spaces further in.
 * WriteFields compares each component with a fresh one of its type, and Value turns what differs
 * into a word or gives null to leave it out.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Writes a part of the running game in the notation of templates, with all that differs from a new component.</summary>
static class TreeText
{
    public static string Of(Node node) => Write(new StringBuilder(), node, "").ToString().TrimEnd();

    static StringBuilder Write(StringBuilder text, Node node, string indent)
    {
        text.Append(indent).Append(node.Components is [var first, ..] ? Kind(first) : "node");
        // An empty name gives the character zero here, which is no capital, so nothing is written
        // for it.
        if (char.IsUpper(node.Name.FirstOrDefault())) text.Append(' ').Append(node.Name);            // others are called by their kind
        // Only a box without Fill is written by place, offset and size. Any other node, also one
        // whose box has a Fill, gets its local position unless that is zero.
        if (node.Get<Box>() is { Fill: null } box)
        {
            text.Append($" {box.Place}");
            if (box.X != 0 || box.Y != 0) text.Append(CultureInfo.InvariantCulture, $" {box.X:0.#},{box.Y:0.#}");
            if (box.Width != 0 || box.Height != 0) text.Append(CultureInfo.InvariantCulture, $" {box.Width:0.#}x{box.Height:0.#}");
        }
        else if (node.LocalPosition != default) text.Append(' ').Append(Value(node.LocalPosition));
        if (!node.Active) text.Append(" hidden");
        for (int i = 0; i < node.Components.Length; i++)
        {
            if (i > 0) text.Append(" +").Append(Kind(node.Components[i]));
            WriteFields(text, node.Components[i]);
        }
        text.Append('\n');
        foreach (var child in node.Children) Write(text, child, indent + "  ");
        return text;
    }

    static string Kind(Component component) => component.GetType().Name.ToLowerInvariant();

    static void WriteFields(StringBuilder text, Component component)
    {
        // Serves only as a source of default values. The type needs a public constructor without
        // parameters, or CreateInstance throws.
        var plain = Activator.CreateInstance(component.GetType())!;
        foreach (var field in Fields.Of(component.GetType()))
        {
            var value = field.GetValue(component);
            // The "or" belongs to the pattern and binds closer than &&, so these five names are
            // passed over in a Box alone; its placing is left to Write. A list differs from the
            // fresh one by reference, but Value gives null for it, which drops it too.
            if (component is Box && field.Name is "Place" or "X" or "Y" or "Width" or "Height"
                || Equals(value, field.GetValue(plain)) || Value(value) is not { } word)
                continue;
            // A field Speed that holds 2.5 is written as speed=2.5.
            text.Append(' ').Append(char.ToLowerInvariant(field.Name[0])).Append(field.Name.AsSpan(1)).Append('=').Append(word);
        }
    }

    /// <summary>Nothing for what a template cannot say, such as other nodes.</summary>
    static string? Value(object? value) => value switch
    {
        string s => '"' + s.Replace("\n", "\\n") + '"',
        bool b => b ? "yes" : "no",
        Color c => $"{c.R:x2}{c.G:x2}{c.B:x2}" + (c.A == 255 ? "" : $"{c.A:x2}"),
        Vector2 v => Numbers(v.X, v.Y),
        Vector3 v => Numbers(v.X, v.Y, v.Z),
        Vector4 v => Numbers(v.X, v.Y, v.Z, v.W),
        Asset a => a.Name,
        Enum or Place or Curve => value.ToString(),
        float f => Numbers(f),
        IFormattable f => f.ToString(null, CultureInfo.InvariantCulture),
        _ => null
    };
    /// <summary>
    /// Rounds to three decimals: 1.23456 becomes 1.235. The invariant culture keeps the decimal
    /// sign a point, as the comma parts the numbers.
    /// </summary>
    static string Numbers(params float[] numbers) => string.Join(',', Array.ConvertAll(numbers, n => n.ToString("0.###", CultureInfo.InvariantCulture)));
}
