namespace Orvelund.Game;

public sealed class UIFighterSelectCtrl : CBaseDlgCtrl;
