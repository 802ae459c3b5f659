namespace Orvelund.Game;

// How far the journey has gone, and how the captain likes to play.
public sealed partial class MainDataManager
{
    readonly List<uint> mExploreMapIdList = [], mChapterTaskId = [];

    public uint BuildingList => (uint)Main.BuildingList;
    public uint NewUserGuideID => Main.NewUserGuideID;
    public uint FightSpeed => Main.FightSpeed;
    public bool IsAutoFight => Main.IsAutoFight;

    /// <summary>Without a name everything stays as it is.</summary>
    public void SetUserName(string name)
    {
        name = PlainText.Of(TextDataSystem.CheckForbidWord(name.Trim()));
        if (mMain == null || name == "" || name == Main.RoleName) return;
        Main.RoleName = name;
        EventDispatcher.TriggerEvent(EventEnum.MainUserNameChaged);
        _Changed();
    }

    void _InitTaskData()
    {
        if (Main.ChapterId == 0) Main.ChapterId = 1;
        mChapterTaskId.Clear();
        mChapterTaskId.AddRange(Main.ChapterTaskId);
        TaskManager.Instance.InitCurTaskInfo();
    }

    void _InitExploreMapData()
    {
        mExploreMapIdList.Clear();
        mExploreMapIdList.AddRange(Main.ExploreMapId);
    }

    void _InitAlarmMapData() => RoomUpdateSystem.Instance.InitAlarmMapData(Main.AlarmMapGroup, Main.AlarmMapTimestamp, Main.AlarmRefreshTime);

    /// <summary>Every map that was won.</summary>
    public List<uint> GetExploreMapIdList() => mExploreMapIdList;
    /// <summary>Whether a map was won; 0 stands for none and counts as won.</summary>
    public bool IsWon(uint map) => map == 0 || mExploreMapIdList.Contains(map);
    public uint GetTrunkExploreMapId() => Main.TrunkMapId;

    public void OnExploreMapFinish(uint curMapId, bool isTrunk)
    {
        if (mExploreMapIdList.Contains(curMapId)) return;
        mExploreMapIdList.Add(curMapId);
        Main.ExploreMapId = [.. mExploreMapIdList];
        if (isTrunk) Main.TrunkMapId = curMapId;
        EventDispatcher.TriggerEvent(EventEnum.MainUserExploreMapChanged);
        _Changed();
    }

    /// <summary>The account keeps these very records; whoever gave them changes them in place.</summary>
    public void OnAlarmMapChange(DBAlarmMapData[] alarmMapId, long recTimestamp, int refreshTime)
    {
        if (mMain == null) return;
        (Main.AlarmMapGroup, Main.AlarmMapTimestamp, Main.AlarmRefreshTime) = (alarmMapId, recTimestamp, refreshTime);
        _Changed();
    }

    public uint GetChapterId() => Main.ChapterId;
    /// <summary>The tasks of this chapter whose reward was taken.</summary>
    public List<uint> GetChapterTaskId() => mChapterTaskId;

    public void OnChangeChapterID(uint chapterId)
    {
        if (mMain == null || chapterId <= Main.ChapterId) return;
        mChapterTaskId.Clear();
        (Main.ChapterId, Main.ChapterTaskId) = (chapterId, []);
        _Changed();
    }

    public void OnChangeTaskID(uint taskId)
    {
        if (mMain == null || mChapterTaskId.Contains(taskId)) return;
        mChapterTaskId.Add(taskId);
        Main.ChapterTaskId = [.. mChapterTaskId];
        _Changed();
    }

    public void SetNewUserGuideID(uint guideID) { Main.NewUserGuideID = guideID; _Changed(); }
    public void SetFightSpeed(uint tarSpeed) { Main.FightSpeed = tarSpeed; _Changed(); }
    public void SetIsAutoFight(bool isAutoFight) { Main.IsAutoFight = isAutoFight; _Changed(); }

    /// <summary>One more thing can be built at the same time.</summary>
    public bool AddBuildingList(float addValue)
    {
        if (mMain == null || !(addValue > 0)) return false;
        Main.BuildingList = (int)Math.Min(int.MaxValue, Main.BuildingList + (double)MathF.Floor(addValue));
        return _Changed();
    }

    /// <summary>Who comes on board when the ship is reached again; 0 nobody.</summary>
    public bool SetNeedGiveRoleID(uint roleID)
    {
        if (mMain == null) return false;
        Main.NeedGiveRoleID = roleID;
        return _Changed();
    }
    public uint GetNeedGiveRoleID() => Main.NeedGiveRoleID;
}
