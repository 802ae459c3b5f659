using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The finger that a control on the screen follows.</summary>
public sealed class TouchData
{
    public const int MaxFingerNum = 2;                     // more than two thumbs hold no controls
    public const int InValidTouchID = -100;

    Finger mTouch;
    bool mIsPress;
    int mCurFingerID = InValidTouchID;

    public Finger PropTouch => mTouch;
    public bool PropUsing { get => mIsPress; set => mIsPress = value; }
    public int PropCurFingerID { get => mCurFingerID; set => mCurFingerID = value; }
    /// <summary>Game time of the first update after the press; 0 before it.</summary>
    public double PropPressTime { get; set; }

    public void ResetData() => (mIsPress, mCurFingerID, PropPressTime) = (false, InValidTouchID, 0);

    public void UpdateTouchState()
    {
        if (mTouch.Phase == FingerPhase.Began) mIsPress = true;
        else if (mTouch.Phase == FingerPhase.Ended) ResetData();
    }

    /// <summary>Takes what the followed finger does in this frame.</summary>
    /// <returns>whether it is there</returns>
    public bool Follow(Input input)
    {
        for (int i = 0; i < Math.Min(MaxFingerNum, input.Fingers.Count); i++)
            if (input.Fingers[i].Id == mCurFingerID)
            {
                mTouch = input.Fingers[i];
                UpdateTouchState();
                return true;
            }
        return false;
    }
}
