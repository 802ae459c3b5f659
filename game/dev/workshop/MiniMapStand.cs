using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A small ship, and the tool that takes a picture of all of it.</summary>
public sealed class MiniMapStand : Stand
{
    public MiniMapTool Tool = null!;
    protected override bool _HasOwnCamera => true;
    MiniMapCtrl mCtrl = null!;

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<MiniMapCtrl>()!;
    }

    public override void OnFrame()
    {
        mCtrl.LabelSize.Words = $"{Tool.realWidth:0.0} × {Tool.realHeight:0.0}";
        mCtrl.PanePicture.Image = Tool.Picture;
    }
}

public sealed class MiniMapCtrl : Holder
{
    public Text LabelSize = null!;
    public Pane PanePicture = null!;
}
