/*
 * Turns the "sky" material by writing its _Rotation each frame, going on from the angle found at
 * the start; without that material nothing happens.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets the sky turn slowly, and with it the clouds.</summary>
public class SkyBoxRotationMono : Component, IFrame
{
    public float RotSpeed = 1;                             // degrees a second
    Material? mSkyBoxMat;
    float mCurRot;

    protected override void OnStart()
    {
        mSkyBoxMat = App.Assets.Get<Material>("sky");
        if (mSkyBoxMat != null) mCurRot = mSkyBoxMat.Values["_Rotation"].X;
    }
    public void OnFrame()
    {
        if (mSkyBoxMat == null) return;
        // The remainder keeps the angle within one turn: 359.5 plus 1 becomes 0.5.
        mCurRot = (mCurRot + RotSpeed * App.Clock.Step) % 360;
        mSkyBoxMat.Values["_Rotation"] = new(mCurRot);
    }
    protected override void OnDestroy() { if (mSkyBoxMat != null) mSkyBoxMat.Values["_Rotation"] = new(1); }
}
