using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// One tremor at a time, drawn by curves. The game's own ones come from effects (FxPShakeCamera); these are stepped by whoever shows them.
partial class CameraSystem
{
    CameraShakeData? mCurShakeData;
    Camera? mCurUseShakeCam;

    public void SetShakeCamera(Camera? camera)
    {
        _Rest();
        mCurUseShakeCam = camera;
    }
    /// <param name="shakePos">the farther from the camera, the less is felt</param>
    public void SetCameraShakeData(CameraShakeData shakeData, Vector3 shakePos)
    {
        mCurShakeData = shakeData;
        float distance = mCurUseShakeCam.Alive() ? Vector3.Distance(mCurUseShakeCam.Node.Position, shakePos) : 0;
        shakeData.Strength = Math.Clamp((shakeData.mShakeDisMax - distance) / MathF.Max(1, shakeData.mShakeDisMax - shakeData.mShakeDisMin), 0, 1);
    }
    public void UpdateCameraShake()
    {
        if (!mCurUseShakeCam.Alive() || mCurShakeData == null) return;
        if (mCurShakeData.GetPosAndRotShake(App.Current.Clock.Step, out var position, out var rotation)) StopCameraShake();
        else new CamMotion(position, rotation, 0).Apply(mCurUseShakeCam);
    }
    public void StopCameraShake()
    {
        if (mCurShakeData == null) return;
        mCurShakeData = null;
        _Rest();
    }
    void _Rest() { if (mCurUseShakeCam.Alive()) CamMotion.zero.Apply(mCurUseShakeCam); }

    /// <summary>Closer than the overview, around what is in the middle now.</summary>
    public void MoveToMidPositionCentered() => MoveToPositionByWidth(mCamPosition with { Z = 0 }, mCamConfigData.BackWidth / 2);
}
