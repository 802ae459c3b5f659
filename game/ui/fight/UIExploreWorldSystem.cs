/*
 * Ties the world list's prefab name to UIExploreWorldCtrl. Both button getters return null, so
 * callers must check the result.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The worlds to explore.</summary>
public sealed class UIExploreWorldSystem : UISystemBase<UIExploreWorldCtrl>
{
    public static UIExploreWorldSystem Instance => App.Current.Single<UIExploreWorldSystem>();

    public UIExploreWorldSystem() : base("DuplicateMap:UIDuplicateMap") { }

    public Button? GetFirstWorldMap() => null;
    public Button? GetCurMapList() => null;
}
