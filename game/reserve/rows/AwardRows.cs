/*
 * Holds rows about awards and costs whose fields stand in the order of the bytes. ByteRow.Load
 * fills the fields, then calls LoadYYBText and last DealRecordData. Only AwardRecord uses that
 * last step, to cut AwardItemStr into AwardItemData.
 */
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

public sealed class AwardRecord : ByteRow
{
    public uint AwardID, AwardType, AwardCondition;
    public ushort SignCondition;
    [Wide(256)] public string AwardItemStr = "";           // "401-100;402-5"
    public uint mAwardGoalYYBID;
    [Wide(128)] public string AwardGoalStr = "";
    [Held] public List<AwardItemData> AwardItemList = [];

    public override void LoadYYBText() => Translate(ref AwardGoalStr, mAwardGoalYYBID);
    public override void DealRecordData()
    {
        // Emptied first, so that a second call does not double the items.
        AwardItemList.Clear();
        foreach (var piece in AwardItemStr.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var item = new AwardItemData();
            item.ParseAwardByStr(piece);
            // A piece that ParseAwardByStr refuses is added as well, with both numbers 0.
            AwardItemList.Add(item);
        }
    }
}

public sealed class AwardItemData
{
    public uint ItemID, ItemNum;

    public void ParseAwardByStr(string text)
    {
        // Exactly two parts are taken: "401-100" gives ItemID 401 and ItemNum 100, while "401"
        // only leaves a line in the log.
        if (text.Split('-') is [var id, var num]) (ItemID, ItemNum) = (ConvertTools.StrToUint(id), ConvertTools.StrToUint(num));
        else LoggerHelper.Error("解析奖励表格数据错误： " + text);
    }
}

public sealed class RankingAwardRecord : ByteRow { public uint mRankingID, mAwardNum; }

public sealed class RewardpropertyRecord : ByteRow
{
    public uint dwID, dwyyb, dwMoneyType, dwMoneyNum, dwOpenLevel;
    [Wide(256)] public string dwTexBG = "";
    public uint dwrecruityyb, dwinviteyyb;
}

public sealed class ShenQiParamRecord : ByteRow
{
    public uint mCountID, YYBIDDescribe, mCostZuanShiNum, mCostItemID, mCostItemNum;
    [Held] public string mDescribe = "";

    public override void LoadYYBText() => Translate(ref mDescribe, YYBIDDescribe);
}

public sealed class VipTili : ByteRow
{
    public ushort dwID;
    [Wide(32)] public string strNum = "";
    public uint dwCost;
    public ushort wMoneyType;
}
