using System.Globalization;
using System.IO.Enumeration;

namespace Orvelund.Engine;

/// <summary>The groups of voices by name. Its file has a line for each: <c>SoundUI 0 Sound_1???</c>, decibels and whose sounds go through it.</summary>
public sealed class Mixer : Asset
{
    public readonly Dictionary<string, SoundGroup> Groups = [];
    readonly List<(string Pattern, SoundGroup Group)> outputs = [];

    /// <summary>The first group that takes a sound of this name.</summary>
    public SoundGroup? Of(string sound)
    {
        foreach (var (pattern, group) in outputs) if (FileSystemName.MatchesSimpleExpression(pattern, sound)) return group;
        return null;
    }

    public static Mixer Parse(string text)
    {
        var mixer = new Mixer();
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '#') continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var group = mixer.Groups[words[0]] = new SoundGroup { Decibel = float.Parse(words[1], CultureInfo.InvariantCulture) };
            foreach (var pattern in words.AsSpan(2)) mixer.outputs.Add((pattern, group));
        }
        return mixer;
    }
}
