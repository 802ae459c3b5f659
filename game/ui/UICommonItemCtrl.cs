using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An item with its frame and number, as the bag and all rewards show it.</summary>
public sealed class UICommonItemCtrl : CBaseUICtrl
{
    public Button EvtCommonItem = null!;
    public Node WidgetItem = null!, SpriteItemSelected = null!, SpriteArrowUp = null!, SpriteArrowDown = null!, WidgetItemLock = null!;
    public Box TextureItemIcon = null!, TextureItemQuality = null!, SpriteItemCD = null!;
    public Text LabelItemNum = null!, LabelItemIntensify = null!, LabelItemCD = null!;
    public Grid GridItemStarGrid = null!;
    public Node[] SpriteItemStar = [];
}
