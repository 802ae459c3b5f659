using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A notice on its way: it rises, stays to be read, and fades.</summary>
public sealed class UIPopTextItemCtrl : CBaseUICtrl
{
    const float mLastTime = 1.6f, mDisappearTime = 1, cRiseTime = 0.4f, mFlyMoveSpeed = 90;

    public Text LabelText = null!;
    public Box SpritePlate = null!;
    float mElapsedTime, mMoveTime = cRiseTime;

    public void InitPopupData(string text) => LabelText.Words = text;

    /// <summary>Rises once more: the next notice comes to where this one is.</summary>
    public void MakeRoom() => mMoveTime = mElapsedTime + cRiseTime;

    /// <returns>it has gone</returns>
    public bool UpdatePopTextMove(float dt)
    {
        Node.LocalPosition += new System.Numerics.Vector3(0, mFlyMoveSpeed * Math.Clamp(mMoveTime - mElapsedTime, 0, dt), 0);
        mElapsedTime += dt;
        if (mElapsedTime > mDisappearTime)
        {
            byte alpha = (byte)(255 * Math.Max(0, mLastTime - mElapsedTime));
            (LabelText.Color, SpritePlate.Color) = (LabelText.Color with { A = alpha }, SpritePlate.Color with { A = alpha });
        }
        return mElapsedTime >= mLastTime;
    }
}
