using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The fight is lost, or was left.</summary>
public sealed class UIFightDefeatSystem : UISystemBase<UIFightDefeatCtrl>
{
    public static UIFightDefeatSystem Instance => App.Current.Single<UIFightDefeatSystem>();

    public UIFightDefeatSystem() : base("Clearing:UIFightDefeat") { }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtExitBtn.Click = _ => { CloseUI(); MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID); };
        SoundHelper.PlaySound_FightDefeat();
        SoundSystem.Instance.StopBGM(0.5f);
    }

    public override bool GoBack() => GoBackBy(Shown?.EvtExitBtn);
}

public sealed class UIFightDefeatCtrl : CBaseDlgCtrl
{
    public Button EvtExitBtn = null!;
}
