using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One member of the crew with all abilities.</summary>
public sealed class UIDwellerInfoSystem : UISystemBase<UIDwellerInfoCtrl>
{
    public static UIDwellerInfoSystem Instance => App.Current.Single<UIDwellerInfoSystem>();

    public UIDwellerInfoSystem() : base("Character:UICharacter") { }

    public void OpenUIbyDweller(DwellerActor? dweller) { }
}
