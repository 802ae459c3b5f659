using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Keeps its node on a camera: rain before the picture, a lamp on the helmet.</summary>
public sealed class AttachToSceneCamera : Component, ILate
{
    public Node? mSceneCamTrans;                           // nothing: on the one that shows the scene

    public void OnLate()
    {
        if ((mSceneCamTrans ?? FxPToolMain.CameraOf(App)?.Node) is { Destroyed: false } eye) (Node.Position, Node.Rotation) = (eye.Position, eye.Rotation);
    }
}
