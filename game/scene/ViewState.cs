using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A way to look at the scene and to touch it. <see cref="GameViewSystem"/> has one at a time; it overrides the gestures that it uses.</summary>
public class ViewState(EViewState state = EViewState.None) : BaseState
{
    float mCamSavedZ;

    public EViewState State => state;
    public bool CanBeChanged { get; set; } = true;         // false: it stays the current one
    public bool CanBeChangedFromState { get; set; } = true;

    public virtual void SaveCameraZoom() => mCamSavedZ = CameraSystem.Instance.CamPosition.Z;
    public virtual void MoveCamera(EVaultInitPos initPos) { if (initPos == EVaultInitPos.SavedZoom) CameraSystem.Instance.MoveToZ(mCamSavedZ); }
    public virtual void OnLongPress(Gesture press) { }
    public virtual void OnLongPressRelease(Gesture press) { }
    public virtual void OnLongPressUpdate(Gesture press) { }
    public virtual void OnTap(WidgetReference target) { }
    public virtual void OnTapEmpty() { }
    public virtual void OnDoubleTap(WidgetReference target) { }
    public virtual void OnDoubleTapEmpty() { }
    public virtual void OnDrag(Gesture pan) { }
    public virtual void OnPinch(Gesture pinch) { }

    /// <summary>The mouse rests on the scene.</summary>
    /// <param name="position">pixels from the lower left</param>
    public virtual void CursorHover(Vector2 position) { }
    /// <summary>Whether a pull at the target picks it up instead of moving the picture.</summary>
    public virtual bool IsCarried(WidgetReference target) => false;
}
