using Orvelund.Engine;
using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Game;

/// <summary>
/// Shows one step of the guide: what the player shall touch, with everything else out of reach. This file holds the life of a step;
/// conditions, taps and carrying stand beside. The target is looked for in every frame, so nothing depends on when a screen or a room arrives.
/// </summary>
public sealed partial class UINewUserGuideSystem : UISystemBase<UINewUserGuideCtrl>
{
    public static UINewUserGuideSystem Instance => App.Current.Single<UINewUserGuideSystem>();

    const double cSearchTime = 5, cPatience = 20;          // real seconds without a target, and without progress
    const double cStroll = 8;                              // real seconds for somebody on the way, where the player can only look on
    const double cGlance = 0.7, cRoll = 2;                 // real seconds to see that a text is complete, and to turn the wheel
    const float cTextSpeed = 20, cTextHaste = 100;         // letters a second
    public const uint cHoldText = 88221;
    public const uint cThisFirst = 87501;

    RecordNewUserGuide? mCurGuideRecord;
    uint[] mParams = [];
    ELanguageType mLanguage;                               // in which it was told
    bool mIsGuideFinished;                                 // the step ends as soon as it is shown
    bool mIsVisible = true;                                // its hints
    bool mIsShown;                                         // its delay is over
    double mShowTime;                                      // scaled time
    double mWritten;                                       // real time at which the first words were complete
    double mRolled;                                        // real time at which the wheel was answered
    double mPassed, mSearched;                             // real seconds since it was shown, and since its target was seen

    public UINewUserGuideSystem() : base("NewUserGuide:UINewUserGuide") =>
        (mIsNeedRecordOpenState, mIsNeedOpenUISound, mIsCoveringGoods) = (false, false, true);

    EUserGuideType _Type => (EUserGuideType)mCurGuideRecord!.GuideType;
    bool _IsClick => _Type is eGuideType_2DUI_Click or eGuideType_3DUI_Click or eGuideType_AnyClick;

    public void ShowGuideByID(uint guideID)
    {
        if (guideID == 0 || TableHelper.GetNewUserGuide(guideID) is not { } step) return;
        mCurGuideRecord = step;
        if (State == EUIState.Open) _StartGuideByType(); else OpenUI();
    }
    /// <summary>Only for a step: without one it would keep the player from everything.</summary>
    public override void OpenUI() { if (mCurGuideRecord != null) base.OpenUI(); }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonMaskClick.Click = _ => _OnMaskClick();
        mUICtrl.EvtRealClick.Click = _ => _OnRealClick();
        mUICtrl.EvtCommonMaskClick.Press = _OnPull;
        mUICtrl.EvtRealClick.Press = (button, down) =>
        {
            if (mTarget.Alive()) mTarget.Down = down;
            _OnPull(button, down);
        };
        mUICtrl.EvtGameStartSkinBtn.Click = _ => _OnSkipClick();
        mUICtrl.EvtFirstSettings.Click = mUICtrl.EvtSettings.Click = _ => UISettingSystem.Instance.OpenUI();
        (mUICtrl.WidgetDragHand.From, mUICtrl.WidgetDragHand.To) = (mUICtrl.SpriteDragCircle, mUICtrl.WidgetDragTarget);
        _StartGuideByType();
    }

    /// <summary>Hides or shows what lies over the ship: the first words stand alone.</summary>
    void _CoverShip(bool on) => UIManagerSystem.Instance.HideBG(this, on);

    public override void CloseUI()
    {
        _CoverShip(false);
        base.CloseUI();
        (mCurGuideRecord, mTarget, mIsShown, mIsVisible) = (null, null, false, true);
    }

    void _Next() => NewGuideSystem.Instance.NextStep(mCurGuideRecord!.GuideID);

    // ---- the life of a step
    void _StartGuideByType()
    {
        if (mCurGuideRecord is not { } step) return;
        _StopAllGuideShow();
        UITipSystem.Instance.AnimCloseUI();                // under the guide no click would put it away
        _CoverShip(_Type == eGuideType_StartGame);
        (mParams, mLanguage) = (_Numbers(step.GuideTypeParam), AllCommonData.CurLanguage);
        mCard = _FindCard();
        (mIsShown, mPassed, mSearched, mShowTime) = (false, 0, 0, App.Current.Clock.Now + step.DelayTime * 0.001);
        mIsGuideFinished = _DealConditionBefore();
        if (mCurGuideRecord != step) return;               // choosing a room can finish it, and the step with it
        if (mIsGuideFinished) { _Next(); return; }
        _InitGuideTypeData();
    }

    /// <summary>"301-200"; what is not a number gives nothing, and the step finds no target.</summary>
    static uint[] _Numbers(string text)
    {
        var parts = text.Split('-');
        var numbers = new uint[parts.Length];
        for (int i = 0; i < parts.Length; i++) if (!uint.TryParse(parts[i], out numbers[i])) return [];
        return numbers;
    }

    void _StopAllGuideShow()
    {
        mTarget = null;
        mUICtrl.EvtCommonMaskClick.Node.Active = true;
        mUICtrl.EvtRealClick.Node.Active = true;
        mUICtrl.WidgetRealClick.Hide();
        mUICtrl.WidgetDrag.Active = mUICtrl.WidgetGameStart.Active = mUICtrl.EvtGameStartSkinBtn.Node.Active = false;
    }

    public override void SysUpdate()
    {
        if (State != EUIState.Open || mCurGuideRecord == null) return;
        bool waits = _IsElsewhere();
        mUICtrl.Node.Active = mIsVisible && !waits;
        if (waits) return;
        mUICtrl.WidgetSettings.PointAt(UIMainInterfaceSystem.Instance.GetPlayerBtn());
        if (mLanguage != AllCommonData.CurLanguage) { _SayAnew(); return; }
        if (!mIsShown)
        {
            if (_Type == eGuideType_3DUI_Click) _ShowOnePlace();
            if (App.Current.Clock.Now < mShowTime || App.Current.Input.Down && _IsClick) return; // a click that has begun is not taken from what lies under it
            mIsShown = true;
            _ShowStep();
            return;
        }
        if (_Type is eGuideType_StartGame or eGuideType_NPC_Dialog or eGuideType_Fight) return;
        if (App.Current.Input.Wheel != 0 && App.Current.Clock.RealNow > mRolled + cRoll)
        {
            mRolled = App.Current.Clock.RealNow;           // ship and lists keep still, or the frame would leave the picture
            _TellWhatIsAskedFor();
        }
        double step = App.Current.Clock.RealStep;
        mSearched = _PointAtTarget() ? 0 : mSearched + step;
        if (mCurGuideRecord == null) return;
        if (mSearched > cSearchTime)
        {
            LoggerHelper.Warning($"新手引导找不到目标：{mCurGuideRecord.GuideID}");
            mSearched = 0;
            NewGuideSystem.Instance.RestartBlock(mCurGuideRecord.GuideID);
        }
        else if ((mPassed += step) > (mCurGuideRecord.GuideCondition == cWaitArrive ? cStroll : cPatience)) mUICtrl.EvtGameStartSkinBtn.Node.Active = true;
    }

    /// <summary>The captain has chosen another language. What is open still speaks the old one.</summary>
    void _SayAnew()
    {
        mLanguage = AllCommonData.CurLanguage;
        if (_Type == eGuideType_NPC_Dialog) UINpcDialogSystem.Instance.SayAnew();
        else if (_Type == eGuideType_StartGame) { if (mIsShown) _ShowStep(); }
        else if (UIManagerSystem.Instance.IsHasOpendUI()) NewGuideSystem.Instance.BeginBlock();
    }

    /// <summary>Questions are answered first, and what happens on the ship waits until the player is there.</summary>
    bool _IsElsewhere()
    {
        if (UIMapLoadingSystem.Instance.IsUIOpend() || UISettingSystem.Instance.IsUIOpend()) return true;
        bool isPress = _Type == eGuideType_2DUI_Click;
        if (UIMessageBoxSystem.Instance.IsUIOpend() && !(isPress && mParams is [cMessageBoxConfirm])) return true;
        bool isHome = MainSceneSystem.Instance.IsInHomeScene() && MainSceneSystem.Instance.IsInState("Running");
        return !isHome && _Type != eGuideType_Fight && !(isPress && mParams is [cVictoryConfirm]);
    }

    /// <summary>Shows the step, once, when its delay is over.</summary>
    void _ShowStep()
    {
        var step = mCurGuideRecord!;
        switch (_Type)
        {
            case eGuideType_StartGame:
                mUICtrl.WidgetGameStart.Active = mUICtrl.EvtGameStartSkinBtn.Node.Active = true;
                mUICtrl.LabelGameStartDesc.Words = step.GuideTextDes;
                _Writer.Speed = cTextSpeed;
                _Writer.Finished = () => mWritten = App.Current.Clock.RealNow;
                _Writer.Restart();
                break;
            case eGuideType_NPC_Dialog:
                mUICtrl.EvtCommonMaskClick.Node.Active = false;
                UINpcDialogSystem.Instance.ShowNpcDialog(mParams is [var talk] ? talk : 0, step.GuideID);
                break;
            case eGuideType_Fight:
                mUICtrl.EvtCommonMaskClick.Node.Active = false;
                break;
            case eGuideType_Show:
                if (mIsGuideFinished) _Next();
                break;
        }
    }

    /// <returns>whether it is there</returns>
    bool _PointAtTarget() => _Type switch
    {
        eGuideType_2DUI_Click or eGuideType_AnyClick => _PointAtButton(),
        eGuideType_3DUI_Click => _PointAtRoom(),
        eGuideType_2DUI_Drag => _PointAtHeads(),
        eGuideType_3DUI_Drag => _PointAtDweller(),
        eGuideType_Show => mCurGuideRecord!.GuideCondition == cWaitArrive,
        _ => false
    };

    Typewriter _Writer => mUICtrl.LabelGameStartDesc.Node.Get<Typewriter>()!;

    void _OnMaskClick()
    {
        if (_Type == eGuideType_StartGame && mIsShown)
        {
            if (_Writer.Writing) _Writer.Speed = cTextHaste;
            else if (App.Current.Clock.RealNow - mWritten > cGlance) _Next();      // the click was still meant for the writing
        }
        else if (_TakeOwnWay()) _OnRealClick();
        else if (UIManagerSystem.Instance.IsHasOpendUI() || !HomeViewState.CollectAt(App.Current.Input.Pointer))
            _TellWhatIsAskedFor();                         // ready goods are the player's at any time
    }

    void _TellWhatIsAskedFor()
    {
        if (_Type == eGuideType_3DUI_Drag) UIFloatTextSystem.AddPopupTextYYBID(cHoldText);
        else if (mCurGuideRecord!.GuideCondition == cWaitArrive) UIFloatTextSystem.AddPopupTextYYBID(cWaitArriveText);
        else if (mUICtrl.WidgetRealClick.Node.Active) UIFloatTextSystem.AddPopupTextYYBID(cThisFirst);
    }

    /// <summary>A pull at something, which ends elsewhere, is no click.</summary>
    void _OnPull(Button button, bool down)
    {
        if (!down && App.Current.Touches.Over != button && mCurGuideRecord != null && GameViewSystem.Instance.CurrentState.State != EViewState.AssignDweller)
            _TellWhatIsAskedFor();
    }

    /// <summary>The first words are read on. A window closes when that is what is asked for; else it stays, and the game is left from the ship.</summary>
    public override bool GoBack()
    {
        bool isReading = _Type == eGuideType_StartGame;
        if (Shown is not { Node.Active: true } || !(isReading ? mIsShown : _IsClick && UIManagerSystem.Instance.IsHasOpendUI())) return false;
        if (isReading) _OnMaskClick();
        else if (_FindButton() is { Node.Name: cClose } cross) { mTarget = cross; _OnRealClick(); }
        else _TellWhatIsAskedFor();
        return true;
    }

    void _OnSkipClick()
    {
        if (_Type == eGuideType_StartGame) _Next(); else NewGuideSystem.Instance.SkipBlock(mCurGuideRecord!.GuideID);
    }
}

public sealed class UINewUserGuideCtrl : CBaseDlgCtrl
{
    public Button EvtCommonMaskClick = null!;              // keeps the finger from everything but the target
    public GuideSpot WidgetRealClick = null!;              // the target
    public Button EvtRealClick = null!;                    // takes the taps for it
    public Node WidgetArrow = null!;                       // frame for buttons, with or without an arrow
    public Node WidgetArrowTop = null!, WidgetArrowBottom = null!, WidgetArrowLeft = null!, WidgetArrowRight = null!;
    public Node WidgetClick = null!, SpriteRoom = null!;   // a tapping hand, and corners when it is a room
    public Box SpriteHand = null!;
    public GuideSpot WidgetSettings = null!;               // the captain's name, which leads to language and sound at any time
    public Button EvtSettings = null!, EvtFirstSettings = null!;
    public Node WidgetDrag = null!;
    public GuideSpot SpriteDragCircle = null!, WidgetDragTarget = null!;
    public GuideTrail WidgetDragHand = null!;
    public Node WidgetGameStart = null!;
    public Text LabelGameStartDesc = null!;
    public Button EvtGameStartSkinBtn = null!;
    public Text LabelGameStartSkinBtn = null!;
}
