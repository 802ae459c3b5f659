namespace Orvelund.Engine;

/// <summary>A box that shows what another camera sees. Of an image that is as large as the window it shows the middle, of others all.</summary>
public sealed class Pane : Box
{
    public Texture? Image;
    protected override void Paint(Canvas canvas, in Area area) { if (Image != null) canvas.Draw(Image, area, Color); }
}
