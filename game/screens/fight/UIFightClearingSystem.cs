using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The fight is won: shows what the team has found.</summary>
public sealed class UIFightClearingSystem : UISystemBase<UIFightClearingCtrl>
{
    public static UIFightClearingSystem Instance => App.Current.Single<UIFightClearingSystem>();

    const float cPause = 0.18f;                            // between two rewards, seconds
    const float cJingle = 4, cHaste = 0.9f;
    const uint cOpen = 86540, cEngineFirst = 10607, cOpened = 88289;

    public UIFightClearingSystem() : base("Clearing:UIFightVictory", UIFightClearingAwardItem.cTemplate) { }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtConfirmBtn.Click = _ => { CloseUI(); MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID); };
        mUICtrl.EvtConfirmBtn.Node.Active = false;
        mUICtrl.Later(cHaste, () => mUICtrl.EvtConfirmBtn.Node.Active = true); // it stands where the skills were: the first click may be meant for one of them
        SoundHelper.PlaySound_FightVictory();
        SoundSystem.Instance.StopBGM(0.5f);
        if (MainSceneSystem.Instance.GetCurFightScene() is not { } scene) return;
        if (TableManager.sTableMapWorld.AllMapWorldRecord.Find(world => world.OpenMapCondition == scene.SceneID) is { } water) _ShowWater(water);
        if (TableHelper.GetMapDataRecord(scene.SceneID) is { } map) _ShowOpened(map);
        mUICtrl.Run(_Show(scene.Awards));
        mUICtrl.Run(MusicAfterJingle());
        if (NewGuideSystem.Instance.PropIsInGuideScene) NewGuideSystem.Instance.OnExploreMapFinish(scene.SceneID);
    }

    /// <summary>Says that a promised box has been opened already, to those who look for it.</summary>
    void _ShowOpened(RecordMapData map)
    {
        foreach (var reward in ItemReward.Read(map.Award))
            if (ItemManager.Instance.GetItemById(reward.itemId) is { } item && item.GetItemType() == (uint)EItemType._DropBox)
                mUICtrl.LabelFound.Words = TableHelper.GetTextByYYBID(cOpened, item.GetName());
    }

    /// <summary>Says that a new water opens, or will do so when the engine is strong enough.</summary>
    void _ShowWater(RecordMapWorld water)
    {
        mUICtrl.WidgetWater.Active = true;
        SetUITexBySys(mUICtrl.TexWater, EUITexType.FightSceneIcon, water.MapIcon);
        mUICtrl.LabelWater.Words = water.MapName;
        mUICtrl.LabelWaterNeeds.Words = water.IsInReach ? "@" + cOpen
            : TableHelper.GetTextByYYBID(cEngineFirst, TableHelper.GetRoomNameByType(ERoomType.ShipEngineRoom), water.OpenLevelCondition);
    }

    IEnumerator<Wait> _Show(List<FightAward> awards)
    {
        foreach (var (item, found, taken) in awards)
        {
            yield return Wait.Seconds(cPause);
            var row = InitUIObj<UIFightClearingAwardItem>(UIFightClearingAwardItem.cTemplate, mUICtrl.GridAward.Node);
            row.CommonItemCtrl.ShowReward(new(item.ItemTableID, taken));
            row.LabelItemName.Words = item.GetName();
            row.CommonItemCtrl.LabelItemNum.Node.Active &= taken > 0 && item.GetItemType() != (uint)EItemType.RoleShow;         // the name stands below
            row.WidgetFull.Active = taken < found;
            mUICtrl.LabelLeftBehind.Active |= taken < found;
            SoundHelper.PlaySound_GetRes();
        }
    }

    /// <summary>The ship's music follows the jingle of the result.</summary>
    internal static IEnumerator<Wait> MusicAfterJingle()
    {
        yield return Wait.Seconds(cJingle);
        SoundSystem.Instance.PlayBgmByTableID(FightScene.cPeace);
    }

    public override bool GoBack() => GoBackBy(GetConfirmBtn());
    public Button? GetConfirmBtn() => Shown?.EvtConfirmBtn;
}

public sealed class UIFightClearingCtrl : CBaseDlgCtrl
{
    public Button EvtConfirmBtn = null!;
    public Grid GridAward = null!;
    public Node LabelLeftBehind = null!, WidgetWater = null!;
    public Box TexWater = null!;
    public Text LabelFound = null!, LabelWater = null!, LabelWaterNeeds = null!;
}

/// <summary>Something the team brings home.</summary>
public sealed class UIFightClearingAwardItem : CBaseUICtrl
{
    public const string cTemplate = "Clearing:UIFightVictoryAwardItem";

    public UICommonItemCtrl CommonItemCtrl = null!;
    public Text LabelItemName = null!;
    public Node WidgetFull = null!;                        // some of it did not fit
}
