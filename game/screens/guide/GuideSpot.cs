using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lies over what the guide means, in every picture anew: a button of a screen or a piece of the ship, however they or the camera move.</summary>
public sealed class GuideSpot : Box
{
    Button? mButton;
    Vector3 mMiddle;
    Vector2 mSize;

    /// <returns>whether there is anything to point at</returns>
    public bool PointAt(Button? button)
    {
        mButton = button;
        return Node.Active = button.Alive() && App.Touches.Seen(button) != null;
    }
    public bool PointAt(Vector3 middle, Vector2 size)
    {
        (mButton, mMiddle, mSize) = (null, middle, size);
        return Node.Active = true;
    }
    public void Hide() => Node.Active = false;

    protected override Vector2 Measure(in Area parent)
    {
        var area = mButton != null ? App.Touches.Seen(mButton) ?? default : _InPicture();
        (Place, X, Y) = (default, area.X, area.Y);
        return area.Size;
    }

    Area _InPicture()
    {
        var view = CameraSystem.Instance.PropMainCam.View;
        var half = new Vector3(mSize / 2, 0);
        Vector3 from = view.ToScreen(mMiddle - half) / App.Input.Unit, to = view.ToScreen(mMiddle + half) / App.Input.Unit;
        return new(from.X, view.Height / App.Input.Unit - to.Y, to.X - from.X, to.Y - from.Y);
    }
}
