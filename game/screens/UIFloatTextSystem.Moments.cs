/*
 * Queues short notices and shows them one at a time while the player is in the running home scene.
 * The static adders and two event listeners build Moment records and put them into mMoments.
 * _PassMoments, which needs repeated calls, takes out the oldest once the widget is free, fills
 * the widget and notes in mMomentEnd when its time is over.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Something good that shall be seen: a picture, what has happened, and what it brings.</summary>
public sealed record Moment(EUITexType Type, string Picture, string Title, string Line, Func<uint>? Sound = null);

// Moments of the ship pass one after the other below the stores, or above what a page says. They never stop the player.
public sealed partial class UIFloatTextSystem
{
    const double cMomentTime = 4.2;                        // seconds
    /// <summary>
    /// Counts only those that wait, since the one on show has already left the list.
    /// </summary>
    const int cMostMoments = 3;
    const float cBelowStores = 62;
    const uint cNewWater = 86540, cOpens = 86033;
    const uint cReached = 86010, cGrew = 86011, cComesAboard = 86012, cJoined = 86013, cJoinedGain = 86014, cJoinedBeds = 88281;

    readonly List<Moment> mMoments = [];
    double mMomentEnd;

    /// <summary>
    /// With three waiting, a further moment is dropped without a word, and the older ones stay.
    /// </summary>
    public static void AddMoment(Moment moment) { if (Instance.mMoments.Count < cMostMoments) Instance.mMoments.Add(moment); }

    /// <summary>
    /// When the number of roles is at its maximum, the line tells why there is no bed instead of
    /// describing the newcomer.
    /// </summary>
    public static void AddNewcomerMoment(RecordRoleInfo role) =>
        AddMoment(new(EUITexType.HeroLittleIcon, role.RoleHeadIcon, TableHelper.GetTextByYYBID(cComesAboard, role.RoleName),
            MainDataManager.Instance.IsMaxHasRoleNum() ? "@" + LivingRoom.WhyNoBed : role.RoleDes, SoundHelper.PlaySound_UIRoleLvUp2));

    public static void AddJoinedMoment(Room room)
    {
        var (picture, name) = (room.GetRecordRoom.RoomImg, room.GetRecordRoom.RoomName);
        // The gain is the percentage above a rate of 1: a MergeLevelRate of 1.25 gives 1.25 * 100
        // - 100 = 25. Rooms that produce nothing get the line about beds.
        var gain = room is ProductionRoom maker ? TableHelper.GetTextByYYBID(cJoinedGain, Math.Round(maker.MergeLevelRate * 100 - 100)) : "@" + cJoinedBeds;
        AddMoment(new(EUITexType.HouseIcon, picture, TableHelper.GetTextByYYBID(cJoined, name), gain, SoundHelper.PlaySound_UIRoleLvUp2));
    }

    public override void AddAllEvents()
    {
        Listen(EventEnum.OnFinishDwellerUpgrade, _OnLessonLearned);
        Listen(EventEnum.OnFinishRoomUpgrade, evt =>
        {
            if (!UIMorningSystem.Instance.IsGathering && evt.GetParam1() is uint id && MainSceneSystem.Instance.GetRoomByID(id) is { } room) _TellOpened(room);
        });
    }

    /// <summary>The bridge allows more rooms, the engine room opens new waters.</summary>
    static void _TellOpened(Room room)
    {
        // The bridge is announced only if its new level opens at least one kind of room.
        if (room is OverseerRoom && RoomUpgrade.Opened(room.RoomType, room.RoomLevel).ToArray() is { Length: > 0 } kinds)
            AddMoment(new(EUITexType.HouseIcon, room.GetRecordRoom.RoomImg, TableHelper.GetTextByYYBID(cReached, room.GetRecordRoom.RoomName, room.RoomLevel),
                TableHelper.GetTextByYYBID(cOpens, TableHelper.Names(kinds)), SoundHelper.PlaySound_UIRoleLvUp2));
        // Each new water becomes a moment of its own, so the limit on waiting ones can cut a long
        // series.
        if (room is ShipEngineRoom)
            foreach (var water in RoomUpgrade.OpenedWaters(room.RoomLevel))
                AddMoment(new(EUITexType.FightSceneIcon, water.MapIcon, water.MapName, "@" + cNewWater, SoundHelper.PlaySound_UIRoleLvUp2));
    }

    void _OnLessonLearned(IEvent evt)
    {
        // Nothing is queued during the morning's gathering, nor when the parameters have other
        // types.
        if (UIMorningSystem.Instance.IsGathering || evt.GetParam1() is not uint role || evt.GetParam2() is not EUpgradeTarget target) return;
        if (MainSceneSystem.Instance.GetDwellerByRoleID(role) is not { } dweller) return;
        var (who, lesson) = (dweller.PropRoleInfoRecord, new DwellerLesson(dweller, target, dweller.GetUpgradeSkillIndex()));
        // A role upgrade names the level reached, any other target the title of the lesson.
        string title = target == EUpgradeTarget.Role ? TableHelper.GetTextByYYBID(cReached, who.RoleName, lesson.Level)
            : TableHelper.GetTextByYYBID(cGrew, who.RoleName, lesson.Title);
        AddMoment(new(EUITexType.HeroLittleIcon, who.RoleHeadIcon, title, lesson.Gains));
    }

    void _PassMoments()
    {
        double now = App.Current.Clock.Now;
        bool isAboard = MainSceneSystem.Instance.IsInHomeScene() && MainSceneSystem.Instance.IsInState("Running") && !UIMapLoadingSystem.Instance.IsUIOpend();
        // Away from the ship the widget is hidden but the queue is kept. The moment that was cut
        // off does not come back; the next one follows on return.
        if (!isAboard) { if (Shown != null) mUICtrl.WidgetMoment.Node.Active = false; return; }
        // Opening may take a while; until Shown is set, the moment stays in the list.
        if (mMoments.Count > 0 && State == EUIState.Closed) OpenUI();
        if (Shown == null) return;
        // Set on every pass, because a window may open or close while a moment is on show.
        mUICtrl.WidgetMoment.Y = UIManagerSystem.Instance.IsWindowShown ? 0 : cBelowStores;
        // A moment shown at 100.0 stays until 104.2; the first pass from then on hides it and may
        // show the next at once.
        if (mUICtrl.WidgetMoment.Node.Active && now < mMomentEnd) return;
        mUICtrl.WidgetMoment.Node.Active = false;
        if (mMoments.Count == 0) return;
        var moment = mMoments[0];
        mMoments.RemoveAt(0);
        SetUITexBySys(mUICtrl.TexMoment, moment.Type, moment.Picture);
        (mUICtrl.LabelMomentTitle.Words, mUICtrl.LabelMomentLine.Words) = (moment.Title, moment.Line);
        mUICtrl.LabelMomentTitle.Y = moment.Line == "" ? 30 : 16;        // alone it stands in the middle
        (mUICtrl.WidgetMoment.Node.Active, mMomentEnd) = (true, now + cMomentTime);
        moment.Sound?.Invoke();
    }
}
