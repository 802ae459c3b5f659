using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Everybody on board. A tap shows more of one.</summary>
public sealed class UIDwellerListSystem : UISystemBase<UIDwellerListCtrl>
{
    public static UIDwellerListSystem Instance => App.Current.Single<UIDwellerListSystem>();

    const string cListItem = "CharacterList:UICharacterListItem";
    readonly Dictionary<uint, UIDwellerListItem> mDwellerCtrlDic = [];

    public UIDwellerListSystem() : base("CharacterList:UICharacterList", cListItem) => mIsNeedHideBG = mIsCoveringGoods = true;

    public override void AddAllEvents() => Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
    {
        if (evt.GetParam1() is uint role && mDwellerCtrlDic.TryGetValue(role, out var item) && MainSceneSystem.Instance.GetDwellerByRoleID(role) is { } dweller) item.Init(dweller);
    });

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonBackBtn.Click = _ => AnimCloseUI();
        foreach (uint role in MainDataManager.Instance.GetHasRoleData())
        {
            if (MainSceneSystem.Instance.GetDwellerByRoleID(role) is not { } dweller) continue;
            var item = mDwellerCtrlDic[role] = InitUIObj<UIDwellerListItem>(cListItem, mUICtrl.GridDwellerList.Node);
            item.Init(dweller);
            item.EvtDwellerListItem.Click = _ => UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller);
        }
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mDwellerCtrlDic.Clear();
    }
}
