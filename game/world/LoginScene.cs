using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's cover, with the login screen before it.</summary>
public sealed class LoginScene : SceneBase
{
    public LoginScene() => mSceneType = ESceneType.Login;

    public override void DoStarting()
    {
        mSceneCfgData = App.Current.Scene.Find<SceneConfigData>();
        CameraSystem.Instance.PropMainCam.Enabled = false; // the cover has its own one, which no screen blurs
        UIGameLoginSystem.Instance.OpenUI();
        MainSceneSystem.Instance.ChangeState("Running");
    }

    public override void FinalizeScene()
    {
        base.FinalizeScene();
        CameraSystem.Instance.PropMainCam.Enabled = true;
        UIGameLoginSystem.Instance.CloseUI();
    }
}
