using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Buttons that finish something at once, for energy or, at the end, for nothing.</summary>
public static class SpeedUpButton
{
    const uint cFinishFree = 86038, cFinishNow = 11102, cPrice = 11111, cNoEnergy = 11116, cWasFree = 88242;

    static string _Price(uint energy) => TableHelper.GetTextByYYBID(cPrice, new ItemCost((uint)EItemType.Energy, energy).Words);

    /// <summary>
    /// The price on a button and in the box that asks for it, if one is open.
    /// A free finish calls for attention; whoever was just being asked has it at once.
    /// </summary>
    public static void Show(uint id, uint cost, Action finish, Text caption, Text price, Tween attention)
    {
        caption.Words = "@" + (cost == 0 ? cFinishFree : cFinishNow);
        price.Node.Active = cost > 0;
        price.Words = LogicTools.GetFormatNum(cost);
        attention.Switch(cost == 0);
        if (!UIMessageBoxSystem.Instance.UpdateCostData(id, cost == 0 ? "" : _Price(cost))) return;
        UIFloatTextSystem.AddPopupTextYYBID(cWasFree);
        finish();
    }

    /// <summary>Finishes for nothing, or asks first. Time passes meanwhile, so the price is worked out again when the player agrees.</summary>
    /// <param name="cost">nothing when there is no more to finish</param>
    public static void Ask(uint id, Func<uint?> cost, Action finish)
    {
        if (cost() is not { } now) return;
        if (now == 0) { finish(); return; }
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_Cost(id, _Price(now), icon: "", TableHelper.GetTextByYYBID(cFinishNow), _ =>
        {
            if (cost() is not { } due) return;
            if (due == 0 || MainDataManager.Instance.SubEnergy(due)) finish(); else UIFloatTextSystem.AddPopupTextYYBID(cNoEnergy);
        });
    }
}
