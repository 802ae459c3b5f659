/*
 * Loads each listed piece of equipment, hides the parts of the body that it covers and hangs its
 * models on the bones of the figure.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Tries equipment on the figure of its node.</summary>
public sealed class ShowModelTool : Component
{
    const string cHair = "hair";

    public string[] TargetEquipPathList = [];              // "Gear:LanternGear"
    readonly Dictionary<EAvatarSlot, AvatarSlotData> mSlots = [];
    Figure? tarAvatar;

    protected override void OnStart()
    {
        tarAvatar = Node.Get<Figure>();
        if (tarAvatar == null) Log.Error("目标对象不存在");
    }

    public void AddEquipList() { foreach (var path in TargetEquipPathList) ResourceSystem.Instance.LoadRole(path, _PutOn); }

    /// <summary>What the same bone has carried goes, and what lies under the piece is not drawn.</summary>
    void _PutOn(Node? piece)
    {
        // The piece comes through a callback, so the figure is checked again here.
        if (piece?.Get<cEquipData>() is { } data && tarAvatar.Alive())
        {
            foreach (var area in data.SuitTexPartList) _Hide(AvatarSlotManager.GetModelPartName(area));
            if (!data.IsShowHair) _Hide(cHair);
            // ModelList is a fresh list, so moving the models to other parents doesn't disturb the
            // loop.
            foreach (var model in data.ModelList)
            {
                // Kept for each bone, so that the next piece there can remove this one.
                if (!mSlots.TryGetValue(model.ModelSlot, out var slot)) (mSlots[model.ModelSlot] = slot = new()).Init(model.ModelSlot, Node);
                slot.AddNewObjToSlot(model.ModelGameObj);
            }
        }
        // Its models hang on the bones by now, so only the rest goes.
        piece?.Destroy();
    }
    void _Hide(string part) { if (!tarAvatar!.Without.Contains(part)) tarAvatar.Without += " " + part; }
}
