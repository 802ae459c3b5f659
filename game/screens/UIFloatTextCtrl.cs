/*
 * Only holds references to the nodes, text and tweens of its template.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIFloatTextCtrl : CBaseDlgCtrl
{
    public Node WidgetPopTextPos = null!, ParentCannotTouch = null!, ParentSysChat = null!;
    public Text LabelSysChatText = null!;
    public Tween TweenAlphaSysChat = null!, TweenPosSysChat = null!;
}
