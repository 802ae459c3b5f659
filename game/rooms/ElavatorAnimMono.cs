/*
 * Moves both door leaves a little each frame towards the end that OpenAnim or CloseAnim set last;
 * a reversal starts from where they stand.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Slides the doors of a lift.</summary>
public sealed class ElavatorAnimMono : Holder, IFrame
{
    public Node LeftDoor = null!, RightDoor = null!;
    public float LeftXPosOpened, LeftXPosClosed, RightXPosOpened, RightXPosClosed, AnimTime = 1;         // places in x; seconds
    public Ease doorAnimTweenType;
    float mOpen, mTarget;                                  // 0 closed, 1 open

    public void OpenAnim() => mTarget = 1;
    public void CloseAnim() => mTarget = 0;

    public void OnFrame()
    {
        if (mOpen == mTarget) return;
        float step = App.Clock.Step / AnimTime;
        // The clamp stops the last step at the target, so the comparison above ends the motion;
        // with AnimTime 2, a Step of 0.1 adds 0.05.
        mOpen += Math.Clamp(mTarget - mOpen, -step, step);
        float way = doorAnimTweenType.At(mOpen);
        LeftDoor.LocalPosition = new(LeftXPosClosed + (LeftXPosOpened - LeftXPosClosed) * way, 0, 0);
        RightDoor.LocalPosition = new(RightXPosClosed + (RightXPosOpened - RightXPosClosed) * way, 0, 0);
    }
}
