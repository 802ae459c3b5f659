/*
 * Holds the tip label that UIMapLoadingSystem fills once its screen is preloaded.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIMapLoadingCtrl : CBaseDlgCtrl { public Text LabelTip = null!; }
