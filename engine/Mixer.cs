namespace Orvelund.Engine;

/// <summary>The groups of voices by name. Its file has a line for each: <c>SoundBgm -7</c>, in decibels.</summary>
public sealed class Mixer : Asset
{
    public readonly Dictionary<string, SoundGroup> Groups = [];

    public static Mixer Parse(string text)
    {
        var mixer = new Mixer();
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (line[0] != '#') mixer.Groups[line[..line.IndexOf(' ')]] = new SoundGroup { Decibel = float.Parse(line[line.IndexOf(' ')..], System.Globalization.CultureInfo.InvariantCulture) };
        return mixer;
    }
}
