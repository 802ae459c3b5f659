using System.Collections.Concurrent;
using System.Reflection;

namespace Orvelund.Engine;

/// <summary>
/// The one text format for screens, rooms, figures, effects and scenes. A line is a node, indentation makes children:
/// <code>kind Name place x,y WxH style field=value "text" > caption</code>
/// A kind is a component or another template, or <c>node</c> for neither. Further words of a line:
/// - <c>+kind</c> adds a component, and the fields behind it are its own;
/// - <c>fill</c> and <c>fill:8</c> stretch a box to its parent, <c>hidden</c> waits to be shown, <c>enabled=no</c> switches the component off;
/// - <c>turn=0,90,0</c> and <c>scale=2</c> place a node in the scene.
/// <c>each n 1 2 3</c> writes the lines below it three times, with its number for <c>{n}</c>.
/// <c>inside</c> in a part takes in the lines that stand below the name of the part.
/// Words that stand for others are made with <c>style</c>, trees with blanks with <c>part</c>, colours with <c>color</c>.
/// They hold in their own file; those of files named "shared" hold everywhere.
/// </summary>
public sealed class Templates(Templates? shared = null)
{
    internal readonly record struct Line(string File, int Number, int Indent, string Text);
    readonly Dictionary<string, Line[]> parts = [];        // the first line names the blanks and what stands in them otherwise
    readonly Dictionary<string, string[]> styles = [];
    readonly Dictionary<string, Color> colors = [];
    internal Line[]? Part(string name) => parts.GetValueOrDefault(name) ?? shared?.Part(name);
    internal string[]? Style(string name) => styles.GetValueOrDefault(name) ?? shared?.Style(name);
    internal Color? Color(string name) => colors.TryGetValue(name, out var color) ? color : shared?.Color(name);

    internal static readonly ConcurrentDictionary<string, Type> Kinds = new();
    /// <summary>Lets every component of an assembly stand in templates. Call it first of all.</summary>
    public static void Know(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes()) if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract) Kinds[type.Name.ToLowerInvariant()] = type;
    }

    /// <summary>Takes the styles, parts and colours of a file and gives its tree, when there is one.</summary>
    public Node? Read(string file, string text, Find assets)
    {
        Line[]? tree = null;
        var lines = text.Split('\n')
            .Select((t, i) => new Line(file, i + 1, t.Length - t.TrimStart().Length, t.Trim()))
            .Where(l => l.Text != "" && l.Text[0] != '#').ToArray();
        for (int i = 0, end; i < lines.Length; i = end)
        {
            end = End(lines, i);
            switch (TreeBuilder.Split(lines[i].Text))
            {
                case ["style", var name, .. var words]: styles[name] = words; break;
                case ["color", var name, var color]: colors[name] = Engine.Color.TryParse(color, out var c) ? c : default; break;
                case ["part", var name, ..]: parts[name] = lines[i..end]; break;
                default: tree = lines[i..end]; break;
            }
        }
        return tree == null ? null : new TreeBuilder(this, assets).Build(tree, []);
    }

    internal static int End(ReadOnlySpan<Line> lines, int i)             // behind the last line below this one
    {
        int end = i + 1;
        while (end < lines.Length && lines[end].Indent > lines[i].Indent) end++;
        return end;
    }
}
