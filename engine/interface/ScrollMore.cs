namespace Orvelund.Engine;

/// <summary>Tells that the list before it goes on below its lower edge, where rows end whole.</summary>
public sealed class ScrollMore : Box, IFrame
{
    Scroll? list;
    Sprite? picture;

    protected override void OnStart()
    {
        picture = Picture;
        foreach (var node in Node.Parent!.Children) if (node == Node) break; else list = node.Get<Scroll>() ?? list;
    }
    public void OnFrame() => Picture = list is { HasMore: true } ? picture : null;
}
