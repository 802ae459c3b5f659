using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The tasks of the current chapter: which ones are open, which are done, and what they bring.</summary>
public sealed class TaskManager
{
    public static TaskManager Instance => App.Current.Single<TaskManager>();

    public const int ShowMaxTaskCount = 4;
    const uint cOverflowText = 11906, cTakeText = 901, cBagFullText = 60002, cReported = 500;

    RecordQuest? mCurChapterInfo;
    readonly List<RecordQuest> mCurTaskInfo = [];
    int mTotalTaskNum;
    readonly Dictionary<(string Captain, uint Quest), List<ItemReward>> mRolledAwards = [];            // a refused reward stays what it was

    public void InitManager()
    {
        EventDispatcher.AddEventListener(EventEnum.MainUserExploreMapChanged, _ => _OnChanged(ETaskType.ExploreMap));
        EventDispatcher.AddEventListener(EventEnum.OnDwellerNumChanged, _ => _OnChanged(ETaskType.RoleNum));
        EventDispatcher.AddEventListener(EventEnum.OnFinishRoomUpgrade, _ => _OnChanged(ETaskType.BuildLevelNum));
        EventDispatcher.AddEventListener(EventEnum.OnFinishDwellerUpgrade,
            evt => { foreach (var (task, lesson) in cLessons) if (evt.GetParam2() is EUpgradeTarget learned && learned == lesson) _OnChanged(task); });
    }

    static readonly Dictionary<ETaskType, EUpgradeTarget> cLessons = new()
    {
        [ETaskType.RoleLevelNum] = EUpgradeTarget.Role,
        [ETaskType.SkillLevelNum] = EUpgradeTarget.PassiveSkill,
        [ETaskType.StrengthenSkillNum] = EUpgradeTarget.ActiveSkill,
        [ETaskType.StrengthenFightNum] = EUpgradeTarget.StrengthenFight,
        [ETaskType.StrengthenProduceNum] = EUpgradeTarget.StrengthenProduce
    };

    void _OnChanged(ETaskType type)
    {
        if (mCurTaskInfo.Exists(quest => quest.QuestType == (uint)type)) EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged);
    }

    /// <summary>Looks up the chapter of the account. The open tasks with the lowest numbers are shown.</summary>
    public void InitCurTaskInfo()
    {
        var chapter = TableHelper.GetTaskByChapter(MainDataManager.Instance.GetChapterId());
        mCurChapterInfo = chapter.Find(quest => quest.QuestType == (uint)ETaskType.ChapterFinish);
        chapter.RemoveAll(quest => quest.QuestType == (uint)ETaskType.ChapterFinish);
        mTotalTaskNum = chapter.Count;
        mCurTaskInfo.Clear();
        mCurTaskInfo.AddRange(chapter.Where(_IsOpen).OrderBy(quest => quest.QuestID).Take(ShowMaxTaskCount));
    }

    /// <summary>The chapter that is under way; nothing after the last one.</summary>
    public RecordQuest? GetChapterInfo() => mCurChapterInfo;
    public List<RecordQuest> GetCurTaskList() => mCurTaskInfo;
    public int GetCurTaskNum() => MainDataManager.Instance.GetChapterTaskId().Count;
    public int GetTotalTaskNum() => mTotalTaskNum;
    public bool IsAllTaskFinished() =>
        TableManager.sTableQuest.AllQuestRecord.TrueForAll(static quest => quest.ChapterID < MainDataManager.Instance.GetChapterId());

    bool _IsOpen(RecordQuest quest) => quest == mCurChapterInfo || !MainDataManager.Instance.GetChapterTaskId().Contains(quest.QuestID);

    /// <summary>Whether all that the task asks for is done.</summary>
    public bool IsTaskFinished(RecordQuest? quest) => quest != null && GetTaskProgress(quest) is { Needed: > 0 } progress && progress.Done >= progress.Needed;

    /// <summary>How much of it is done; nothing is needed for a task that makes no sense.</summary>
    public (long Done, long Needed) GetTaskProgress(RecordQuest quest)
    {
        var player = MainDataManager.Instance;
        return ((ETaskType)quest.QuestType, quest.GetCondition()) switch
        {
            (ETaskType.ChapterFinish, _) => (GetCurTaskNum(), mTotalTaskNum),
            (ETaskType.ExploreMap, [var map]) => (player.GetExploreMapIdList().Contains(map) ? 1 : 0, 1),
            (ETaskType.RoleNum, [var count]) => (player.GetHasRoleNum(), count),
            (var task, [var count, var level]) when cLessons.ContainsKey(task) =>
                (player.GetHasRoleData().Sum(id => player.GetRoleDataByID(id) is { } role ? _Levels(task, role).Count(had => had >= level) : 0), count),
            (ETaskType.BuildLevelNum, [var count, var level, var type]) =>
                (player.GetAllSavedRoomData().Sum(room => room.RoomType == type && room.RoomLevel >= level ? room.RoomMergeLevel : 0), count),
            _ => default
        };
    }

    /// <summary>What the lessons of such a task have taught somebody so far.</summary>
    static uint[] _Levels(ETaskType task, DBRoleData role) => task switch
    {
        ETaskType.RoleLevelNum => [role.RoleLevel],
        ETaskType.SkillLevelNum => role.PassiveSkillLevel,
        ETaskType.StrengthenSkillNum => [role.ActiveSkillLevel],
        ETaskType.StrengthenFightNum => [role.FightAttrLevel],
        _ => [role.ProduceAttrLevel]
    };

    /// <summary>
    /// Gives the reward of a finished task or chapter. It is given first and recorded then, so that it can neither be lost nor taken twice;
    /// whoever declines it for want of room finds it again, unchanged.
    /// </summary>
    public void GetAward(RecordQuest quest)
    {
        if (!_IsOpen(quest) || !IsTaskFinished(quest)) return;
        var key = (MainDataManager.Instance.UserId, quest.QuestID);
        if (!mRolledAwards.TryGetValue(key, out var rewards)) mRolledAwards[key] = rewards = ItemManager.Instance.OpenRewards(quest.GetAward());
        if (!BagSystem.Instance.IsRoomFor(rewards)) UIFloatTextSystem.AddPopupTextYYBID(cBagFullText);
        else if (!rewards.Exists(_IsOverflowing)) _Give(quest, rewards);
        else
            UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(TableHelper.GetTextByYYBID(cOverflowText),
                TableHelper.GetTextByYYBID(cTakeText), _ => _Give(quest, rewards));
    }

    static bool _IsOverflowing(ItemReward reward) =>
        MainDataManager.Instance.GetItemMaxNum((EItemType)reward.itemId) is > 0 and var most
            && (ulong)BagSystem.Instance.GetItemCountById(reward.itemId) + reward.num > most;

    void _Give(RecordQuest quest, List<ItemReward> rewards)
    {
        if (!_IsOpen(quest) || !mRolledAwards.Remove((MainDataManager.Instance.UserId, quest.QuestID))) return;  // answered twice, or by another captain
        var taken = rewards.ConvertAll(static reward => new ItemReward(reward.itemId, MainDataManager.Instance.TakeItem(reward.itemId, reward.num)));
        UITaskSystem.Instance.ShowRewards(quest, rewards, taken);
        if (quest == mCurChapterInfo) MainDataManager.Instance.OnChangeChapterID(quest.ChapterID + 1);
        else MainDataManager.Instance.OnChangeTaskID(quest.QuestID);
        InitCurTaskInfo();
        SoundHelper.PlaySound_UIRecieveTask();
        if (quest.QuestID < cReported) TrackEventManager.Instance.TrackTask(quest.QuestID);
        EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged);
    }

    /// <summary>The item whose box the chapter gives; 0 when there is none.</summary>
    public uint GetCurChapterAwardBoxID() =>
        mCurChapterInfo?.GetAward().Find(reward => ItemManager.Instance.GetItemById(reward.itemId)?.GetItemType() == (uint)EItemType._DropBox)?.itemId ?? 0;

    /// <summary>Leads to the place where the task can be done, or to where that place can be had.</summary>
    public void GotoTask(RecordQuest quest)
    {
        switch ((ETaskType)quest.QuestType)
        {
            case ETaskType.RoleNum when _ShowNewcomers(): break;
            case ETaskType.ExploreMap or ETaskType.RoleNum:            // people are found on the way
                UIExploreWorldSystem.Instance.OpenUI();
                if (quest.QuestType == (uint)ETaskType.ExploreMap && quest.GetCondition() is [var place]) UIExploreWorldSystem.TellFirst(place);
                break;
            case ETaskType.BuildLevelNum when quest.GetCondition() is [_, var level, var type]:
                if (level < 2 || !IsTaskFinished(quest)) LeadToRoom((ERoomType)type, level);
                break;
            case var task when cLessons.TryGetValue(task, out var lesson) && quest.GetCondition() is [_, var goal]:
                _LeadToLesson(RoomKind.Teaching(lesson).Type, role => _Levels(task, role).Any(had => had < goal));
                break;
        }
    }

    /// <summary>Leads to a room that is not yet of this level, also one that is just being built; without any, to where rooms are built.</summary>
    public static void LeadToRoom(ERoomType type, uint level)
    {
        if (!_ShowRoom(type, room => room.RoomLevel < level)) UIConstrctListSystem.Instance.OpenUI(type);
    }

    /// <summary>
    /// Leads to a room where somebody still has to learn it, else to one with a free place:
    /// those who know it already bring the task no further.
    /// </summary>
    static void _LeadToLesson(ERoomType type, Predicate<DBRoleData> isBehind)
    {
        bool HasPupil(Room room) =>
            room.GetInRoomDweller()!.Exists(pupil => MainDataManager.Instance.GetRoleDataByID(pupil.RoleID) is { } role && isBehind(role));
        if (!_ShowRoom(type, HasPupil) && !_ShowRoom(type, room => room.CanAddDweller(null)) && !_ShowRoom(type)) UIConstrctListSystem.Instance.OpenUI(type);
    }

    static bool _ShowNewcomers()
    {
        if (MainSceneSystem.Instance.GetCurHomeScene() is not { PropBigLandRoom: { } gangway } home || gangway.GetInRoomDweller() is not { Count: > 0 })
            return false;
        home.ShowNewcomers();
        return true;
    }

    static bool _ShowRoom(ERoomType type, Predicate<Room>? which = null)
    {
        if (MainSceneSystem.Instance.GetRoomsListByType(type)?.Find(which ?? (_ => true)) is not { } room) return false;
        ShowRoom(room);
        return true;
    }

    /// <summary>Chooses it on the ship and looks at it.</summary>
    public static void ShowRoom(Room room)
    {
        if (MainSceneSystem.Instance.GetCurHomeScene() is { } home && home.GetCurSelectedRoom() != room) home.SetCurSelectedRoom(room, clicked: false);
        CameraSystem.Instance.ZoomToPositionFar(room.GetGridElementCenter());
    }
}
