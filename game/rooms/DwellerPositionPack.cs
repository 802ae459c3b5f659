using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The places of one room. Their order decides which place a newcomer takes.</summary>
public sealed partial class DwellerPositionPack
{
    public List<DwellerPosition?> DwellerPositionList = [];
    PathNode[] mEnds = [];                                 // the same ones wherever the room is moved: somebody may stand there

    IEnumerable<DwellerPosition> All => DwellerPositionList.OfType<DwellerPosition>();

    public void Initialize(EngineRoomSectionMono section)
    {
        if (DwellerPositionList.Count == 0) _TakeFromModel(section);
        foreach (var position in All) position.Initialize(section);
    }

    /// <summary>The script that makes a room's model also knows where people work there. In the rooms that teach, they learn at the same places.</summary>
    void _TakeFromModel(EngineRoomSectionMono section)
    {
        var kind = section.GetAsRoom()?.Kind;
        foreach (var post in section.Node.Get<Scenery>()?.Model.Posts ?? [])
        {
            var place = new Node("Place", section.Node) { LocalPosition = post.At };
            DwellerPositionList.Add(place.Add<DwellerPosition>(position =>
            {
                position.PathNodeArray = post.Door == post.At ? [new() { LocalPostion = post.At }]
                    : [new() { LocalPostion = post.Door }, new() { LocalPostion = post.At }];
                position.PositionType = kind?.Type == ERoomType.BigLand ? EDwellerPositionType.BiglandQueue : EDwellerPositionType.WorkingSpot;
                position.IsFaceRight = post.Right;
            }));
            if (kind is { Teaches.Length: > 0 })
                section.TrainingPosList.Add(place.Add<TrainingPosition>(training => training.TargetRot = post.Right ? 90 : -90));
        }
    }
    public void TransformPath() { foreach (var position in All) position.TransformPath(); }

    /// <summary>Puts the entrances of all places on the room's walkway, and an end on both sides, where the neighbours go on.</summary>
    public void Prepare(EngineRoomSectionMono section)
    {
        foreach (var position in All)
        {
            position.PreparePath();
            position.SetParentPath(section);
        }
        if (section.GetAsRoom() is not { RoomType: not ERoomType.BigLand } room) return;
        Vector3 middle = section.GetPathCenter(), side = new(0.38f * ConstructionGrid.s_cellWidth * room.GridShape.EleColNum, 0, 0);
        if (mEnds.Length == 0) mEnds = [new(section, middle) { NodeType = ENodeType.BorderNode }, new(section, middle) { NodeType = ENodeType.BorderNode }];
        foreach (var end in mEnds) end.Clear();
        (mEnds[0].NodePosition, mEnds[1].NodePosition) = (middle + side, middle - side);
        section.PathNodes.AddRange(mEnds);
    }

    public DwellerPosition? GetFirstAvailablePoint() => All.FirstOrDefault(static p => p.IsEmpty());
}
