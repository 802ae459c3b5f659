namespace Orvelund.Game;

/// <summary>The gangway where newcomers wait for a place on board.</summary>
public sealed class BigLandRoom : HomeRoomBase
{
    public bool IsFull => GetInRoomDweller()!.Count >= GetMaxDwellerCount();
    public override bool CanAddDweller(DwellerActor? dweller) => false;
    public override bool IsCanAssignDwellerByRoomType() => false;

    public void AddNewWaitDweller(DwellerActor dweller) => AssignDweller(dweller, EMovementMode.Instant, 0);
}
