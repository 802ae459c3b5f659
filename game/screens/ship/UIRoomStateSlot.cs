/*
 * Shows one pupil of a room, either with buttons for the next lessons or with the progress and
 * price of the running one. Init fills the slot for a dweller, or hides it for null; Refresh is
 * made to be called again and again, moves the clock on and notices when a pupil has arrived. Both
 * share mIsAway, mWanted and mRecUpgradeTime: a lesson clicked while the pupil is away is kept in
 * mWanted, and Refresh repeats the click after the arrival.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody who learns in the chosen room: what they could learn next, or how far they are.</summary>
public sealed class UIRoomStateSlot : CBaseUICtrl
{
    public Button EvtHeroIcon = null!, EvtToWork = null!;
    public Box TexHeroIcon = null!, TexHeroIconQuality = null!;
    public Text LabelHeroName = null!;
    public Button[] EvtLessonBtn = [];
    public Box[] TexLessonIcon = [];
    public Text[] LabelLessonLevel = [], LabelLessonTag = [];

    public Node WidgetUpgrade = null!;
    public Box TexUpgradeIcon = null!;
    public Text LabelUpgradeLevel = null!, LabelUpgradeName = null!, LabelUpgradeTime = null!, LabelUpgradeSpeedupCost = null!, LabelUpgradeSpeedupBtn = null!;
    public Bar SliderUpgrade = null!;
    public Button EvtUpgradeSpeedup = null!;
    public Tween TweenerUpgradeSpeedupBtn = null!;

    const uint cOnTheWay = 87502, cUpgradeFirst = 87503, cWhere = 86039;
    DwellerActor? mDweller;
    /// <summary>
    /// The time left as last drawn. Refresh never draws a time below 0, so -1 makes sure that the
    /// next one is drawn.
    /// </summary>
    int mRecUpgradeTime = -1;
    bool mIsAway;                                          // the lesson waits for the pupil
    int mWanted = -1;                                      // the lesson that was clicked meanwhile; -1: none

    public void Init(Room room, DwellerActor? dweller)
    {
        // A wish belongs to one pupil and is forgotten when the slot gets another. For the same
        // pupil it must survive, since Refresh calls Init on arrival and needs the wish
        // afterwards.
        if (dweller != mDweller) mWanted = -1;
        (mDweller, mRecUpgradeTime) = (dweller, -1);
        Node.Active = dweller != null;
        if (dweller == null) return;
        var role = dweller.PropRoleInfoRecord;
        SetUITexBySys(TexHeroIcon, EUITexType.HeroLittleIcon, role.RoleHeadIcon);
        SetUITexBySys(TexHeroIconQuality, EUITexType.HeroLittleIcon, role.RoleQuality.ToString());
        LabelHeroName.Words = role.RoleName;
        EvtHeroIcon.Click = _ => UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller);
        (EvtHeroIcon.Node.Get<DwellerDragItem>() ?? EvtHeroIcon.Node.Add<DwellerDragItem>()).RoleID = dweller.RoleID;

        bool learns = dweller.IsUpgrading();
        mIsAway = !learns && dweller.IsInState(ECharacterState.Moving) && !dweller.IsOnWalk;
        EvtToWork.Node.Active = !learns && !mIsAway && !NewGuideSystem.Instance.PropIsInGuideScene && UIDwellerSettingSystem.FindWork(dweller) != null;
        EvtToWork.Click = _ => _SendToWork(dweller);
        WidgetUpgrade.Active = learns;
        // While a lesson runs the list is empty, so the loop below hides all the lesson buttons.
        var lessons = learns ? [] : DwellerLesson.All(room, dweller).ToArray();
        for (int i = 0; i < EvtLessonBtn.Length; i++)
        {
            EvtLessonBtn[i].Node.Active = i < lessons.Length;
            if (i >= lessons.Length) continue;
            // Copies for the click handler, which outlives the loop: i is one variable for all
            // turns and would be past the end by then.
            var (lesson, index) = (lessons[i], i);
            SetIcon(TexLessonIcon[i], lesson);
            LabelLessonLevel[i].Words = UITools.LevelWords(lesson.Level);
            // Being on the way outranks the limit, and a lesson at its highest level keeps its own
            // tag even when the limit is reached.
            LabelLessonTag[i].Words = mIsAway ? "@" + cOnTheWay : lesson.IsLevelLimit && !lesson.IsMaxLevel ? "@" + cUpgradeFirst : lesson.Tag;
            EvtLessonBtn[i].Click = _ =>
            {
                // A click while the pupil is here also clears an older wish.
                mWanted = mIsAway ? index : -1;
                if (lesson.Refusal() is > 0 and var why) UIFloatTextSystem.AddPopupTextYYBID(why); else UIDwellerUpgradeSystem.Instance.OpenUI(lesson);
            };
        }
        if (!learns) return;

        var now = DwellerLesson.Current(dweller);
        SetIcon(TexUpgradeIcon, now);
        LabelUpgradeLevel.Words = UITools.LevelWords(now.Level);
        LabelUpgradeName.Words = now.Tag;
        // The price is handed over as a method, because it changes while the lesson goes on.
        EvtUpgradeSpeedup.Click = _ => SpeedUpButton.Ask(dweller.RoleID, Cost, dweller.SetUpgradeFinish);
        Refresh();
    }

    /// <summary>Sends somebody to work who has learned enough.</summary>
    static void _SendToWork(DwellerActor dweller)
    {
        // Work is looked for again at the click, as the answer that made the button appear may be
        // out of date. The notice comes only if the move succeeded.
        if (UIDwellerSettingSystem.FindWork(dweller) is { } room && UIDwellerSettingSystem.Instance.OnDragDwellerToWork(dweller, room, 0))
            UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cWhere, dweller.PropRoleInfoRecord.RoleName, room.GetRecordRoom.RoomName));
    }

    void SetIcon(Box box, DwellerLesson lesson)
    {
        if (lesson.Target == EUpgradeTarget.Role) box.Picture = App.Assets.Get<Sprite>("m_train");
        else SetUITexBySys(box, lesson.Icon.Type, lesson.Icon.Name);
    }

    /// <summary>What it costs to finish now; nothing once the lesson is over.</summary>
    uint? Cost() => mDweller is { } dweller && dweller.IsUpgrading()
        ? SpeedUp.CalculateDwellerSpeedUpCost(dweller.GetUpgradeTotalTime() - dweller.GetUpgradeUseTime()) : null;

    public void Refresh()
    {
        // On arrival Init sets mIsAway to false, so the block below can carry out the wish in this
        // same call.
        if (mIsAway && mDweller is { WorkingRoom: { } room } pupil && !pupil.IsInState(ECharacterState.Moving)) Init(room, pupil);
        if (!mIsAway && mWanted >= 0)
        {
            var wanted = EvtLessonBtn[mWanted];
            // Cleared before the click, so that one wish leads to one click at most.
            mWanted = -1;
            UIFloatTextSystem.Instance.HideNotices();      // "They're on their way." is no longer true
            if (wanted.Running) Touches.Click(wanted);     // nobody has to click until the pupil is there
        }
        // Ends here without a pupil or a running lesson; below, mDweller can't be null.
        if (Cost() is not { } cost) return;
        int used = mDweller!.GetUpgradeUseTime(), total = mDweller.GetUpgradeTotalTime(), left = total - used;
        // An unchanged time needs no drawing, and one that has run out is not shown: 62 used of 60
        // leaves -2.
        if (left < 0 || left == mRecUpgradeTime) return;
        mRecUpgradeTime = left;
        // 45 of 60 fills the bar to 0.75; a total of 0 shows it full instead of dividing by zero.
        SliderUpgrade.Value = total > 0 ? Math.Min(1, (float)used / total) : 1;
        LabelUpgradeTime.Words = GameTimeSystem.FormatTime(left);
        LabelUpgradeSpeedupBtn.Y = cost > 0 ? 4 : 13;      // without a price the word stands in the middle
        SpeedUpButton.Show(mDweller.RoleID, cost, mDweller.SetUpgradeFinish, LabelUpgradeSpeedupBtn, LabelUpgradeSpeedupCost, TweenerUpgradeSpeedupBtn);
    }
}
