/*
 * Walks the node tree of each template in the bundles and hands the number after an "@" to Known,
 * together with the text numbers gathered when the check is built.
 */
using Orvelund.Engine;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>"@901" in a template must be a row of the table of texts.</summary>
sealed class TemplateCheck(Action<string> mistake, IReadOnlyDictionary<string, Bundle> bundles) : Check(mistake)
{
    readonly HashSet<uint> texts = Ids(sTableYuYanBao.AllYuYanBaoRecord, text => text.YuYanID);

    public override void Run()
    {
        // The last five characters, ".node", are cut off because the template is fetched by its
        // bare name.
        foreach (var (bundle, assets) in bundles)
            foreach (var name in assets.Names) if (name.EndsWith(".node")) Look($"{bundle}/{name}", assets.Get<Template>(name[..^5])!.Root);
    }

    void Look(string place, Node node)
    {
        if (node.Get<Text>()?.Words is ['@', .. var id]) Known(uint.Parse(id), texts, $"{place}, {node.Name}", "text");
        foreach (var child in node.Children) Look(place, child);
    }
}
