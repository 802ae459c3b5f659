using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIFightClearingCtrl : CBaseDlgCtrl
{
    public Button EvtConfirmBtn = null!;
    public Grid GridAward = null!;
    public Node LabelLeftBehind = null!;
}

/// <summary>Something the team brings home.</summary>
public sealed class UIFightClearingAwardItem : CBaseUICtrl
{
    public UICommonItemCtrl CommonItemCtrl = null!;
    public Text LabelItemName = null!;
    public Node WidgetFull = null!;                        // some of it did not fit
}
