namespace Orvelund.Engine;

/// <summary>Tells that the list before it goes on below its lower edge, where rows end whole, and leads there.</summary>
public sealed class ScrollMore : Button
{
    Scroll? list;

    protected override void OnStart()
    {
        foreach (var node in Node.Parent!.Children) if (node == Node) break; else list = node.Get<Scroll>() ?? list;
        Click = _ => list?.Page();
    }
    protected override void Paint(Canvas canvas, in Area area) { if (list is { HasMore: true }) base.Paint(canvas, area); }
}
