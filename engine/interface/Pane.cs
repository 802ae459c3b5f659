namespace Orvelund.Engine;

/// <summary>A box that shows what another camera sees. The camera draws into the image, as large as the window; the pane shows its middle.</summary>
public sealed class Pane : Box
{
    public Texture? Image;
    protected override void Paint(Canvas canvas, in Area area) { if (Image != null) canvas.Draw(Image, area, Color); }
}
