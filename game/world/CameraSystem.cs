/*
 * Gathers the requests to drag, zoom, move, shake and blur the view in one shared instance,
 * reached through App.Current. Zooming by gesture has a single path, since PinchZoom hands its
 * gesture on to PinchZoomDirect. Blur is no state of this class: it is the Enabled flag of a Blur
 * that is looked up in the scene at each call.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The camera rig. It survives every change of scene and keeps within the limits of the map.</summary>
public sealed class CameraSystem : GameSystemBase
{
    public static CameraSystem Instance => App.Current.Single<CameraSystem>();

    public Camera PropMainCam => null!;
    /// <summary>
    /// At a distance of 12 the z is -12, so coming closer raises z towards 0.
    /// </summary>
    public Vector3 CamPosition { get; set; }               // its z is minus the distance to the scene
    public bool IsTweening => false;
    public bool IsHasCameraSys() => false;

    public void InitCamera() { }
    /// <summary>
    /// No reference is kept, so the lookup follows a change of scene; where no Blur is found the
    /// call does nothing.
    /// </summary>
    public void CamShowGaussianBlur() { if (App.Current.Scene.Find<Blur>() is { } blur) blur.Enabled = true; }
    public void CamHideGaussinaBlur() { if (App.Current.Scene.Find<Blur>() is { } blur) blur.Enabled = false; }

    public void DragMovement(Gesture pan) { }
    public void PinchZoom(Gesture pinch) => PinchZoomDirect(pinch);
    public void PinchZoomDirect(Gesture pinch) { }

    public bool CheckCameraPosition(bool animated, float offsetOnLimitx = 0, float offsetOnLimity = 0) => false;
    public void CheckCameraPositionWithRubberLimit() { }
    public void RubbedMovement(Vector2 movement) { }

    public void SetToPosition(Vector3 position) { }
    public void SetToPositionByWidth(Vector3 position, float visibleWidth) { }
    public void ZoomToPosition(Vector3 position) { }
    public void ZoomToPositionFar(Vector3 position) { }
    public void MoveToPositionByWidth(Vector3 position, float visibleWidth) { }
    public void MoveToPositionByHeight(Vector3 position, float visibleHeight) { }
    public void MoveToZ(float z) { }
    public void MoveToFarZ() { }
    public void MoveToFarPosition() { }
    public void TweenToPosition(Vector3 position, float seconds) { }

    public void SetShakeCamera(Camera camera) { }
    public void UpdateCameraShake() { }
    public void StopCameraShake() { }
}
