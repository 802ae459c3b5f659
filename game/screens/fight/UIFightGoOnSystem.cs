using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The way out of the drowned rooms is found. The team may still look at the others.</summary>
public sealed class UIFightGoOnSystem : UISystemBase<UIFightGoOnCtrl>
{
    public static UIFightGoOnSystem Instance => App.Current.Single<UIFightGoOnSystem>();

    public UIFightGoOnSystem() : base("Clearing:UIFightGoOn") { }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtExitBtn.Click = _ => { CloseUI(); MainSceneSystem.Instance.GetCurFightScene()?.LeaveFight(); };
        mUICtrl.EvtGoOnBtn.Click = _ => AnimCloseUI();
        mUICtrl.LabelLeft.Active = MainSceneSystem.Instance.GetCurScene()?.GetAllRoomsList()
            .Exists(static room => room is FightRoom { Finds.IsDone: false }) == true;
    }
}

public sealed class UIFightGoOnCtrl : CBaseDlgCtrl
{
    public Button EvtExitBtn = null!, EvtGoOnBtn = null!;
    public Node LabelLeft = null!;                         // something has not been found yet
}
