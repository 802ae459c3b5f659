/*
 * Ties the prefab name of the room assignment window to UIDwellerSettingCtrl, and offers the
 * screen through Instance.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Gives the crew their rooms.</summary>
public sealed class UIDwellerSettingSystem : UISystemBase<UIDwellerSettingCtrl>
{
    public static UIDwellerSettingSystem Instance => App.Current.Single<UIDwellerSettingSystem>();

    public UIDwellerSettingSystem() : base("CharacterSettings:UICharacterSettings") { }
}
