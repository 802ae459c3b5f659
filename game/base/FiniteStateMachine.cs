using System.Reflection;

namespace Orvelund.Game;

/// <summary>One named state of a <see cref="FiniteStateMachine"/>.</summary>
public sealed class FSMState(string name)
{
    public string FSMStateName => name;
    public Action? OnEnter, OnExit, OnUpdate, OnPostUpdate;
}

/// <summary>States by name. The machine's own methods serve them: "Loading" calls Loading_OnEnter, Loading_OnUpdate, Loading_OnExit.</summary>
public abstract class FiniteStateMachine
{
    readonly Dictionary<string, FSMState> mAllStatesDic = [];
    /// <summary>Setting it changes the state without leaving the old one or entering the new.</summary>
    public FSMState? CurrentState { get; set; }

    public void AddNewState(string stateName) => mAllStatesDic.Add(stateName, new(stateName)
    {
        OnEnter = Bind(stateName, nameof(FSMState.OnEnter)),
        OnExit = Bind(stateName, nameof(FSMState.OnExit)),
        OnUpdate = Bind(stateName, nameof(FSMState.OnUpdate)),
        OnPostUpdate = Bind(stateName, nameof(FSMState.OnPostUpdate))
    });

    Action? Bind(string stateName, string action) =>
        GetType().GetMethod(stateName + "_" + action, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)?.CreateDelegate<Action>(this);

    /// <summary>Leaves the current state unless it is the same one, and enters the next.</summary>
    public void TriggerState(string nextStateName)
    {
        var next = mAllStatesDic[nextStateName];           // an unknown name must not leave the current state
        if (CurrentState != null && CurrentState != next) CurrentState.OnExit?.Invoke();
        CurrentState = next;
        next.OnEnter?.Invoke();
    }

    public bool IsInState(string stateName) => CurrentState?.FSMStateName == stateName;
    public void FSMUpdate() => CurrentState?.OnUpdate?.Invoke();
    public void FSMPostUpdate() => CurrentState?.OnPostUpdate?.Invoke();
}
