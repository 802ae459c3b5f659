using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A notice on its way: it rises, stays to be read, and fades.</summary>
public sealed class UIPopTextItemCtrl : CBaseUICtrl
{
    const float cFade = 0.6f, cRiseTime = 0.4f, mFlyMoveSpeed = 90, cReadingSpeed = 130, cShortest = 2.6f;     // the speed in units of the interface a second

    public Text LabelText = null!;
    public Box SpritePlate = null!;
    float mElapsedTime, mMoveTime = cRiseTime, mDisappearTime;

    public void InitPopupData(string text)
    {
        LabelText.Words = text;
        mDisappearTime = Math.Max(cShortest, LabelText.Block.Width / cReadingSpeed);
    }

    /// <summary>Stays longer when the same is to be said again, as to an impatient player.</summary>
    /// <returns>whether that is what it says, and it has not begun to fade</returns>
    public bool SayAgain(string text)
    {
        if (text != LabelText.Words || mElapsedTime > mDisappearTime) return false;
        mDisappearTime = mElapsedTime + cShortest;
        return true;
    }

    /// <summary>Rises once more: the next notice comes to where this one is.</summary>
    public void MakeRoom() => mMoveTime = mElapsedTime + cRiseTime;

    /// <returns>it has gone</returns>
    public bool UpdatePopTextMove(float dt)
    {
        Node.LocalPosition += new System.Numerics.Vector3(0, mFlyMoveSpeed * Math.Clamp(mMoveTime - mElapsedTime, 0, dt), 0);
        mElapsedTime += dt;
        if (mElapsedTime > mDisappearTime)
        {
            byte alpha = (byte)(255 * Math.Max(0, 1 - (mElapsedTime - mDisappearTime) / cFade));
            (LabelText.Color, SpritePlate.Color) = (LabelText.Color with { A = alpha }, SpritePlate.Color with { A = alpha });
        }
        return mElapsedTime >= mDisappearTime + cFade;
    }
}
