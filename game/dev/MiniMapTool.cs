using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Takes pictures of a map for a small map of it. It stands in a scene with a parallel camera that sees all of it, and a button in front;
/// meanwhile the log tells which part of the world the camera covers.
/// </summary>
public sealed class MiniMapTool : Holder, IFrame
{
    const string cFolder = "MiniMapInfo";

    public Camera mCurCamera = null!;
    public float cameraSize = 180;                         // half of what is seen from bottom to top; the camera's own when the tool begins
    public Vector3 centerPos;
    public float realWidth, realHeight;                    // of what the window shows, across and along the map
    public string sceneName = "";
    public int mTexWidth = 512, mTexHeight = 512;
    public Template? Gui;                                  // the button
    Node? mGui;
    public Target? Picture { get; private set; }           // the last one

    protected override void OnStart() => (cameraSize, sceneName) = (mCurCamera.Size, App.Scene.Name);
    protected override void OnShow()
    {
        mGui = Gui?.Spawn(UIManagerSystem.Instance.sUIRoot);
        mGui?.Find<Button>()!.Click = _ => BeginGetScreen();
    }
    protected override void OnHide() => mGui?.Destroy();

    public void OnFrame()
    {
        _UpdateCameraRect();
        UpdateRay();
    }
    void _UpdateCameraRect() { if (mCurCamera.Size != cameraSize) mCurCamera.Size = cameraSize; }

    void UpdateRay()
    {
        centerPos = Node.Position;
        var view = mCurCamera.View;
        Vector3 from = view.ToWorld(default, 0), to = view.ToWorld(new(view.Width, view.Height), 0);
        Log.Info($"左下点： {from}");
        Log.Info($"右上点： {to}");
        var way = Vector3.Transform(to - from, Quaternion.Inverse(mCurCamera.Node.Rotation));            // some maps lie, some stand
        (realWidth, realHeight) = (way.X, way.Y);
    }

    public void BeginGetScreen() => Run(GetScreen());

    /// <summary>A second camera in the same place takes the picture, so the window never goes dark.</summary>
    public IEnumerator<Wait> GetScreen()
    {
        yield return Wait.EndOfFrame;
        var target = new Target(mTexWidth, mTexHeight);
        var camera = mCurCamera.Node.Add<Camera>(c => (c.Size, c.Near, c.Far, c.Order, c.Layers, c.Clear, c.Target) =
            (mCurCamera.Size, mCurCamera.Near, mCurCamera.Far, mCurCamera.Order, mCurCamera.Layers, mCurCamera.Clear ?? new(0, 0, 0), target));
        yield return Wait.EndOfFrame;
        camera.Node.Remove(camera);
        Picture = target;
        MadeFile.Write(cFolder, sceneName + ".png", target.Read(App.Host).Png());
    }
}
