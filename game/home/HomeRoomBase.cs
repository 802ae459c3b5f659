namespace Orvelund.Game;

/// <summary>A room of the home ship: it has places for crew members and a table row for its level.</summary>
public abstract class HomeRoomBase : Room
{
    protected AttributeContainer mAttrContainer = null!;
    public void AddNewRole(DwellerActor dweller, int posIdx) { }
    public void RemoveRole(DwellerActor dweller) { }
    public virtual void InitAllRoomRoles() { }
    protected virtual void _OnRoomAttrsChanged(EAttribute attr, float old, float now) { }
    protected virtual void _OnAddNewRole(DwellerActor dweller) { }
    protected virtual void _OnRemoveRole(DwellerActor dweller) { }
    public virtual int GetMaxDwellerCount() => default;
    public virtual DwellerActor? GetSwappingDweller() => default;
    public virtual EAttribute GetRoomSpecialState() => default;
}
