/*
 * Loads the model of a thing, lights it while it is pointed at and swings its lid. EngineInitObj
 * fetches the model through a callback, then attaches EngineInitObjMono to it and keeps its
 * LidAnimMono, if it has one. PlayInitObjAnim only sets the lid's target; LidAnimMono moves
 * towards it frame by frame.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The model of a thing.</summary>
public sealed class EngineInitObj : EngineBase
{
    LidAnimMono? mTarAnimator;

    public override void LoadEngineObj(string resPath)
    {
        base.LoadEngineObj(resPath);
        ResourceSystem.Instance.LoadInitObjAndInstantiate(resPath, thing =>
        {
            // A refused model must leave before any field is set or a failure logged.
            if (!_Accept(thing)) return;
            if (thing == null) { LoggerHelper.Error("加载交互物件资源失败，资源名： " + resPath); return; }
            mEntityObj = thing;
            mTarAnimator = thing.Find<LidAnimMono>();
            thing.Add<EngineInitObjMono>().Init(this);
            OnLoadEngineObjFinish();
        });
    }
    /// <param name="tarParam">1 open, 0 closed</param>
    public void PlayInitObjAnim(int tarParam) { if (mTarAnimator != null) mTarAnimator.Open = tarParam; }
    public override void ReleaseEngineRes()
    {
        mTarAnimator = null;
        base.ReleaseEngineRes();
    }
}

/// <summary>Says whose picture this is, and lights it up under the pointer.</summary>
public sealed class EngineInitObjMono : Component, IFrame
{
    const float cPointed = 1.5f;                           // times its usual light
    InitObjectBase? mOwnerInitObj;
    Scenery[] mParts = [];

    public InitObjectBase? PropOwnerInitObj => mOwnerInitObj;
    public void Init(EngineInitObj owner)
    {
        // The owner's logic object must be an InitObjectBase by now, or the cast throws.
        mOwnerInitObj = (InitObjectBase)owner.PropLogicObj!;
        mParts = [.. Node.All<Scenery>(inactive: true)];
    }

    public void OnFrame() { foreach (var part in mParts) part.Tint = new Vector4(1, 1, 1, mOwnerInitObj is { IsPointed: true } ? cPointed : 1); }
}

/// <summary>Turns a lid about the edge on which it hangs.</summary>
public sealed class LidAnimMono : Holder, IFrame
{
    public Node Lid = null!;
    public float OpenAngle = 105, AnimTime = 0.4f;         // degrees, seconds
    public int Open;
    float mIsOpen;                                         // from 0 to 1

    public void OnFrame()
    {
        if (mIsOpen == Open) return;
        float step = App.Clock.Step / AnimTime;
        // The clamp keeps the last step from overshooting, so the value lands exactly on Open and
        // the check above ends the motion.
        mIsOpen += Math.Clamp(Open - mIsOpen, -step, step);
        // Eases out when opening: halfway, at 0.5, the factor is 0.5 * 1.5 = 0.75, so the lid
        // already stands at 78.75 of 105 degrees.
        Lid.LocalAngles = new(OpenAngle * mIsOpen * (2 - mIsOpen), 0, 0);
    }
}
