using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// One tool in the <see cref="Workshop"/>, with something to try it on. It consists of
/// - the template content/scenes/Workshop/NAMEStand.node: its first node carries the stand, below it lies what there is to see;
/// - the class, derived from this one, which begins in <c>OnStart</c> and ends in <c>OnDestroy</c>. Its public fields find what they are named after;
/// - when it has widgets, the template NAMEPanel.node beside the first, named by <c>panel=</c>. <c>Widgets</c> is its copy.
/// </summary>
public abstract class Stand : Holder, IFrame
{
    public string Title = "";                              // a text, as "@85200"
    public Template? Panel;
    public Vector3 Look = new(0, 2, 14);                   // where the camera looks, and how much is seen from left to right

    public Node Widgets { get; private set; } = null!;
    /// <summary>Its template brings a camera; the ship's rests meanwhile.</summary>
    protected virtual bool _HasOwnCamera => false;

    protected override void OnCreate()
    {
        if (_HasOwnCamera) CameraSystem.Instance.SetMainCameraEnable(false);
        Widgets = Panel?.Spawn(UIManagerSystem.Instance.sUIRoot) ?? new Node("Widgets", UIManagerSystem.Instance.sUIRoot);
        CameraSystem.Instance.SetToPositionByWidth(Look with { Z = 0 }, Look.Z);
    }
    protected override void OnDestroy()
    {
        Widgets.Destroy();
        if (_HasOwnCamera) CameraSystem.Instance.SetMainCameraEnable(true);
    }
    public virtual void OnFrame() { }
}
