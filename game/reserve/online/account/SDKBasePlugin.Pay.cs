/*
 * Takes a purchase from the order to its confirmation. The base SDKPay does nothing;
 * SDKCommonPlugin overrides it to start _SDKPayCreateOrder, whose successful reply reaches
 * _OnCreateOrderSuccess, and the override there starts _SDKVerifyPay with the data of that order.
 * Both steps are coroutines that have to be started with Run. The order goes through _Ask, while
 * the verification sends its own requests because it may have to repeat them.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// Things that cost real money, where a channel sells any: an order first, then its payment has to be confirmed.
partial class SDKBasePlugin
{
    /// <summary>
    /// Numbers of the texts for the player: the first when the server refuses the order, the second
    /// when no verification succeeded.
    /// </summary>
    const uint cNoOrder = 84505, cNotPaid = 84506;
    const int cMostVerify = 3;

    public virtual void SDKPay(string serverid, string servername, string productid, string productName, string productdesc,
        string money, string roleid, string rolename, string rolelevel, string rolevip)
    { }

    /// <summary>
    /// The lambda sees only replies that arrived. When the request itself fails, _Ask tells the
    /// player about the lost connection and stops, so neither hook below is called.
    /// </summary>
    protected IEnumerator<Wait> _SDKPayCreateOrder(string productId, string productName, string moneyTotal) => _Ask<WebCreateOrderReturn>(
        nameof(_SDKPayCreateOrder), PropOrderUrl, reply =>
        {
            // Success has to return here, or the failure hook and its message would follow.
            if (reply.IsSuccess) { _OnCreateOrderSuccess(reply); return; }
            _OnCreateOrderFailed();
            _Tell(cNoOrder, reply);
        },
        ("platformId", PluginSetting.GetChannelID()), ("realPlatId", mRealSubPlatId), ("zoneId", SDKManager.Instance.PropCurZoneID),
        ("sdkUserId", mSdkUserIdStr), ("roleId", "0"), ("productId", productId), ("productName", productName), ("productDesc", productName),
        ("moneyTotal", moneyTotal));

    protected virtual void _OnCreateOrderSuccess(WebCreateOrderReturn reply) => LoggerHelper.Info("[_OnCreateOrderSuccess],创建订单成功！");
    protected virtual void _OnCreateOrderFailed() => LoggerHelper.Error("[_OnCreateOrderFailed],创建订单失败！");

    /// <summary>Money takes its time: it asks three times before it tells the player.</summary>
    protected IEnumerator<Wait> _SDKVerifyPay(string platStr, string sdkUserId, string moneyTotal, string zoneId, string cpOrder, string roleId)
    {
        // Built once and sent unchanged in each round, so every attempt asks about the same order,
        // the one named in paySeq.
        var form = _Form([("platformId", platStr), ("realPlatId", mRealSubPlatId), ("sdkUserId", sdkUserId), ("roleId", roleId),
            ("money", moneyTotal), ("zoneId", zoneId), ("paySeq", cpOrder)]);
        // Success ends the coroutine at once. The pause follows each failed attempt, the third
        // too, so the message comes after three requests and about three seconds of waiting.
        for (int i = 0; i < cMostVerify; i++)
        {
            var request = LogicTools.SendHttpPost(PropPayUrl, form);
            yield return request;
            if (_IsVerifySucc(request)) yield break;
            yield return Wait.Seconds(1);
        }
        _Tell(cNotPaid);
    }

    /// <summary>
    /// A failed request and a reply without success both give false, which costs one attempt.
    /// Unlike _Ask, it shows the player nothing, because a later round may still succeed. Text that
    /// can't be parsed also ends up here as no success, since parsing then sets errorNum to 0.
    /// </summary>
    static bool _IsVerifySucc(Request request)
    {
        if (request.Error == "") return _Read<WebVerifyPayReturn>(nameof(_IsVerifySucc), request).IsSuccess;
        LoggerHelper.Error("[_IsVerifySucc],支付回调错误" + request.Error);
        return false;
    }
}

partial class SDKCommonPlugin
{
    public override void SDKPay(string serverid, string servername, string productid, string productName, string productdesc,
        string money, string roleid, string rolename, string rolelevel, string rolevip) =>
        Run(_SDKPayCreateOrder(productid, productName, money));

    /// <summary>
    /// Starts the verification as soon as the order exists. An override that leaves this out
    /// creates orders that nobody confirms.
    /// </summary>
    protected override void _OnCreateOrderSuccess(WebCreateOrderReturn reply)
    {
        base._OnCreateOrderSuccess(reply);
        // Both qudaoOrderData and finalRes are required fields of a successful reply, so they can
        // be read here without a check. The form repeats the values the server returned with the
        // order, not those the client sent.
        var order = reply.qudaoOrderData;
        Run(_SDKVerifyPay(order.platformId.ToString(), order.sdkUserId, order.moneyTotal, order.zoneId.ToString(), reply.finalRes.orderSeq, order.roleId));
    }
}
