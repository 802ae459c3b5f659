namespace Orvelund.Game;

/// <summary>The game's cover, with the login screen before it.</summary>
public sealed class LoginScene : SceneBase
{
    public LoginScene() => mSceneType = ESceneType.Login;
}
