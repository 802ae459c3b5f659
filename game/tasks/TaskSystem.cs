using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A place in the list of systems for tasks that a server would send; the game's own tasks live in <see cref="TaskManager"/>.</summary>
public sealed class TaskSystem : GameSystemBase
{
    public static TaskSystem Instance => App.Current.Single<TaskSystem>();
}
