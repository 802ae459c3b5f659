using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Numbers of texts, for whoever wants to name them.</summary>
public enum EYYBDefine : uint { }

/// <summary>In front of everything else: short notices that rise and fade, a line that runs through, and a pane that keeps every touch away.</summary>
public sealed partial class UIFloatTextSystem : UISystemBase<UIFloatTextCtrl>
{
    public static UIFloatTextSystem Instance => App.Current.Single<UIFloatTextSystem>();

    const string cPopTextItem = "FloatText:UIPopTextItem";
    const double cPopTextTimeBlank = 0.6;                  // seconds between two notices
    const int cMostWaiting = 11;
    const float cOverMiddle = -100, cUnderTop = 165;       // in a fight only the sky is free: below are those who fight, and their portraits
    const float cSysChatBgWidth = 486, cSysChatMoveSpeed = 60;

    readonly List<string> mNeedAddPopTextList = [], mNeedShowSysChatList = [];           // the oldest first
    readonly List<UIPopTextItemCtrl> mShowingPopTextList = [];
    double mLastAddPopTextTimePos;
    bool mIsShowCannotTouch;
    string mNotice = "";

    public UIFloatTextSystem() : base("FloatText:UIFloatText", cPopTextItem) => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    /// <summary>A notice that is said twice in a row appears once.</summary>
    public static void AddPopupText(string text, bool knocks = true) => Instance._AddPopupText(text, knocks);
    public static void AddPopupTextYYBID(uint yybID) => AddPopupText(TableHelper.GetTextByYYBID(yybID));
    public static void AddPopupTextYYBEnum(EYYBDefine id) => AddPopupTextYYBID((uint)id);
    public static void AddSysChatText(string text) => Instance._AddSysChatText(text);
    public static void AddSysChatTextYYBID(uint yybID) => AddSysChatText(TableHelper.GetTextByYYBID(yybID));

    void _AddPopupText(string text, bool knocks)
    {
        if (text == "") return;
        OpenUI();
        var waiting = mNeedAddPopTextList;
        if (waiting.Count == cMostWaiting) waiting.RemoveAt(0);
        else if (waiting.Count > 0 && waiting[^1] == text) return;
        if (waiting.Count > 0 || mShowingPopTextList is not [.., var last] || !last.SayAgain(text)) waiting.Add(text);
        if (knocks) SoundHelper.PlaySound_UIClick2();
    }

    void _AddSysChatText(string text)
    {
        if (text == "") return;
        OpenUI();
        mNeedShowSysChatList.Add(LogicTools.ParseTableVar(text));
    }

    /// <summary>Keeps every touch from the game, for scenes that play by themselves.</summary>
    public void OpenCannotTouch() => _SetCannotTouch(true);
    public void CloseCannotTouch() => _SetCannotTouch(false);
    void _SetCannotTouch(bool on)
    {
        mIsShowCannotTouch = on;
        if (on) OpenUI();
        if (State == EUIState.Open) mUICtrl.ParentCannotTouch.Active = on;
    }

    /// <summary>Skips what plays by itself.</summary>
    public override bool GoBack()
    {
        if (!mIsShowCannotTouch) return false;
        MovieSystem.Instance.SkipMovie();
        return true;
    }

    /// <summary>A line that stays, also through changes of scene, until an empty one takes its place.</summary>
    public void SetNotice(string text)
    {
        mNotice = text;
        if (State == EUIState.Open) _ShowNotice();
    }
    void _ShowNotice()
    {
        mUICtrl.LabelNotice.Words = mNotice;
        mUICtrl.SpriteNotice.Active = mNotice != "";
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.ParentCannotTouch.Active = mIsShowCannotTouch;
        mUICtrl.EvtMoment.Click = _ => mMomentEnd = 0;     // has been read; what lies behind it wasn't meant
        _ShowNotice();
    }

    public override void SysUpdate()
    {
        if (State == EUIState.Closed && mNotice != "") OpenUI();
        _PassMoments();
        if (State != EUIState.Open) return;
        for (int i = mShowingPopTextList.Count - 1; i >= 0; i--)
        {
            if (!mShowingPopTextList[i].UpdatePopTextMove(App.Current.Clock.Step)) continue;
            mShowingPopTextList[i].Node.Destroy();
            mShowingPopTextList.RemoveAt(i);
        }
        if (mNeedAddPopTextList.Count > 0 && App.Current.Clock.Now > mLastAddPopTextTimePos + cPopTextTimeBlank) _ShowPopText();
        if (mNeedShowSysChatList.Count > 0 && !mUICtrl.ParentSysChat.Active) _ShowSysChat();
    }

    /// <summary>Takes away the notices that are shown; what is still to be said waits on.</summary>
    public void HideNotices()
    {
        foreach (var notice in mShowingPopTextList) notice.Node.Destroy();
        mShowingPopTextList.Clear();
    }

    void _ShowPopText()
    {
        bool isInFight = UIMainFightSystem.Instance.IsUIOpend();
        if (isInFight) HideNotices();                      // a second one would lie on the plate of the great stray
        foreach (var older in mShowingPopTextList) older.MakeRoom();
        float middle = App.Current.Input.Height / App.Current.Input.Unit / 2;
        mUICtrl.WidgetPopTextPos.Y = isInFight ? cUnderTop - middle : cOverMiddle;
        var item = InitUIObj<UIPopTextItemCtrl>(cPopTextItem, mUICtrl.WidgetPopTextPos.Node);
        item.InitPopupData(mNeedAddPopTextList[0]);
        mNeedAddPopTextList.RemoveAt(0);
        mShowingPopTextList.Add(item);
        mLastAddPopTextTimePos = App.Current.Clock.Now;
    }

    /// <summary>Runs through from right to left at an even pace; then the band fades.</summary>
    void _ShowSysChat()
    {
        var (line, move, fade) = (mUICtrl.LabelSysChatText, mUICtrl.TweenPosSysChat, mUICtrl.TweenAlphaSysChat);
        line.Words = mNeedShowSysChatList[0];
        mNeedShowSysChatList.RemoveAt(0);
        mUICtrl.ParentSysChat.Active = true;
        float way = cSysChatBgWidth + line.Block.Width;
        (move.Move, move.Time) = (new(way, 0, 0), way / cSysChatMoveSpeed);
        fade.Delay = move.Time;
        fade.Finished = () => mUICtrl.ParentSysChat.Active = false;
        move.Play();
        fade.Play();
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mShowingPopTextList.Clear();
        ClearSysData();
        mIsShowCannotTouch = false;
    }

    public override void ClearSysData()
    {
        mNeedAddPopTextList.Clear();
        mNeedShowSysChatList.Clear();
        mMoments.Clear();
        mLastAddPopTextTimePos = 0;                        // the next one comes at once
    }
}

public sealed class UIFloatTextCtrl : CBaseDlgCtrl
{
    public Box WidgetPopTextPos = null!;
    public Node ParentCannotTouch = null!, ParentSysChat = null!, SpriteNotice = null!;
    public Box WidgetMoment = null!, TexMoment = null!;
    public Button EvtMoment = null!;
    public Text LabelSysChatText = null!, LabelNotice = null!, LabelMomentTitle = null!, LabelMomentLine = null!;
    public Tween TweenAlphaSysChat = null!, TweenPosSysChat = null!;
}
