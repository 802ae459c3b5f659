namespace Orvelund.Game;

/// <summary>The gangway where newcomers wait for a place on board.</summary>
public sealed class BigLandRoom : HomeRoomBase
{
    public void AddNewWaitDweller(DwellerActor dweller) { }
}
