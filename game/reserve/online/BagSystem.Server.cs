using static Orvelund.Net.PropertyClientCmd;
using static Orvelund.Net.TradeClientCmd;

namespace Orvelund.Game;

// Where a server keeps the bag the player only asks; its answer changes the stacks.
partial class BagSystem
{
    public void SellItemById(uint realId, uint num) => NetSystem.Instance.SendCmd(new stSellObjectNpcTradeClientCmd { qwThisID = realId, num = (ushort)num });
    public void SendUseItemCmd(uint realId, uint num) =>
        NetSystem.Instance.SendCmd(new stUseObjectPropertyClientCmd { qwThisID = realId, dwNumber = (ushort)num });
}
