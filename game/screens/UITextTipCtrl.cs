using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An explanation in plain words.</summary>
public sealed class UITextTipCtrl : CBaseUICtrl
{
    public Text LabelTipDesc = null!;
}
