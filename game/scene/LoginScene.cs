using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's cover, with the login screen before it.</summary>
public sealed class LoginScene : SceneBase
{
    const float cSlow = 0.025f;                            // seconds
    float mFrameTime;
    bool mIsSlow;

    public LoginScene() => mSceneType = ESceneType.Login;

    public override void DoStarting()
    {
        mSceneCfgData = App.Current.Scene.Find<SceneConfigData>();
        CameraSystem.Instance.SetMainCameraEnable(false);  // the cover has its own one, which no screen blurs
        UIGameLoginSystem.Instance.OpenUI();
        MainSceneSystem.Instance.ChangeState("Running");
    }

    /// <summary>Where the processor draws, the cover costs more than all else: there it moves a little less often, and the game gets ready sooner.</summary>
    public override void SceneUpdate()
    {
        base.SceneUpdate();
        if (mIsSlow) return;
        mFrameTime += (App.Current.Clock.RealStep - mFrameTime) / 8;
        mIsSlow = mFrameTime > cSlow;
        if (mIsSlow) App.Current.Scene.Find<PostAdjustColor>(inactive: true)?.Enabled = true;
    }

    public override void FinalizeScene()
    {
        base.FinalizeScene();
        CameraSystem.Instance.SetMainCameraEnable(true);
        UIGameLoginSystem.Instance.CloseUI();
    }
}
