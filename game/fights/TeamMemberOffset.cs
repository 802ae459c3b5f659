using System.Numerics;

namespace Orvelund.Game;

/// <summary>Where one member stands, on either side of a room and on either side of a fight.</summary>
public sealed class TeamMemberOffset
{
    public Vector3 StandRoomLeftOffsetPos { get; private set; }
    public Vector3 StandRoomRightOffsetPos { get; private set; }
    public Vector3 FightInLeftPos { get; private set; }
    public Vector3 FightInRightPos { get; private set; }

    public void SetOffsetPosLookRight(Vector3 slot) => (StandRoomLeftOffsetPos, StandRoomRightOffsetPos) = (slot, slot with { X = -slot.X });
    public void SetCenterPosOffset(float center) => SetOffsetPosLookRight(StandRoomLeftOffsetPos - new Vector3(center, 0, 0));

    /// <summary>The whole team stands on its side of the middle.</summary>
    public void SetCenterPosFightOffset(float length)
    {
        var back = new Vector3(length / 2 + FightTeamDataManager.FightInRoomOffsetX, 0, 0);
        (FightInLeftPos, FightInRightPos) = (StandRoomLeftOffsetPos - back, StandRoomRightOffsetPos + back);
    }

    /// <summary>Away from the enemy, on whichever side it is.</summary>
    public void StepBack(float by)
    {
        var step = new Vector3(by, 0, 0);
        StandRoomLeftOffsetPos -= step;
        FightInLeftPos -= step;
        StandRoomRightOffsetPos += step;
        FightInRightPos += step;
    }
}
