using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The way out has been found: a moment for looking at it, then the question whether the team goes on.</summary>
public sealed class FightFinishViewState() : ViewState(EViewState.FightFinish)
{
    const float cShowTime = 2.5f;                          // seconds

    public Room? FightFinishRoom;                          // written before the change
    float mShownTime;

    protected override void OnEnter(BaseState? previousState)
    {
        mShownTime = 0;
        SaveCameraZoom();
        if (FightFinishRoom != null) CameraSystem.Instance.ZoomToPosition(FightFinishRoom.GetGridElementCenter());
        if (MainSceneSystem.Instance.GetCurFightScene() is { } scene) scene.IsFightSucess = true;
    }
    protected override void OnUpdate()
    {
        if ((mShownTime += App.Current.Clock.Step) <= cShowTime || MainSceneSystem.Instance.GetCurFightScene()?.Result != EFightResult.None) return;
        MoveCamera(EVaultInitPos.SavedZoom);
        UIFightGoOnSystem.Instance.OpenUI();
        GameViewSystem.Instance.SwitchToFightOverallView();
    }
    protected override void OnExit(BaseState? nextState) => FightFinishRoom = null;
}
