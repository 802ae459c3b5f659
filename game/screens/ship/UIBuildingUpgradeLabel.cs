using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Head of one part of the building list.</summary>
public sealed class UIBuildingUpgradeLabel : CBaseUICtrl { public Text LabelBuildingUpgrade = null!; }
