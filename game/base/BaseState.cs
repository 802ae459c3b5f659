namespace Orvelund.Game;

/// <summary>A state that its owner switches: it calls Exit on the old one, then Enter on the new one.</summary>
public abstract class BaseState
{
    public bool IsStateActive { get; private set; }

    public void Enter(BaseState? previousState) { IsStateActive = true; OnEnter(previousState); }
    public void Exit(BaseState? nextState) { IsStateActive = false; OnExit(nextState); }
    public void UpdateState() => OnUpdate();

    protected virtual void OnEnter(BaseState? previousState) { }
    protected virtual void OnExit(BaseState? nextState) { }
    protected virtual void OnUpdate() { }
    public virtual void Cleanup() { }
}
