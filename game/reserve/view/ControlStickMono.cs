using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum JoystickType { Dynamic, Static }               // shown where the finger lands; always in its place

/// <summary>
/// A stick on the screen: its knob follows the finger within a circle and gives a direction and a strength. It stands beside a button
/// that feels the finger; each knob lies in the middle of its background. Whoever shows it calls <see cref="InitStick"/> once and
/// <see cref="UpdateStickData"/> in every frame.
/// </summary>
public sealed class ControlStickMono : Holder
{
    const float cDefaultSize = 256;
    const string cKeys = "WASD";

    public float paramMaxMoveRange = 0.16f, paramMinMoveRange = 0.125f;  // outer and inner radius, as parts of the background's size
    public float paramMinFallValue = 0.4f, paramMaxFallValue = 1.6f;     // times the inner radius
    public Vector2 paramDeadValue = new(0.2f, 0.1f);                     // each way
    public Node mDymanicControlBtn = null!, mDymanicControlBg = null!, mOriginalPos = null!, mStaticControlBg = null!, mStaticControlBtn = null!;
    public JoystickType mStickType;

    float mPixelAdjust = 1;                                // units of the interface in one pixel
    bool mIsNeedKeyBoardInEditor = true;
    float m_moveMinRadius, m_moveMaxRadius;                // pixels
    Vector2 m_maxTouchPos, m_minTouchPos, m_touchStartPosition;
    float m_FallMin = 0.15f, m_FallMax = 0.8f;
    Vector2 mStickDirection, mRealTouchPos;
    float mStickStrength;
    readonly TouchData mTouchData = new();
    bool mStartRecord;
    bool mIsLimitCanNotDir;
    uint mCanNotCtrlDir;
    bool keyCodeStart;

    public Action<Vector2, float>? mStickValueChanged;
    public Action? mStickEnd, mStickStart;

    /// <summary>A press is being followed.</summary>
    public bool PropStartRecord
    {
        get => mStartRecord;
        set { mStartRecord = value; if (!value) mRealTouchPos = default; }
    }
    public Vector2 PropRealPos => mRealTouchPos;
    public bool PropNotChangePos { get; set; }             // the static knob stays in its place
    public bool PropIsInUsing => mTouchData.PropUsing;
    public Button PropStickEvt { get; private set; } = null!;
    public Vector2 GetStickDir => mStickDirection;
    public float GetStickStrength => mStickStrength;
    public Vector3 GetCtrlAndParentDir { get; private set; }
    public float GetCtrlAndParentDis { get; private set; }
    public float ControlBtnDistance() => mStaticControlBtn.LocalPosition.Length();

    /// <summary>A restriction that is only remembered.</summary>
    public void SetNotCtrlStickDir(uint direction) => (mCanNotCtrlDir, mIsLimitCanNotDir) = (direction, direction != 0);

    public void InitStick(float pixelAdjust, bool isNeedKeyBoard)
    {
        (mPixelAdjust, mIsNeedKeyBoardInEditor) = (pixelAdjust, isNeedKeyBoard);
        _Rest();
        mTouchData.ResetData();
        PropStickEvt = Node.Get<Button>()!;
        PropStickEvt.Press = _PressStick;
        _ShowDynamic(false);
        if (_GetBgSize() is { } size)
            (m_moveMinRadius, m_moveMaxRadius) = (paramMinMoveRange * size / pixelAdjust * 1.5f, paramMaxMoveRange * size / pixelAdjust * 1.5f);
        else
        {
            LoggerHelper.Warning("init stickMove, can't find bg, use default size.");
            _SetDefaultRange();
        }
        SetNotCtrlStickDir(0);
        (m_FallMin, m_FallMax) = (paramMinFallValue * m_moveMinRadius, m_moveMinRadius * paramMaxFallValue);
    }

    /// <summary>Takes up changed shares of the background's size.</summary>
    public void ApplyRange()
    {
        if (!mDymanicControlBg.Alive()) return;
        if (_GetBgSize() is { } size) (m_moveMinRadius, m_moveMaxRadius) = (paramMinMoveRange * size, paramMaxMoveRange * size);
        else
        {
            Log.Warning("can't find bg, use default size.");
            _SetDefaultRange();
        }
    }
    float? _GetBgSize() => mDymanicControlBg?.Get<Box>() is { Picture: not null } bg ? MathF.Max(bg.Area.Width, bg.Area.Height) : null;
    void _SetDefaultRange() => (m_moveMinRadius, m_moveMaxRadius) = (paramMinMoveRange * cDefaultSize, paramMaxMoveRange * cDefaultSize);

    /// <summary>Follows the finger; call it once a frame.</summary>
    public void UpdateStickData()
    {
        if (mIsNeedKeyBoardInEditor) _UpdateKeyBoard();
        if (!mStartRecord || !mTouchData.Follow(App.Input)) return;
        UpdateStickPosData(mTouchData.PropTouch.At);
        if (!mTouchData.PropUsing) PropStartRecord = false;
    }

    void _PressStick(Button button, bool press)
    {
        if (!press) return;
        mStartRecord = true;
        mTouchData.PropCurFingerID = App.Touches.Finger;
        mStickStart?.Invoke();
    }
    /// <summary>The finger went down on something else that leads to the stick.</summary>
    public void PressOtherBtnNotify() => _PressStick(PropStickEvt, true);

    void _TouchBegin(Vector2 at)
    {
        m_touchStartPosition = at;
        if (mStickType != JoystickType.Dynamic) return;
        _ShowDynamic(true);
        _MoveTo(mDymanicControlBg, App.Input.InUnits(at));
    }

    /// <param name="at">pixels</param>
    public void UpdateStickPosData(Vector2 at)
    {
        (mRealTouchPos, GetCtrlAndParentDir, GetCtrlAndParentDis) = (at, default, 0);
        if (!mTouchData.PropUsing) { ResetStick(); return; }
        if (mTouchData.PropPressTime == 0)
        {
            _TouchBegin(at);
            mTouchData.PropPressTime = App.Clock.Now;
        }
        var way = at - m_touchStartPosition;
        if (way.Length() > m_moveMaxRadius) way = Vector2.Normalize(way) * m_moveMaxRadius;
        mStickStrength = way.Length() / m_moveMaxRadius;
        mDymanicControlBtn.LocalPosition = new(way / App.Input.Unit, mDymanicControlBtn.LocalPosition.Z);
        if (!PropNotChangePos) mStaticControlBtn.LocalPosition = mDymanicControlBtn.LocalPosition;

        (m_minTouchPos, m_maxTouchPos) = (Vector2.Min(m_minTouchPos, way), Vector2.Max(m_maxTouchPos, way));
        way = new(_FallBack(way.X, m_minTouchPos.X, m_maxTouchPos.X), _FallBack(way.Y, m_minTouchPos.Y, m_maxTouchPos.Y));
        if (way != default) way = Vector2.Normalize(way);
        mStickDirection = _LimitCanNotCtrlDir(new(_WithoutDead(way.X, paramDeadValue.X), _WithoutDead(way.Y, paramDeadValue.Y)));

        var fromParent = mStaticControlBtn.LocalPosition;
        (GetCtrlAndParentDir, GetCtrlAndParentDis) = (Space.Direction(fromParent), fromParent.Length());
        if (mStickDirection != default) mStickValueChanged?.Invoke(mStickDirection, mStickStrength);
    }

    /// <summary>Stops the walk when the thumb comes back towards the middle after a long way, instead of letting it creep.</summary>
    float _FallBack(float value, float min, float max) =>
        value > 0 && value < m_FallMin && max > m_FallMax || value < 0 && value > -m_FallMin && min < -m_FallMax ? 0 : value;

    static float _WithoutDead(float value, float dead)
    {
        float size = MathF.Max(MathF.Abs(value), 0.001f);
        return value * MathF.Max(size - dead, 0) / (1 - dead) / size;
    }
    public Vector2 _LimitCanNotCtrlDir(Vector2 direction) => direction;

    /// <summary>The finger is gone.</summary>
    public void ResetStick()
    {
        ReleaseTouchStick();
        mStickEnd?.Invoke();
    }
    /// <summary>The same, without telling anybody.</summary>
    public void ReleaseTouchStick()
    {
        mTouchData.ResetData();
        _ShowDynamic(false);
        if (mOriginalPos?.Get<Box>() is { } rest) _MoveTo(mDymanicControlBg, rest.Area.At(rest.Place.Own));
        mStaticControlBtn.LocalPosition = mDymanicControlBtn.LocalPosition = default;
        _Rest();
    }
    void _Rest() => (m_touchStartPosition, m_minTouchPos, m_maxTouchPos, mStickDirection, mStickStrength) = (default, default, default, default, 0);

    void _ShowDynamic(bool show)
    {
        if (mStickType == JoystickType.Dynamic) mDymanicControlBg.Active = mDymanicControlBtn.Active = show;
        mStaticControlBg.Active = mStaticControlBtn.Active = !show || mStickType == JoystickType.Static;
    }
    /// <param name="at">units from the upper left</param>
    static void _MoveTo(Node node, Vector2 at)
    {
        var box = node.Get<Box>()!;
        var now = box.Area.At(box.Place.Own);
        node.LocalPosition += new Vector3(at.X - now.X, now.Y - at.Y, 0);
    }

    /// <summary>W, A, S and D stand for a finger that pulls from 100,100.</summary>
    void _UpdateKeyBoard()
    {
        var held = App.Input.Held;
        if (!keyCodeStart)
        {
            if (App.Touches.Focus != null || !held.Overlaps(cKeys)) return;
            mTouchData.PropUsing = keyCodeStart = true;
            mTouchData.PropPressTime = App.Clock.Now;
            _TouchBegin(new(100));
        }
        var at = new Vector2(held.Contains('D') ? 200 : held.Contains('A') ? 10 : 100, held.Contains('S') ? 10 : held.Contains('W') ? 200 : 100);
        if (at == new Vector2(100))
        {
            mTouchData.ResetData();
            keyCodeStart = false;
        }
        UpdateStickPosData(at);
    }
}
