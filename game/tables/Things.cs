namespace Orvelund.Game;

/// <summary>A thing that lies in rooms or stands there to be used.</summary>
public sealed class RecordInitObj : RecordBase
{
    public uint InitObjID, InitNameYYBID;
    public uint InitType;                                  // an EInitObjectType
    public string InitName = "", ResName = "";
    public string Find = "";                               // what a drowned room gives for it: "item-count;…"
    public uint TrapTriggerEffectID, MapIcon;

    public override void LoadYYBText() => Translate(ref InitName, InitNameYYBID);
}

public sealed class TableInitObj() : UniqueTable<RecordInitObj, uint>("InitObj", row => row.InitObjID, quietMiss: true)
{
    public List<RecordInitObj> AllInitObjRecord => Rows;
}
