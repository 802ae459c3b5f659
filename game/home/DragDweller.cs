namespace Orvelund.Game;

/// <summary>The copy of a dweller that hangs on the finger.</summary>
public sealed class DragDweller : ObjectBase
{
    public DragDweller() => mObjType = EObjectType.DragDweller;

    public void InitDragDweller(uint roleID) { }
    public void ShowDwellerState(DwellerActor dweller, Room room) { }
    public void HideDwellerState() { }
}
