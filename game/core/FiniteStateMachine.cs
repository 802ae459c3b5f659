using System.Reflection;

namespace Orvelund.Game;

/// <summary>One named state of a <see cref="FiniteStateMachine"/>.</summary>
public sealed class FSMState(string name)
{
    static void DoNothing() { }

    public string FSMStateName => name;
    public Action OnEnter = DoNothing, OnExit = DoNothing, OnUpdate = DoNothing, OnPostUpdate = DoNothing;
}

/// <summary>States by name. The machine's own methods serve them: "Loading" calls Loading_OnEnter, Loading_OnUpdate, Loading_OnExit.</summary>
public abstract class FiniteStateMachine
{
    readonly Dictionary<string, FSMState> mAllStatesDic = [];
    public FSMState? CurrentState { get; private set; }

    public void AddNewState(string stateName) => mAllStatesDic.Add(stateName, new(stateName)
    {
        OnEnter = Bind(stateName, nameof(FSMState.OnEnter)),
        OnExit = Bind(stateName, nameof(FSMState.OnExit)),
        OnUpdate = Bind(stateName, nameof(FSMState.OnUpdate)),
        OnPostUpdate = Bind(stateName, nameof(FSMState.OnPostUpdate))
    });

    Action Bind(string stateName, string action) =>
        GetType().GetMethod(stateName + "_" + action, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)?.CreateDelegate<Action>(this)
        ?? (static () => { });

    /// <summary>Leaves the current state unless it is the same one, and enters the next.</summary>
    public void TriggerState(string nextStateName)
    {
        var next = mAllStatesDic[nextStateName];           // an unknown name must not leave the current state
        if (CurrentState != null && CurrentState != next) CurrentState.OnExit();
        CurrentState = next;
        next.OnEnter();
    }

    public bool IsInState(string stateName) => CurrentState?.FSMStateName == stateName;
    public void FSMUpdate() => CurrentState?.OnUpdate();
    public void FSMPostUpdate() => CurrentState?.OnPostUpdate();
}
