using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The camera and how it moves. It survives every change of scene and keeps within the limits of the map.
/// The picture follows the camera's place softly: after a wheel step, at the edges of the map and when the hand lets go.
/// </summary>
public sealed partial class CameraSystem : GameSystemBase
{
    public static CameraSystem Instance => App.Current.Single<CameraSystem>();

    const float cTimeForCloseUp = 0.5f, cRubberLimit = 5;

    Node mCameraParent = null!;
    Camera mMainCamera = null!;
    CameraConfigData mCamConfigData = new() { CamLimitLeft = -50, CamLimitRight = 200, CamLimitUp = 50, CamLimitDown = -200, BackWidth = 15 };
    Vector3 mCamPosition;

    public Camera PropMainCam => mMainCamera;
    public bool IsHasCameraSys() => mMainCamera != null;
    public ECameraState CurCameraState { get; private set; }
    public void SetCurCameraState(ECameraState state) => CurCameraState = state;
    public void SetMainCameraEnable(bool enable) { if (mMainCamera != null) mMainCamera.Enabled = enable; }

    /// <summary>Its z is minus the distance to the scene.</summary>
    public Vector3 CamPosition { get => mCamPosition; set => mCamPosition = value; }

    public override void AddAllEvents() => Listen(EventEnum.SceneLoadFinish, _OnSceneLoadFinish);

    public void InitCamera()
    {
        if (App.Current.Assets.Get<Template>("CameraObject") is not { } rig) { App.Current.GiveUp(Launch.cMissingFiles); return; }
        mCameraParent = rig.Spawn(App.Current.Keep);
        mMainCamera = mCameraParent.Find<Camera>()!;
        UIManagerSystem.Instance.sUIRoot.Get<Interface>()!.World = mMainCamera;
        LoggerHelper.Debug($"垂直fov的tan值：{mHalfVerticalFovTanValue}");
        LoggerHelper.Debug($"水平fov的tan值： {mHalfHorizontalFovTanValue}");
    }

    void _OnSceneLoadFinish(IEvent evt)
    {
        SetCurCameraState((ECameraState)(MainSceneSystem.Instance.GetCurScene()?.SceneType ?? ESceneType.None));
        SetCamConfigData();
    }
    /// <summary>A map without limits of its own keeps those of the last one.</summary>
    public void SetCamConfigData() => mCamConfigData = MainSceneSystem.Instance.GetSceneConfigObj()?.Get<CameraConfigData>() ?? mCamConfigData;

    public override void ClearSysData() => ResetCamera();
    /// <summary>Whatever still moves or shakes the picture ends.</summary>
    public void ResetCamera()
    {
        if (!IsHasCameraSys()) return;
        _Jump(mCamPosition);
        CamMotion.zero.Apply(mMainCamera);
        mMainCamera.Node.Active = true;
    }

    /// <summary>The ship behind a full screen grows dim as softly as the window comes, and is clear at once when that has gone.</summary>
    public void CamShowGaussianBlur()
    {
        mIsBlurred = true;
        if (mWasBlurred.Frame == App.Current.Clock.Frame) _Blur(mWasBlurred.Blur);       // one window only followed another
        if (IsHasCameraSys()) mMainCamera.Node.Get<PostGaussianBlur>()?.Sharp = false;
    }
    public void CamHideGaussinaBlur()
    {
        mIsBlurred = false;
        mWasBlurred = (App.Current.Clock.Frame, mBlur);
        _Blur(0);
    }
    const float cBlurTime = 0.2f;                          // seconds until the ship behind a window is blurred
    bool mIsBlurred;
    float mBlur;
    (long Frame, float Blur) mWasBlurred;

    void _Blur(float strength)
    {
        mBlur = strength;
        if (!IsHasCameraSys()) return;
        _Show(mMainCamera.Node.Get<PostAdjustColor>());
        _Show(mMainCamera.Node.Get<PostGaussianBlur>());
        void _Show(PostEffectBase? effect) { if (effect != null) (effect.Enabled, effect.Strength) = (strength > 0, strength); }
    }

    // ---- what the picture shows in the plane of the scene
    float mHalfVerticalFovTanValue => MathF.Tan(mMainCamera.Fov / 2 * Space.Degree);
    float mHalfHorizontalFovTanValue => mHalfVerticalFovTanValue * App.Current.Input.Width / App.Current.Input.Height;

    /// <summary>The limits say how far the picture may reach; so they hold for every distance and every window.</summary>
    Vector3 _Limited(Vector3 at, float offsetX = 0, float offsetY = 0)
    {
        at.Z = Math.Clamp(at.Z, _FarthestZ, mCamConfigData.MaxZ);
        float x = -at.Z * mHalfHorizontalFovTanValue, y = -at.Z * mHalfVerticalFovTanValue;
        // farther back the ends of the ship come in reach
        float back = at.Z < mCamConfigData.MinZ ? (at.Z - mCamConfigData.MinZ) / (_FarthestZ - mCamConfigData.MinZ) : 0;
        return new(_Within(at.X, float.Lerp(mCamConfigData.CamLimitLeft, mCamConfigData.WholeLeft, back) + x - offsetX,
                                 float.Lerp(mCamConfigData.CamLimitRight, mCamConfigData.WholeRight, back) - x * (1 - 2 * Covered) + offsetX),
                   _Within(at.Y, mCamConfigData.CamLimitDown + y - offsetY, mCamConfigData.CamLimitUp - y + offsetY), at.Z);
    }
    /// <summary>
    /// A page covers this part of the window at its right, and the ship beside it stays alive:
    /// the picture can bring everything out from behind it.
    /// </summary>
    public void SetCovered(float part)
    {
        if (part == Covered) return;
        Covered = part;
        if (IsTweening) TweenToPosition(mTweenWish, -1);
        else if (IsHasCameraSys()) CheckCameraPosition(animated: true);
    }
    public float Covered { get; private set; }
    static float _Within(float value, float from, float to) => from > to ? (from + to) / 2 : Math.Clamp(value, from, to);

    /// <returns>whether the distance was allowed</returns>
    public bool CheckCameraPosition(bool animated, float offsetOnLimitx = 0, float offsetOnLimity = 0)
    {
        var (before, allowed) = (mCamPosition, _Limited(mCamPosition, offsetOnLimitx, offsetOnLimity));
        if (animated) { if (allowed != before) _Tween(allowed); } else mCamPosition = allowed;
        return before.Z == allowed.Z;
    }
    public void CheckCameraPositionWithRubberLimit() => CheckCameraPosition(false, cRubberLimit, cRubberLimit);
    public void RubbedMovement(Vector2 movement)
    {
        mCamPosition += new Vector3(movement, 0);
        CheckCameraPositionWithRubberLimit();
    }

    // ---- by hand; how far one step of the wheel leads says Gesture.WheelStep
    // In parts a second, so that each movement ends softly: a larger number ends it sooner.
    const float cZoomSpeed = 14;                           // the picture follows the wheel
    const float cPullBackSpeed = 10;                       // a ship that was pulled too far comes back
    const float cGlideLoss = 6;                            // a ship that was thrown comes to rest
    const float cHandMemory = 40;                          // a hand that rests before it lets go throws nothing
    const float cThrow = 0.57f;                            // of the hand's speed
    const float cSlowest = 0.05f;                          // units a second; below that the ship rests

    Vector3 mLag;                                          // from the camera's place to where the picture still is
    Vector2 mPull;                                         // how far the hand has pulled beyond the limits
    Vector2 mGlide;                                        // units a second, goes on when the hand has let go
    Vector2 mHand;                                         // what it has moved in this frame

    /// <summary>
    /// The hand holds the ship, also one that was just moving by itself; but a picture that was drawing back comes as far as it should.
    /// Beyond the limits the hand has to pull harder.
    /// </summary>
    public void DragMovement(Gesture pan)
    {
        if (IsTweening)
        {
            mCamPosition = _Limited(mCamPosition with { Z = MathF.Min(mCamPosition.Z, mTweenTo.Z) });
            (mLag, mTweenTime) = (mCameraParent.Position - mCamPosition, 0);
        }
        var by = pan.By * (2 * -mCamPosition.Z * mHalfVerticalFovTanValue / App.Current.Input.Height);
        mHand += by;
        _Move(by);
    }
    void _Move(Vector2 by)
    {
        var wanted = mCamPosition + new Vector3(mPull - by, 0);
        mCamPosition = _Limited(wanted);
        mPull = new(wanted.X - mCamPosition.X, wanted.Y - mCamPosition.Y);
    }

    public void PinchZoom(Gesture pinch) => PinchZoomDirect(pinch);
    /// <summary>What lies under the pointer stays there.</summary>
    public void PinchZoomDirect(Gesture pinch)
    {
        var eye = mCameraParent.Position;
        var held = mMainCamera.View.ToWorld(pinch.At, -eye.Z);
        float z = Math.Clamp(mCamPosition.Z * MathF.Pow(Gesture.WheelStep, pinch.Scale), _FarthestZ, mCamConfigData.MaxZ);
        mCamPosition = _Limited(held + (eye - held) * (z / eye.Z));
        (mLag, mPull, mGlide, mTweenTime) = (eye - mCamPosition, default, default, 0);
    }

    public override void SysUpdate()
    {
        if (!IsHasCameraSys()) return;
        _FollowWindow();
        float step = App.Current.Clock.RealStep;
        _UpdateTween(step);
        if (mIsBlurred && mBlur < 1) _Blur(MathF.Min(1, mBlur + step / cBlurTime));
        mLag *= MathF.Exp(-cZoomSpeed * step);
        var pulled = Vector2.Lerp(mHand * (cThrow / MathF.Max(0.001f, step)), mGlide, MathF.Exp(-cHandMemory * step));
        // in its last frame the hand has moved for a part of the time only: that never slows a throw
        if (App.Current.Input.Down || pulled.Length() > mGlide.Length()) mGlide = pulled;
        mHand = default;
        if (!App.Current.Input.Down)
        {
            mPull *= MathF.Exp(-cPullBackSpeed * step);
            var lost = mGlide * (1 - MathF.Exp(-cGlideLoss * step));
            if (mGlide != default && mPull.Length() < 0.01f) mCamPosition = _Limited(mCamPosition - new Vector3(lost / cGlideLoss, 0));
            mGlide = mGlide.Length() < cSlowest ? default : mGlide - lost;
        }
        mCameraParent.LocalPosition = mCamPosition + mLag + new Vector3(Rubber(mPull.X), Rubber(mPull.Y), 0);
        static float Rubber(float pull) => pull * cRubberLimit / (cRubberLimit * 1.8f + MathF.Abs(pull));
    }

    (int, int) mWindow;
    /// <summary>The player may change the window's size at any time.</summary>
    void _FollowWindow()
    {
        var window = (App.Current.Input.Width, App.Current.Input.Height);
        if (window == mWindow) return;
        mWindow = window;
        if (!IsTweening) mCamPosition = _Limited(mCamPosition);
    }

    // ---- by itself
    Vector3 mTweenFrom, mTweenTo, mTweenWish;              // the last without the limits
    float mTweenTime, mTweenLength;                        // left, whole
    public bool IsTweening => mTweenTime > 0;

    void _Tween(Vector3 to, float seconds = cTimeForCloseUp)
    {
        var eye = mCameraParent.Position;
        (mTweenFrom, mTweenTo, mTweenWish, mTweenTime, mTweenLength) = (eye, to, to, seconds, seconds);
        (mCamPosition, mLag, mPull, mGlide) = (eye, default, default, default);
    }
    void _UpdateTween(float step)
    {
        if (!IsTweening) return;
        mTweenTime -= step;
        float t = 1 - MathF.Max(0, mTweenTime) / mTweenLength;
        mCamPosition = Vector3.Lerp(mTweenFrom, mTweenTo, Ease.Both.At(t));
    }

    Vector3 _ByWidth(Vector3 position, float visibleWidth) => position - new Vector3(0, 0, visibleWidth / 2 / mHalfHorizontalFovTanValue);
    Vector3 _ByHeight(Vector3 position, float visibleHeight) => position - new Vector3(0, 0, visibleHeight / 2 / mHalfVerticalFovTanValue);

    /// <summary>Goes softly after something that moves, from the distance that the player has chosen.</summary>
    public void Follow(Vector3 at) =>
        mCamPosition = _Limited(Vector3.Lerp(mCamPosition, at with { Z = mCamPosition.Z }, 1 - MathF.Exp(-3 * App.Current.Clock.RealStep)));

    public void SetToPosition(Vector3 position) => _Jump(_Limited(position));
    public void SetToPositionByWidth(Vector3 position, float visibleWidth) => _Jump(_ByWidth(position, visibleWidth));
    void _Jump(Vector3 position) => (mCamPosition, mLag, mPull, mGlide, mTweenTime) = (position, default, default, default, 0);

    public void TweenToPosition(Vector3 position, float seconds)
    {
        _Tween(_Limited(position), seconds < 0 ? cTimeForCloseUp : seconds);
        mTweenWish = position;
    }
    public void ZoomToPosition(Vector3 position) => _Tween(_Limited(position with { Z = position.Z + mCamConfigData.MaxZ }));
    /// <summary>In the middle of what no page covers.</summary>
    public void ZoomToPositionFar(Vector3 position)
    {
        float z = position.Z + mCamConfigData.MinZ;
        _Tween(_Limited(new(position.X - z * mHalfHorizontalFovTanValue * Covered, position.Y, z)));
    }
    public void MoveToPositionByWidth(Vector3 position, float visibleWidth) => _Tween(_Limited(_ByWidth(position, visibleWidth)));
    public void MoveToPositionByHeight(Vector3 position, float visibleHeight) => _Tween(_Limited(_ByHeight(position, visibleHeight)));
    public void MoveToZ(float z) => _Tween(_Limited(mCamPosition with { Z = z }));
    public void MoveToFarZ() => MoveToZ(mCamConfigData.MinZ);
    public void MoveToFarPosition() => MoveToPositionByWidth(new(mCamConfigData.BackPos, 0), mCamConfigData.BackWidth);
}
