using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Breaks the lines of its text once it would be wider; a shorter one keeps its own width.</summary>
public sealed class UILabelWidthLimit : Component, IFrame
{
    public int maxWidth;                                   // none below 1

    public void OnFrame() { if (Node.Get<Text>() is { } label) label.Most = Math.Max(0, maxWidth); }
}
