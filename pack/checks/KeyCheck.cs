using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>The game's code asks for screens and models by keys like "Task:UITask". All texts of the program that look like one must name something.</summary>
sealed partial class KeyCheck(Action<string> mistake, IReadOnlyDictionary<string, Bundle> bundles) : Check(mistake)
{
    public override void Run()
    {
        using var file = new PEReader(File.OpenRead(typeof(CGameRoot).Assembly.Location));
        var data = file.GetMetadataReader();
        for (var text = data.GetNextHandle(MetadataTokens.UserStringHandle(0)); !text.IsNil; text = data.GetNextHandle(text))
            if (Key().Match(data.GetUserString(text)) is { Success: true } key)
                Must(IsThere(key.Groups[1].Value, key.Groups[2].Value), "the game's code", $"there is no {key.Value}");
    }

    bool IsThere(string bundle, string asset) =>
        bundles.Any(b => b.Key.EndsWith("/" + bundle.ToLowerInvariant()) && b.Value.Names.Any(name => Path.GetFileNameWithoutExtension(name) == asset));

    [GeneratedRegex(@"^([A-Z]\w+):([A-Z]\w+)(\.[a-z]+)?$")] private static partial Regex Key();
}
