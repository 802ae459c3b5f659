using Orvelund.Engine;

namespace Orvelund.Game;

public enum EquipType { WEAPON = 0, ARMOR = 1 }

/// <summary>Something to put on: its models stand below.</summary>
public sealed class cEquipData : Component
{
    public EquipType TarEquipType = EquipType.ARMOR;
    public bool IsShowHair = true;                         // a helmet covers it
    public Texture? EquipUseTex;
    public string Covers = "";                             // parts of the body under it: "TexArm TexChest"

    public List<ModelTexPartArea> SuitTexPartList => [.. Covers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<ModelTexPartArea>)];
    public List<EquipModel> ModelList => [.. Node.Children.Select(child => child.Get<EquipModel>()).OfType<EquipModel>()];
}

/// <summary>One model of a piece of equipment, and the bone that carries it.</summary>
public sealed class EquipModel : Component
{
    public EAvatarSlot ModelSlot = EAvatarSlot.MAX;
    public Node ModelGameObj => Node;
}
