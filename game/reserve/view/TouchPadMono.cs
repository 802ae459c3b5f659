using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// A part of the screen that turns a view: swipes become angles, small ones finely and long ones quickly. It stands beside a button that
/// feels the finger. Whoever shows it calls <see cref="InitTouchPad"/> once and <see cref="UpdateTouchPadData"/> in every frame.
/// </summary>
public sealed class TouchPadMono : Component
{
    public float FangChengCanShu1 = 365, FangChengCanShu2 = 365, FangChengCanShu3 = 400;   // of the curve: width, middle, height

    float mPixelAdjust = 1;
    Vector2 mDeltaMove, mRealMoveDis, mTouchStartPosition;
    Vector2 mAllDeltaMove, mHasRotValue;                   // so far in this direction: the way, and the angle given for it
    readonly TouchData mTouchData = new();
    bool mStartRecord;

    public Action? TouchOnClick, mToucheStart;
    public Action<Vector2>? mTouchValueChanged;            // degrees

    public Vector2 GetDeltaMove() => mDeltaMove;
    public Vector2 GetRealMovRot() => mRealMoveDis;
    public bool IsPress() => mTouchData.PropUsing;
    public bool IsDraggingMove() => IsPress() && (MathF.Abs(mDeltaMove.X) > 0.1f || MathF.Abs(mDeltaMove.Y) > 0.1f);

    public void InitTouchPad(float pixelAdjust)
    {
        mTouchData.ResetData();
        InitTouchPadByUI(pixelAdjust);
    }
    /// <summary>Keeps the finger that is on it.</summary>
    public void InitTouchPadByUI(float pixelAdjust)
    {
        (mPixelAdjust, mTouchStartPosition, mDeltaMove, mStartRecord) = (pixelAdjust, default, default, false);
        var button = Node.Get<Button>()!;
        button.Press = _OnPressStart;
        button.Click = _OnPadClick;
    }

    /// <summary>Follows the finger; call it once a frame.</summary>
    public void UpdateTouchPadData()
    {
        if (!mStartRecord || !mTouchData.Follow(App.Input)) return;
        UpdatePadPosData(mTouchData.PropTouch.At, isMobile: true);
        if (!mTouchData.PropUsing) mStartRecord = false;
    }

    void _OnPressStart(Button? button, bool press)
    {
        if (!press || mStartRecord) return;
        mStartRecord = true;
        mTouchData.PropCurFingerID = App.Touches.Finger;
        mToucheStart?.Invoke();
    }
    public void PressOtherBtnNotify() => _OnPressStart(null, true);
    void _OnPadClick(Button button) => TouchOnClick?.Invoke();

    /// <param name="isMobile">the finger itself tells whether it moves</param>
    public void UpdatePadPosData(Vector2 at, bool isMobile)
    {
        if (!mTouchData.PropUsing) { ResetTouchPad(); return; }
        if (mTouchData.PropPressTime == 0)
        {
            (mDeltaMove, mRealMoveDis, mTouchStartPosition) = (default, default, at);
            mTouchData.PropPressTime = App.Clock.Now;
        }
        if (isMobile && mTouchData.PropTouch.By == default) mDeltaMove = default;
        else (mDeltaMove, mTouchStartPosition) = ((at - mTouchStartPosition) * mPixelAdjust, at);
        _SetRealMoveAngle();
    }

    void _SetRealMoveAngle()
    {
        mRealMoveDis = default;
        if (mDeltaMove == default) return;
        if (mAllDeltaMove.X * mDeltaMove.X < 0) mAllDeltaMove.X = mHasRotValue.X = 0;    // back again begins anew
        if (mAllDeltaMove.Y * mDeltaMove.Y < 0) mAllDeltaMove.Y = mHasRotValue.Y = 0;
        mAllDeltaMove += mDeltaMove;
        var angle = new Vector2(_GetAngle(mAllDeltaMove.X), _GetAngle(mAllDeltaMove.Y) * 0.5f);
        mRealMoveDis = angle - mHasRotValue;
        mHasRotValue = angle;
        if (mDeltaMove.X < 0) mRealMoveDis.X = -mRealMoveDis.X;
        if (mDeltaMove.Y < 0) mRealMoveDis.Y = -mRealMoveDis.Y;
        if (mRealMoveDis != default) mTouchValueChanged?.Invoke(mRealMoveDis);
    }

    float _GetAngle(float way) => FangChengCanShu3 *
        (1 / (MathF.Pow(10, (FangChengCanShu2 - MathF.Abs(way)) / FangChengCanShu1) + 1) - 1 / (MathF.Pow(10, FangChengCanShu2 / FangChengCanShu1) + 1));

    public void ResetTouchPad()
    {
        mTouchData.ResetData();
        (mTouchStartPosition, mDeltaMove, mRealMoveDis, mAllDeltaMove, mHasRotValue) = (default, default, default, default, default);
    }
}

/// <summary>Marks a button of such controls.</summary>
public sealed class ButtonInputMono : Component;
