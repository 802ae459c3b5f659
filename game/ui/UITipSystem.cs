using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Details of an item, a box of goods or an enemy, over the screen that shows its picture.</summary>
public sealed class UITipSystem : UISystemBase<UITipCtrl>
{
    public static UITipSystem Instance => App.Current.Single<UITipSystem>();

    public UITipSystem() : base("Tip:UITip") { }

    /// <param name="realId">of a stack in the bag, or 0</param>
    public void ShowTipForItem(uint realId, uint tableId, uint num) { }
    public void ShowTipForBox(uint boxId) { }
    public void ShowTipForMonster(uint roleId) { }
}
