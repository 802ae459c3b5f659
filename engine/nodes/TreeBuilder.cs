/*
 * Turns the indented lines of a template into a tree of nodes with their components. Build starts
 * the walk, Children goes through the lines of one level and recurses into the deeper ones, Make
 * creates the node of a line, and Apply lays its words on that node from left to right. A part
 * leads from Make back into Build, and the shared field "inside" then tells Children where the
 * lines below the part's name belong.
 */
using System.Text.RegularExpressions;
using static Orvelund.Engine.Templates;

namespace Orvelund.Engine;

/// <summary>Builds the tree that the lines of a template describe.</summary>
sealed partial class TreeBuilder(Templates templates, Find assets)
{
    Node? inside;                                          // where the part that is being built takes in the lines below its name

    public Node Build(ReadOnlySpan<Line> tree, Dictionary<string, string> blanks)
    {
        // Only a helper, since Children needs a parent to hang nodes on. The lines must yield at
        // least one node, and the first is the one returned.
        var top = new Node("");
        Children(top, tree, blanks);
        var root = top.Children[0];
        root.SetParent(null, Keep.Local);
        return root;
    }

    void Children(Node parent, ReadOnlySpan<Line> lines, Dictionary<string, string> blanks)
    {
        for (int i = 0, end; i < lines.Length; i = end)
        {
            end = End(lines, i);
            var inner = lines[(i + 1)..end];
            // Blanks are filled before the line is cut into words, so a value with spaces falls
            // apart unless the template quotes the blank, as in "{label}". An unknown name stays
            // as written, braces included.
            var text = Blank().Replace(lines[i].Text, m => blanks.GetValueOrDefault(m.Groups[1].Value, m.Value));
            if (text.StartsWith("each "))                  // each n 1 2 3: the lines below, with {n} replaced
            {
                var words = Split(text);
                // A copy of the blanks for each value keeps the number from leaking into later
                // lines. The nodes hang on parent itself, as the line with "each" makes none.
                foreach (var value in words[2..]) Children(parent, inner, new(blanks) { [words[1]] = value });
                continue;
            }
            if (text == "inside") { inside = parent; continue; }
            var outer = inside;                            // a part in a part has its own
            inside = null;
            Node node;
            // Only Make is guarded, so an error further down names its own line and not its
            // parents'. An error in a part's body names both, the line that uses the part first.
            try { node = Make(parent, text, ""); }
            catch (Exception e) { throw new FormatException($"{lines[i].File}, line {lines[i].Number}: {e.Message}", e); }
            (var home, inside) = (inside ?? node, outer);
            // The outer value has to be back before this call: an "inside" among these lines
            // belongs to the part around them and must outlast the loop.
            Children(home, inner, blanks);
        }
    }

    static Component New(string kind) => Kinds.TryGetValue(kind, out var type)
        ? (Component)Activator.CreateInstance(type)! : throw new FormatException($"no component is named '{kind}'");

    Node Make(Node parent, string text, string style)
    {
        var half = Caption().Split(text, 2);
        var words = Split(half[0]);
        Node node;
        Component? component;
        var own = new Dictionary<string, string>();
        if (templates.Part(words[0]) is { } part)
        {
            // Behind the name of the part each word must be name=default, or the slice throws.
            foreach (var word in Split(part[0].Text).Skip(2)) own[word[..word.IndexOf('=')]] = Bare(word[(word.IndexOf('=') + 1)..]);
            foreach (var word in words) if (word.IndexOf('=') is > 0 and var at && own.ContainsKey(word[..at])) own[word[..at]] = Bare(word[(at + 1)..]);
            // The body sees just its own blanks; those of the caller are already filled into text.
            node = Build(part.AsSpan(1), own);
            node.SetParent(parent, Keep.Local);
            component = node.Components.FirstOrDefault();
        }
        else if (words[0] == "node" || Kinds.ContainsKey(words[0]) || templates.Style(words[0]) != null)
        {
            (node, component) = (new Node(words[0], parent), null);
            // A style that is not also a kind stands on a box.
            if (words[0] != "node") node.Add(component = New(Kinds.ContainsKey(words[0]) ? words[0] : "box"));
            Apply(node, ref component, words[0]);
        }
        else
        {
            var other = (Template?)assets(words[0], typeof(Template)) ?? throw new FormatException($"no component, part or template is named '{words[0]}'");
            node = other.Root.Clone(parent);
            component = node.Components.FirstOrDefault();
        }
        foreach (var word in style.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Apply(node, ref component, word);
        // Applied after the style, so the line's own words win. Words that filled a blank are used
        // up and skipped.
        foreach (var word in words.Skip(1)) if (word.IndexOf('=') is var at && (at < 0 || !own.ContainsKey(word[..at]))) Apply(node, ref component, word);
        // A caption becomes a text node below this one; a further > in it nests once more.
        if (half.Length > 1) Make(node, "text " + half[1], node.Get<Box>()?.Caption ?? "");
        return node;
    }

    /// <summary>
    /// The order of the tests decides: a style hides a kind or field of the same name. A style must
    /// not lead back to itself, or the recursion has no end.
    /// </summary>
    void Apply(Node node, ref Component? component, string word)
    {
        var box = component as Box;
        int equal = word[0] == '"' ? -1 : word.IndexOf('=');
        if (templates.Style(word) is { } style) foreach (var w in style) Apply(node, ref component, w);
        else if (Kinds.ContainsKey(word) || word == "node") { }                  // a kind without a style of its own
        else if (word[0] is '"' or '@') Fields.Set(component!, "words", Bare(word).Replace("\\n", "\n"), Find);
        else if (word[0] == '+')
        {
            // Passed back by ref, so the words that follow go to the new component.
            component = New(word[1..]);
            node.Add(component);
            Apply(node, ref component, word[1..]);
        }
        else if (word == "hidden") node.Active = false;
        else if (equal < 0 && char.IsUpper(word[0])) node.Name = word;
        else if (box != null && Place.Parse(word) is { } place) box.Place = place;
        else if (box != null && (word == "fill" || word.StartsWith("fill:"))) Fields.Set(box, "fill", word.Length > 5 ? word[5..] : "0", Find);
        else if (Size().IsMatch(word)) { var n = Fields.Numbers(word); (box!.Width, box.Height) = (n[0], n[1]); }
        else if (Point().IsMatch(word))
        {
            var at = Fields.Vector(word);
            if (box != null) (box.X, box.Y) = (at.X, at.Y); else node.LocalPosition = at;
        }
        else if (equal < 0) throw new FormatException($"unknown word '{word}'");
        else
        {
            // Cuts at the first =, so the value may hold more of them. A component's own field
            // "turn" or "scale" goes before the node's.
            var (name, value) = (word[..equal], Bare(word[(equal + 1)..]));
            if (name == "name") node.Name = value;
            else if (name == "enabled") component!.Enabled = value == "yes";
            else if (component != null && Fields.Named(component.GetType(), name.Split('.')[0]) != null) Fields.Set(component, name, value, Find);
            else if (name == "turn") node.LocalAngles = Fields.Vector(value);
            else if (name == "scale") node.LocalScale = Fields.Vector(value);
            else throw new FormatException($"{component?.GetType().Name ?? "a node"} has no field '{name}'");
        }
    }

    object? Find(string name, Type type) => type == typeof(Color) ? templates.Color(name) : assets(name, type);

    internal static string[] Split(string text) => Word().Matches(text).Select(m => m.Value).ToArray();
    static string Bare(string word) => word.Trim('"');

    [GeneratedRegex("""(?:[^\s"]|"[^"]*")+""")] private static partial Regex Word();
    /// <summary>
    /// An even number of quotes must follow, so the &gt; in "a &gt; b" does not split.
    /// </summary>
    [GeneratedRegex("""\s>\s(?=(?:[^"]*"[^"]*")*[^"]*$)""")] private static partial Regex Caption();
    [GeneratedRegex(@"\{(\w+)\}")] private static partial Regex Blank();
    [GeneratedRegex(@"^-?[\d.]+x-?[\d.]+$")] private static partial Regex Size();
    [GeneratedRegex(@"^-?[\d.]+(,-?[\d.]+){1,2}$")] private static partial Regex Point();
}
