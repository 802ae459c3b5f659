using Orvelund.Engine;

namespace Orvelund.Game;

public enum EAvatarSlot
{
    Top, Head, Chest, Waist, Pelvis, PlayerBottom, LeftArm, LeftForearm, Lhand, RightArm, RightForearm, Rhand,
    LeftThigh, LeftCalf, LeftFoot, RightThigh, RightCalf, RightFoot, weapon, weapon01, effect, A, B, C, kong, weapon02, MAX,
}

/// <summary>Names the bones of a figure and finds them.</summary>
public static class AvatarSlotManager
{
    /// <summary>A node that rides on the bone.</summary>
    public static Node? GetSlotBySlotType(EAvatarSlot slot, Node? root) => default;
}
