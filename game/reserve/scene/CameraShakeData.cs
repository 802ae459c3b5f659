using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// A tremor of the camera: how far along each axis, for how long, and six curves for the way there and back.
/// Beside a <see cref="CameraShakeMgr"/> it is a part of an effect.
/// </summary>
public sealed class CameraShakeData : Component
{
    static readonly Curve mDefaultKeyFrame = Curve.Soft((0, 1), (0.1f, -0.9f), (0.2f, 0.8f), (0.3f, -0.7f), (0.4f, 0.6f), (0.5f, -0.5f),
        (0.6f, 0.4f), (0.7f, -0.3f), (0.8f, 0.2f), (0.9f, -0.1f), (1, 0));

    public Vector3 mPosValue, mRotValue;                   // units; degrees
    public float mLastTime, mDelayTime;                    // seconds
    public float mShakeDisMax = 300, mShakeDisMin = 3;
    public int mShakeLevel;
    public Curve mPosCurve_X = mDefaultKeyFrame, mPosCurve_Y = mDefaultKeyFrame, mPosCurve_Z = mDefaultKeyFrame;
    public Curve mRotCurve_X = mDefaultKeyFrame, mRotCurve_Y = mDefaultKeyFrame, mRotCurve_Z = mDefaultKeyFrame;
    float mCurTimePercent;

    public float Strength { get; set; } = 1;

    /// <summary>Takes the shape of another one, not its delay nor how far it has come. Where that one has no curve, the own one stays.</summary>
    public void CloneShakeData(CameraShakeData other)
    {
        (mPosValue, mRotValue, mLastTime) = (other.mPosValue, other.mRotValue, other.mLastTime);
        (mShakeLevel, mShakeDisMin, mShakeDisMax) = (other.mShakeLevel, other.mShakeDisMin, other.mShakeDisMax);
        _HelpCopyCurve(other.mPosCurve_X, ref mPosCurve_X);
        _HelpCopyCurve(other.mPosCurve_Y, ref mPosCurve_Y);
        _HelpCopyCurve(other.mPosCurve_Z, ref mPosCurve_Z);
        _HelpCopyCurve(other.mRotCurve_X, ref mRotCurve_X);
        _HelpCopyCurve(other.mRotCurve_Y, ref mRotCurve_Y);
        _HelpCopyCurve(other.mRotCurve_Z, ref mRotCurve_Z);
    }
    static void _HelpCopyCurve(Curve from, ref Curve own) { if (from.HasKeys) own = from; }
    public void ResetShakeData() => mCurTimePercent = 0;

    /// <returns>whether it is over</returns>
    public bool GetPosAndRotShake(float step, out Vector3 position, out Vector3 rotation)
    {
        float t = mCurTimePercent += step > 0 ? step / mLastTime : 0;          // one without a length ends as soon as time passes
        position = mPosValue * new Vector3(mPosCurve_X.At(t), mPosCurve_Y.At(t), mPosCurve_Z.At(t)) * Strength;
        rotation = mRotValue * new Vector3(mRotCurve_X.At(t), mRotCurve_Y.At(t), mRotCurve_Z.At(t)) * Strength;
        return t >= 1;
    }
}
