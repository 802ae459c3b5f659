/*
 * Holds the game's one current state, which starts as Null and is replaced by SetGameState without
 * any check of the order.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public enum EGameState { Null, Login, LoginOK, Run, LoadingScene }

/// <summary>The state of the whole game.</summary>
public sealed class GameStateManager
{
    public static GameStateManager Instance => App.Current.Single<GameStateManager>();

    EGameState mCurState;
    public void SetGameState(EGameState tarState) => mCurState = tarState;
    public EGameState GetGameState() => mCurState;
    /// <summary>
    /// A scene change counts in any state, so this and IsInGameRun can both be true.
    /// </summary>
    public bool IsInSceneLoading() => mCurState == EGameState.LoadingScene || MainSceneSystem.Instance.IsChanging;
    public bool IsInGameRun() => mCurState == EGameState.Run;
}
