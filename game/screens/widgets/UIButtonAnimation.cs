using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets a button, or something else in its place, give way under the finger: with its own depth and pace.</summary>
public sealed class UIButtonAnimation : Component, IFrame
{
    public string tweenTarget = "";                        // a node below; else the button itself
    public float click = 0.94f, DownDuration = 0.14f, UpDuration = 0.06f;
    public Curve ButtonDownCurve = Curve.Line((0, 0), (1, 1)), ButtonUpCurve = Curve.Line((0, 0), (1, 1));
    Button? mButton;
    Node mTarget = null!;
    System.Numerics.Vector3 mScale;                        // at rest
    float mFrom = 1, mNow = 1, mTime = 1;
    bool mIsDown;

    protected override void OnStart()
    {
        mButton = Node.Get<Button>();
        if (mButton != null) mButton.Stiff = true;         // else it would give way twice
        mTarget = Node.Below(tweenTarget) ?? Node;
        mScale = mTarget.LocalScale;
    }

    public void OnFrame()
    {
        if (mButton == null || mButton.Down == mIsDown && mTime == 1) return;
        if (mButton.Down != mIsDown) (mIsDown, mFrom, mTime) = (mButton.Down, mNow, 0);
        mTime = Math.Min(1, mTime + App.Clock.RealStep / (mIsDown ? DownDuration : UpDuration));
        float soft = mTime - MathF.Sin(mTime * MathF.Tau) / MathF.Tau, part = (mIsDown ? ButtonDownCurve : ButtonUpCurve).At(soft);
        mNow = mFrom + ((mIsDown ? click : 1) - mFrom) * part;
        mTarget.LocalScale = mScale * mNow;
    }

    protected override void OnHide()
    {
        if (mTarget == null) return;
        (mNow, mTime, mIsDown) = (1, 1, false);
        mTarget.LocalScale = mScale;
    }
}

/// <summary>Sounds whenever the player clicks on its button.</summary>
public sealed class UIPlaySound : Component
{
    public Sound? audioClip;
    protected override void OnCreate() => App.Touches.Clicked += _OnClick;
    protected override void OnDestroy() => App.Touches.Clicked -= _OnClick;
    void _OnClick(Button button) { if (button.Node == Node && audioClip != null) App.Voices.Play(audioClip); }
}
