using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The first mate talks to the captain, page by page. A tap writes the page out, the next one turns it.</summary>
public sealed class UINpcDialogSystem : UISystemBase<UINpcDialogCtrl>
{
    public static UINpcDialogSystem Instance => App.Current.Single<UINpcDialogSystem>();

    const float cTextSpeed = 15, cTextHaste = 1000;        // letters a second
    const double cReaction = 1;                            // seconds

    List<RecordNpcDialog> mDialogList = [];
    uint mCurGuideId;                                      // the step of the guide that waits for the end
    int mCurIndex;
    bool mIsOverWindow;                                    // which is dark meanwhile: nothing in it can be clicked
    double mEnded = double.MinValue;                       // real time

    public UINpcDialogSystem() : base("NewUserGuide:UINpcDialog") => (mIsNeedOpenUISound, mIsNeedHideBG) = (false, true);

    public void ShowNpcDialog(uint dialogId, uint guideId)
    {
        CloseUI();
        (mDialogList, mCurGuideId, mCurIndex) = (TableHelper.GetNpcDialog(dialogId), guideId, 0);
        if (mDialogList.Count == 0) { LoggerHelper.Error($"there is no talk {dialogId}"); _HandleDialogFinish(); }
        else OpenUI();
    }

    /// <summary>Only for a talk that is not over.</summary>
    public override void OpenUI()
    {
        if (mCurIndex >= mDialogList.Count) return;
        bool sharp = !UIManagerSystem.Instance.IsHasOpendUI();
        base.OpenUI();
        mIsOverWindow = !sharp;
        if (sharp) CameraSystem.Instance.PropMainCam.Node.Get<PostGaussianBlur>()?.Sharp = true;
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.SpriteShade.Active = mIsOverWindow;
        mUICtrl.EvtNpcDialogClose.Click = _ => _OnNpcDialogCloseClick();
        if (TableHelper.GetRoleInfoRecord(NewAccount.cFirstMate) is { } mate) SetUITexBySys(mUICtrl.TexNpc, EUITexType.HeroIcon, mate.RoleImg);
        _Writer.Finished = () => mUICtrl.SpriteArrow.Active = true;
        _ShowDialogView();
    }

    /// <summary>Closes the last page when the player already carries the one who asks for it there.</summary>
    public bool EndFor(DwellerActor dweller)
    {
        if (State != EUIState.Open || mCurIndex + 1 < mDialogList.Count || !NewGuideSystem.Instance.IsCarriedNext(mCurGuideId, dweller.RoleID)) return false;
        CloseUI();
        NewGuideSystem.Instance.NextStep(mCurGuideId);
        return true;
    }

    /// <summary>A talk is never cut off: the captain reads on.</summary>
    public override bool GoBack() => GoBackBy(Shown?.EvtNpcDialogClose);

    /// <summary>A talk has ended a moment ago. A key right now was still meant for it: whoever skips a talk presses once too often.</summary>
    public bool HasJustEnded => App.Current.Clock.RealNow - mEnded < cReaction;

    Typewriter _Writer => mUICtrl.LabelNpcDescribe.Node.Get<Typewriter>()!;

    /// <summary>The same page, in the language of the moment.</summary>
    public void SayAnew() { if (State == EUIState.Open) _ShowDialogView(); }

    void _ShowDialogView()
    {
        var page = mDialogList[mCurIndex];
        mUICtrl.LabelNpcDescribe.Words = page.IncludeRoleID == 1 ? page.DialogMsg.Replace("{0}", NewAccount.Spoken(MainDataManager.Instance.UserName))
            : page.DialogMsg;
        mUICtrl.SpriteArrow.Active = false;
        _Writer.Speed = cTextSpeed;
        _Writer.Restart();
    }

    void _OnNpcDialogCloseClick()
    {
        if (_Writer.Writing) { _Writer.Speed = cTextHaste; return; }
        SoundHelper.PlaySound_UIClose();
        if (++mCurIndex < mDialogList.Count) _ShowDialogView(); else _HandleDialogFinish();
    }

    /// <summary>Closes first: the next step may begin with another talk.</summary>
    void _HandleDialogFinish()
    {
        AnimCloseUI();
        mEnded = App.Current.Clock.RealNow;
        NewGuideSystem.Instance.NextStep(mCurGuideId);
    }
}

public sealed class UINpcDialogCtrl : CBaseDlgCtrl
{
    public Button EvtNpcDialogClose = null!;
    public Text LabelNpcName = null!, LabelNpcDescribe = null!;
    public Node SpriteShade = null!;
    public Node SpriteArrow = null!;                       // the page is complete
    public Box TexNpc = null!;
}
