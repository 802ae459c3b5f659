using Orvelund.Engine;

namespace Orvelund.Game;

public enum EAvatarSlot
{
    Top, Head, Chest, Waist, Pelvis, PlayerBottom, LeftArm, LeftForearm, Lhand, RightArm, RightForearm, Rhand,
    LeftThigh, LeftCalf, LeftFoot, RightThigh, RightCalf, RightFoot, weapon, weapon01, effect, A, B, C, kong, weapon02, MAX,
}

/// <summary>Names the bones of a figure and finds them.</summary>
public static partial class AvatarSlotManager
{
    static readonly string[] _SlotNames =
    [
        "Bip01HeadNub", "Head", "Spine1", "Spine", "Pelvis", "Footsteps", "LUpperArm", "LForearm", "Lhand", "RUpperArm", "RForearm", "Rhand",
        "LThigh", "LCalf", "LFoot", "RThigh", "RCalf", "RFoot", "WQ", "WQ01", "TX", "A", "B", "C", "kong", "WQ02",
    ];
    public static string GetEquipmentSlotName(EAvatarSlot slot) => _SlotNames[(int)slot];

    /// <summary>A node that rides on the bone; nothing when there is no such bone.</summary>
    public static Node? GetSlotBySlotType(EAvatarSlot slot, Node? root) => GetSlot(GetEquipmentSlotName(slot), root);

    /// <summary>A bone of the figure there, or whatever has this name below, in small or large letters.</summary>
    public static Node? GetSlot(string slotName, Node? root)
    {
        if (root == null || slotName == "") return null;
        if (root.Get<Figure>() is { } figure)
            foreach (var joint in figure.Model.Joints) if (_Is(joint.Name, slotName)) return figure.Socket(joint.Name);
        foreach (var child in root.Children)
            if (child.Active && (_Is(child.Name, slotName) ? child : GetSlot(slotName, child)) is { } found) return found;
        return null;
    }
    static bool _Is(string name, string wanted) => name.Equals(wanted, StringComparison.OrdinalIgnoreCase);
}
