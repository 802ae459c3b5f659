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
    static readonly string[] _SlotNames =
    [
        "Bip01HeadNub", "Head", "Spine1", "Spine", "Pelvis", "Footsteps", "LUpperArm", "LForearm", "Lhand", "RUpperArm", "RForearm", "Rhand",
        "LThigh", "LCalf", "LFoot", "RThigh", "RCalf", "RFoot", "WQ", "WQ01", "TX", "A", "B", "C", "kong", "WQ02",
    ];
    public static string GetEquipmentSlotName(EAvatarSlot slot) => _SlotNames[(int)slot];

    /// <summary>A node that rides on the bone; nothing when the figure has no such bone.</summary>
    public static Node? GetSlotBySlotType(EAvatarSlot slot, Node? root) => GetSlot(GetEquipmentSlotName(slot), root);
    public static Node? GetSlot(string slotName, Node? root) =>
        root?.Get<Figure>() is { } figure && figure.Model.Joint(slotName) >= 0 ? figure.Socket(slotName) : null;
}
