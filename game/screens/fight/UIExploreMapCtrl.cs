using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIExploreMapCtrl : CBaseDlgCtrl
{
    public Button EvtCommonBackBtn = null!;
    public Text LabelMapName = null!;
    public Box TexMap = null!;
    public UIExploreMapItem[] WidgetMapArr = [];           // in the order of the journey, side roads last
}

/// <summary>A place on the picture of a region, with the road that leads to it.</summary>
public sealed class UIExploreMapItem : CBaseUICtrl
{
    public Button EvtExploreMapItem = null!;
    public Box SpriteState = null!;
    public Node SpriteFinished = null!;
    public Text LabelName = null!;
    public Box[] SpriteRoad = [];
}
