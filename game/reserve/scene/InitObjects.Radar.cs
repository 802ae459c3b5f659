namespace Orvelund.Game;

// What a radar would show of things; this ship has none.
partial class InitObjectRow
{
    public override uint GetRadarInfoID() => mCurInitObjRec?.MapIcon ?? 0;
}
partial class InitObjectChest { public override bool IsDisableRadarInfo() => IsOpen; }
partial class InitObjectDrop { public override bool IsDropItem() => true; }
