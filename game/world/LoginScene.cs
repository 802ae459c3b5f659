using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's cover, with the login screen before it.</summary>
public sealed class LoginScene : SceneBase
{
    public LoginScene() => mSceneType = ESceneType.Login;

    public override void DoStarting()
    {
        mSceneCfgData = App.Current.Scene.Find<SceneConfigData>();
        UIGameLoginSystem.Instance.OpenUI();
        MainSceneSystem.Instance.ChangeState("Running");
    }

    public override void FinalizeScene()
    {
        base.FinalizeScene();
        UIGameLoginSystem.Instance.CloseUI();
    }
}
