using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A small ship, and the tool that takes a picture of all of it.</summary>
public sealed class MiniMapStand : Stand
{
    public MiniMapTool Tool = null!;
    MiniMapCtrl mCtrl = null!;

    protected override void OnStart()
    {
        CameraSystem.Instance.SetMainCameraEnable(false);
        mCtrl = Widgets.Get<MiniMapCtrl>()!;
    }
    protected override void OnDestroy()
    {
        base.OnDestroy();
        CameraSystem.Instance.SetMainCameraEnable(true);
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
