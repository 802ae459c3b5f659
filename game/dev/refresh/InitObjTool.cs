/*
 * Holds the settings by which older maps describe groups of things and the places where they
 * appear. The components only carry values set on their nodes; the one thing worked out here is
 * SceneObjInfoArr, which reads the text in Objects.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// Things on a server's older maps. RefreshPlaceData.cs has what newer maps use, for strays too.

public enum eGenerateType { eTypeBuChongGenerate, eTypeDestroyGenerate, eTypeAloneGenerate, eTypeRangeGenerate, eTypeEventTrigger, eTypeListCreate }
#pragma warning disable CA1712 // maps call them so
public enum eRefGroupEvent { eRefGroupEvent_Null, eRefGroupEvent_TimeOnce, eRefGroupEvent_TimeLoop, eRefGroupEvent_DestroyCall }
#pragma warning restore CA1712
/// <summary>What the tools can say, in the order of their file.</summary>
public enum eSceneObjParam
{
    GroupID, GeneType, GenerateNow, MaxNum, Count, Refnotice, GenerateCD, SceneObjInfoArr, OneSceneObjInfo, CenterPos, SideLength, Pos, Weight, EventID, TriggerGroupID
}

public sealed class InitObjTool : Component
{
    public uint GroupID, GenerateNow, MaxNum, Count, Refnotice, SideLength;
    public eGenerateType GeneType;
    public float GenerateCD;
    public System.Numerics.Vector3 CenterPos;
    public eRefGroupEvent eventType;
    public uint mTime, triggerGroupId;

    public eGenerateType GetCurType() => GeneType;
}

public sealed class SceneObjInfo { public int Id, Weight, Radius, Delay; }

public sealed class InitObjPlaceTool : Component
{
    public eGenerateType GeneType;
    public int Weight;
    public uint GenerateNow;
    public float GenerateCD;
    public string Objects = "";                            // "thing-weight-radius-delay;…"
    public SceneObjInfo OneSceneObjInfo = new();

    /// <summary>
    /// "7-5-3-0;8-1-2-10" gives two entries, the second with Id 8, Weight 1, Radius 2 and Delay 10.
    /// The text is read anew at each call, so changes to a returned entry are lost; change Objects
    /// instead. OneSceneObjInfo is not among them.
    /// </summary>
    public SceneObjInfo[] SceneObjInfoArr =>
        [.. ConvertTools.StrToGroups(Objects, 4, '-')
            .Select(n => new SceneObjInfo { Id = (int)n[0], Weight = (int)n[1], Radius = (int)n[2], Delay = (int)n[3] })];
}
