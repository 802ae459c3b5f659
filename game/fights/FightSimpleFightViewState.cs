using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Looks at the whole stage of a simple fight, whatever shape the window takes.</summary>
public sealed class FightSimpleFightViewState() : ViewState(EViewState.FightSimple)
{
    const float cWidth = 13, cHeight = 2.55f, cShape = 16 / 9f;      // of the stage that is seen; wider windows see more of it, for the skills need their room below

    protected override void OnEnter(BaseState? previousState)
    {
        UIMainFightSystem.Instance.OpenUI();
        OnUpdate();
    }
    protected override void OnUpdate()
    {
        float shape = (float)App.Current.Input.Width / App.Current.Input.Height;
        CameraSystem.Instance.SetToPositionByWidth(new(0, cHeight, 0), cWidth * MathF.Max(1, shape / cShape));
    }
}
