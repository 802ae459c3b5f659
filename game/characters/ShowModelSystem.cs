using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shows one crew member as a turning figure in a small room of its own, for the screens that tell about people.</summary>
public sealed class ShowModelSystem : GameSystemBase
{
    public static ShowModelSystem Instance => App.Current.Single<ShowModelSystem>();

    /// <summary>The picture of the show room, for a box.</summary>
    public Target? Picture { get; private set; }

    public void CreateShowModel(string toShowRoleRes) { }
    public void DestroyShowModel() { }
}
