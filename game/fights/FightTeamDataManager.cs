using System.Numerics;

namespace Orvelund.Game;

/// <summary>The formation: shields in front, helpers in the middle, strikers behind. Positive x points to the enemy.</summary>
public static class FightTeamDataManager
{
    public const float FightInRoomOffsetX = 0.5f;                        // between the foremost and the middle of the room

    static readonly Vector3[] TankFightPos = [new(1, 0, 0), new(0.5f, 0, 1), new(0.5f, 0, -1)];
    static readonly Vector3[] AssistFightPos = [new(0, 0, 0), new(0.5f, 0, 1), new(0.5f, 0, -1)];
    static readonly Vector3[] DamageFightPos = [new(-1, 0, 0), new(-0.5f, 0, 1), new(-0.5f, 0, -1)];

    /// <param name="rank">0 for the first of a duty; whoever finds no slot stands behind the last one</param>
    public static Vector3 GetSlot(ERoleDuty duty, int rank)
    {
        var slots = duty switch { ERoleDuty.Tank => TankFightPos, ERoleDuty.Assist => AssistFightPos, _ => DamageFightPos };
        int surplus = Math.Max(0, rank - slots.Length + 1);
        return slots[rank - surplus] - new Vector3(0.5f * surplus, 0, 0);
    }
}
