using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Covers the view while one map gives way to another, and for a moment longer.</summary>
public sealed class UIMapLoadingSystem : UISystemBase<UIMapLoadingCtrl>
{
    public static UIMapLoadingSystem Instance => App.Current.Single<UIMapLoadingSystem>();

    const uint cVisitors = 10101, cOnDeck = 83540, cCastOff = 80039, cAllAboard = 88247;
    const float cWaitCloseTime = 0.6f, cWaitFirstGuide = 1.1f;           // real seconds
    bool mIsWaitingClose;
    float mWaitingCloseTime;

    public UIMapLoadingSystem() : base("ChangeMapLoading:UIChangeMapLoading") => mIsNeedOpenUISound = false;

    /// <summary>Opens the screen, or lets it stay when the next map follows at once.</summary>
    public override void OpenUI()
    {
        mIsWaitingClose = false;
        base.OpenUI();
    }

    /// <summary>Closes the screen in a moment, also when it is still loading itself: a fast map must not leave it standing.</summary>
    public void DelayClose()
    {
        if (!IsUIOpend()) return;
        mIsWaitingClose = true;
        mWaitingCloseTime = NewGuideSystem.Instance is { PropIsInGuideScene: true, PropCurGuideID: 1 } ? cWaitFirstGuide : cWaitCloseTime;
    }

    protected override void _OnAllPreloadFinish()
    {
        uint id = MainSceneSystem.Instance.GetCurScene()?.SceneID ?? 0;
        var map = id > 0 ? TableHelper.GetMapDataRecord(id) : null;      // the workshop has no row
        uint tip = MainSceneSystem.Instance.GetCurHomeScene() == null ? cCastOff : cAllAboard;
        (mUICtrl.LabelPlace.Words, mUICtrl.LabelTip.Words) = map is { IsVisit: true } ? ("@" + cVisitors, "@" + cOnDeck) : (map?.MapName ?? "", "@" + tip);
    }

    /// <summary>There is no way back from here, and nothing to ask yet.</summary>
    public override bool GoBack() => true;

    public override void SysUpdate()
    {
        if (!mIsWaitingClose || (mWaitingCloseTime -= App.Current.Clock.RealStep) > 0) return;
        mIsWaitingClose = false;
        AnimCloseUI();
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mIsWaitingClose = false;
    }
}

public sealed class UIMapLoadingCtrl : CBaseDlgCtrl { public Text LabelTip = null!, LabelPlace = null!; }
