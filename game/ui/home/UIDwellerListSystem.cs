/*
 * Ties the crew list's prefab name to UIDwellerListCtrl; Instance is the way to reach it.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Everybody on board.</summary>
public sealed class UIDwellerListSystem : UISystemBase<UIDwellerListCtrl>
{
    public static UIDwellerListSystem Instance => App.Current.Single<UIDwellerListSystem>();

    public UIDwellerListSystem() : base("CharacterList:UICharacterList") { }
}
