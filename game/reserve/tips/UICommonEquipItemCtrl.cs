using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A piece of equipment in a list, with as many stars as it has properties of its own.</summary>
public sealed class UICommonEquipItemCtrl : CBaseUICtrl
{
    public Button EvtCommonEquipItem = null!;
    public Node SpriteItemBg = null!, WidgetItem = null!, SpriteItemSelected = null!, SpriteRedPoint = null!, SpriteArrowUp = null!, SpriteArrowDown = null!, GridItemStarGrid = null!;
    public Box TextureItemIcon = null!, TextureItemQuality = null!;
    public Text LabelItemIntensify = null!;
    public Node[] SpriteItemStar = [];

    public void ShowItem(ItemDataTemplate item, int stars)
    {
        UITools.SetItem(TextureItemIcon, TextureItemQuality, item);
        for (int i = 0; i < SpriteItemStar.Length; i++) SpriteItemStar[i].Active = i < stars;
    }
}
