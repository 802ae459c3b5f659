using System.Text.RegularExpressions;
using Orvelund.Engine;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Who reads the everyday game need not know what waits in game/reserve. Only the tools of its makers do.</summary>
public partial class ReserveTests
{
    static readonly string[] lists = ["CGameRoot.cs", "UIManagerSystem.cs"];               // their fixed orders name everybody

    [Fact]
    public void The_everyday_game_does_without_the_reserve()
    {
        var game = Path.Combine(Path.GetDirectoryName(new Host().PackedFolder)!, "game");
        var files = Directory.GetFiles(game, "*.cs", SearchOption.AllDirectories).Where(file => !file.Contains("/obj/") && !file.Contains("/dev/")).ToLookup(file => file.Contains("/reserve/"));
        var waiting = files[true].Select(File.ReadAllText).SelectMany(text => (Apart().IsMatch(text) ? Apart() : Type()).Matches(text))
            .Select(match => match.Groups[1].Value).ToHashSet();
        Assert.NotEmpty(waiting);
        Assert.Empty(from file in files[false]
                     where !lists.Contains(Path.GetFileName(file))
                     from word in Word().Matches(Comment().Replace(File.ReadAllText(file), "")).Select(match => match.Value).Distinct()
                     where waiting.Contains(word)
                     select $"{Path.GetFileName(file)} names {word}");
    }

    [GeneratedRegex(@"^public [\w ]*?(?:record struct|class|struct|enum|interface|record) (\w+)", RegexOptions.Multiline)] private static partial Regex Type();
    /// <summary>A namespace of its own: nobody knows what is in it who doesn't name it.</summary>
    [GeneratedRegex(@"^namespace Orvelund\.Game\.(\w+)", RegexOptions.Multiline)] private static partial Regex Apart();
    [GeneratedRegex(@"\w+")] private static partial Regex Word();
    [GeneratedRegex("//.*")] private static partial Regex Comment();
}
