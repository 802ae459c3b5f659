namespace Orvelund.Game;

/// <summary>Looks at the whole stage of a simple fight, whatever shape the window takes.</summary>
public sealed class FightSimpleFightViewState() : ViewState(EViewState.FightSimple)
{
    protected override void OnEnter(BaseState? previousState)
    {
        UIMainFightSystem.Instance.OpenUI();
        OnUpdate();
    }
    protected override void OnUpdate() => CameraSystem.Instance.SetToPositionByWidth(new(0, 3.2f, 0), 17);
}
