using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Shakes the camera while an effect plays, each tremor after its delay. It stands at the root of the effect's template, and behind it
/// the tremors: <c>+camerashakemgr +camerashakedata mposvalue=0,0.1,0 mlasttime=0.5</c>. Each showing of the effect begins anew.
/// </summary>
public sealed class CameraShakeMgr : Component, IFrame
{
    public readonly List<CameraShakeData> mAllShakeData = [];
    int mCurUseIdx;
    float mCurTime;                                        // seconds since it was switched on

    static CameraSystem _Cameras => CameraSystem.Instance;

    protected override void OnCreate() => mAllShakeData.AddRange(Node.Components.OfType<CameraShakeData>());
    protected override void OnStart()
    {
        mAllShakeData.Sort(SortShakeData);
        if (!_Cameras.IsHasCameraSys()) _Cameras.SetShakeCamera(FxPToolMain.CameraOf(App));              // a scene without the game
    }
    static int SortShakeData(CameraShakeData a, CameraShakeData b) => a.mDelayTime.CompareTo(b.mDelayTime);

    protected override void OnShow()
    {
        (mCurUseIdx, mCurTime) = (0, 0);
        foreach (var data in mAllShakeData) data.ResetShakeData();
    }

    /// <summary>Without the game nobody else would lead the camera back.</summary>
    protected override void OnHide() { if (!_Cameras.IsHasCameraSys()) _Cameras.StopCameraShake(); }

    public void OnFrame()
    {
        if (!_Cameras.IsHasCameraSys()) _Cameras.UpdateCameraShake();
        if (mCurUseIdx >= mAllShakeData.Count) return;
        mCurTime += App.Clock.Step;
        var next = mAllShakeData[mCurUseIdx];
        if (mCurTime < next.mDelayTime) return;
        _Cameras.SetCameraShakeData(next, Node.Position);
        mCurUseIdx++;
    }
}

partial class EngineEffect
{
    /// <summary>Hidden effects shake nothing anyway; this one goes on without its tremors until somebody else uses it.</summary>
    public void SetCameraShakeEnable(bool enable) { if (PropSceneObject?.Get<CameraShakeMgr>() is { } shake) shake.Enabled = enable; }
}

partial class EffectObjectBase
{
    partial void _GiveTremorsBack() => mEngineEffectObj?.SetCameraShakeEnable(true);
}
