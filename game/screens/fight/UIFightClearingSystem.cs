using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The fight is won: pays for the journey and brings home what the team has found.</summary>
public sealed class UIFightClearingSystem : UISystemBase<UIFightClearingCtrl>
{
    public static UIFightClearingSystem Instance => App.Current.Single<UIFightClearingSystem>();

    const string cAwardItem = "Clearing:UIFightVictoryAwardItem";
    const float cPause = 0.18f;                            // between two rewards, seconds
    uint mMapId;

    public UIFightClearingSystem() : base("Clearing:UIFightVictory", cAwardItem) { }

    public override void OpenUI()
    {
        if (State == EUIState.Closed) mMapId = MainSceneSystem.Instance.GetCurScene()?.SceneID ?? 0;
        base.OpenUI();
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtConfirmBtn.Click = _ => { CloseUI(); MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID); };
        SoundHelper.PlaySound_FightVictory();
        SoundSystem.Instance.StopBGM(0.5f);
        if (TableHelper.GetMapDataRecord(mMapId) is not { } map) return;
        var found = ItemManager.Instance.OpenRewards(ItemReward.Read(map.Award));
        MainDataManager.Instance.SubResMetal(map.MapCost);
        mUICtrl.Run(_Show(found, found.ConvertAll(_Take)));
        _Finish(map);
    }

    /// <returns>how many there was room for</returns>
    static uint _Take(ItemReward reward)
    {
        if (ItemManager.Instance.GetItemById(reward.itemId)!.GetItemType() == (uint)EItemType.RoleShow) return reward.num;           // comes on its own feet
        uint before = BagSystem.Instance.GetItemCountById(reward.itemId);
        MainDataManager.Instance.AddItem(reward.itemId, reward.num);
        return BagSystem.Instance.GetItemCountById(reward.itemId) - before;
    }

    IEnumerator<Wait> _Show(List<ItemReward> found, List<uint> taken)
    {
        for (int i = 0; i < found.Count; i++)
        {
            yield return Wait.Seconds(cPause);
            var row = InitUIObj<UIFightClearingAwardItem>(cAwardItem, mUICtrl.GridAward.Node);
            row.CommonItemCtrl.ShowReward(new(found[i].itemId, taken[i]));
            row.LabelItemName.Words = ItemManager.Instance.GetItemById(found[i].itemId)!.GetName();
            row.WidgetFull.Active = taken[i] < found[i].num;
            mUICtrl.LabelLeftBehind.Active |= taken[i] < found[i].num;
            SoundHelper.PlaySound_GetRes();
        }
    }

    static void _Finish(RecordMapData map)
    {
        if (map.IsVisit) RoomUpdateSystem.Instance.RemoveAlarmMapData();
        else if (map.LevelType is 1 or 2) MainDataManager.Instance.OnExploreMapFinish(map.MapID, map.LevelType == 1);
        if (NewGuideSystem.Instance.PropIsInGuideScene) NewGuideSystem.Instance.OnExploreMapFinish(map.MapID);
    }

    public override bool GoBack() => GoBackBy(GetConfirmBtn());
    public Button? GetConfirmBtn() => Shown?.EvtConfirmBtn;
}

public sealed class UIFightClearingCtrl : CBaseDlgCtrl
{
    public Button EvtConfirmBtn = null!;
    public Grid GridAward = null!;
    public Node LabelLeftBehind = null!;
}

/// <summary>Something the team brings home.</summary>
public sealed class UIFightClearingAwardItem : CBaseUICtrl
{
    public UICommonItemCtrl CommonItemCtrl = null!;
    public Text LabelItemName = null!;
    public Node WidgetFull = null!;                        // some of it did not fit
}
