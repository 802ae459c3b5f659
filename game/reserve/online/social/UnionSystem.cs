using Orvelund.Engine;
using static Orvelund.Net.UnionClientCmd;

namespace Orvelund.Game;

/// <summary>The unions that players can join, in the order in which the server tells them.</summary>
public sealed class UnionSystem : GameSystemBase
{
    public static UnionSystem Instance => App.Current.Single<UnionSystem>();

    public readonly List<stUnionInfoApply> mUnionListData = [];

    /// <summary>One page of the list; pages add up.</summary>
    public void InitUnionList(stRtnUnionInfoListClientCmd? page) => mUnionListData.AddRange(page?.list ?? []);

    /// <summary>Asks who wants to join.</summary>
    public void UpdatestReqApply() => NetSystem.Instance.SendCmd(new stReqApplyListClientCmd());
}
