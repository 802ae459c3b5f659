using Orvelund.Engine;

namespace Orvelund.Game;

public enum ModelTexPartArea { TexNone, TexFace, TexArm, TexChest, TexShoulder, TexThigh, TexCalf, TexMax }

partial class AvatarSlotManager
{
    static readonly string[] _ModelTexPartNames = ["", "lian", "shou", "xiong", "jian", "tui", "jiao", ""];
    /// <summary>What a part of a figure is called that has its body in several.</summary>
    public static string GetModelPartName(ModelTexPartArea area) => _ModelTexPartNames[(int)area];

    public static void SetParent(Node thing, Node parent) => thing.SetParent(parent);
    public static Node InstanceObjectWithParent(Template template, Node parent)
    {
        var copy = template.Spawn();
        SetParent(copy, parent);
        return copy;
    }
}

/// <summary>One bone of a figure and the thing that it carries.</summary>
public sealed class AvatarSlotData
{
    EAvatarSlot mSlotType = EAvatarSlot.MAX;
    Node? mSlotTF, mSlotAddObj;

    public void Init(EAvatarSlot slot, Node root) => (mSlotType, mSlotTF) = (slot, AvatarSlotManager.GetSlotBySlotType(slot, root));
    public EAvatarSlot SlotType => mSlotType;
    public Node? GetSlotObj() => mSlotTF;
    public bool IsHasSlotObj() => mSlotTF.Alive();

    /// <summary>Puts a thing on the bone, in place of what was there.</summary>
    public void AddNewObjToSlot(Node thing)
    {
        RemoveOldObjFromSlot();
        if (!IsHasSlotObj()) { thing.Destroy(); return; }
        mSlotAddObj = thing;
        AvatarSlotManager.SetParent(thing, mSlotTF!);
    }
    public void RemoveOldObjFromSlot()
    {
        mSlotAddObj?.Destroy();
        mSlotAddObj = null;
    }
}
