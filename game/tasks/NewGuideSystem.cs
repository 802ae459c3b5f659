using Orvelund.Engine;
using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Game;

/// <summary>
/// Leads a new captain through the first minutes, and later through workshop and reading room: three chains of steps, one row of the table each.
/// The save holds the step from which it goes on after the game was closed. <see cref="UINewUserGuideSystem"/> shows the steps.
/// </summary>
public sealed partial class NewGuideSystem : GameSystemBase
{
    public static NewGuideSystem Instance => App.Current.Single<NewGuideSystem>();

    const string cClosedSetting = "IsCloseNewGuide";
    const uint cChainLength = 10000;                       // a chain's steps have ids up to this one, which marks its end in the save
    const uint cNone = uint.MaxValue;
    /// <summary>A chain begins when the one before is over and such a room stands.</summary>
    static readonly ERoomType[] cChainRooms = [ERoomType.None, ERoomType.Research, ERoomType.Library];

    /// <summary>The mark in a save that a chain is over.</summary>
    public static bool IsEnd(uint guideID) => guideID % cChainLength == 0 && guideID / cChainLength is > 0 and var chain && chain <= cChainRooms.Length;

    readonly List<RecordNewUserGuide>[] mGuideLists = [[], [], []];
    bool mIsCloseNewGuide, mIsInGuideScene;
    uint mCurGuideID = cNone;
    uint mDwellerId, mTargetId;                            // who has to be carried where; 0 nobody
    uint mRestartedAt;                                     // a block of steps that already began anew

    public bool PropIsInGuideScene => mIsInGuideScene;
    public uint PropCurGuideID => mCurGuideID;
    public bool IsNewGuideOver() => mCurGuideID == cNone || mCurGuideID == cChainLength * cChainRooms.Length;

    public override void SysInitial()
    {
        base.SysInitial();
        mIsCloseNewGuide = App.Current.Prefs.Get(cClosedSetting, 0) == 1;
    }

    public override void AddAllEvents()
    {
        Listen(EventEnum.AllTextDataLoadFinish, _ => _InitGuideData());
        Listen(EventEnum.OnFinishRoomUpgrade,
            _ => { if (!mIsInGuideScene && mCurGuideID != cNone) HandleNewGuideGuide(MainDataManager.Instance.NewUserGuideID); });
    }

    public override void ClearSysData() { EndGuide(); (mCurGuideID, mIsSkillKnown) = (cNone, false); }

    void _InitGuideData()
    {
        foreach (var list in mGuideLists) list.Clear();
        foreach (var row in TableManager.sTableNewUserGuide.AllNewUserGuideRecord) if (row.GuideID > 0 && _Chain(row.GuideID) is { } list) list.Add(row);
    }

    /// <summary>The chain with this step or end mark.</summary>
    List<RecordNewUserGuide>? _Chain(uint guideID) => mGuideLists.ElementAtOrDefault((int)((Math.Max(1, guideID) - 1) / cChainLength));
    RecordNewUserGuide? _GetCurGuideRecord() => mCurGuideID == cNone ? null : _Chain(mCurGuideID)?.Find(row => row.GuideID == mCurGuideID);

    // ---- the switch of the login screen
    public bool IsNewGuideClosed() => mIsCloseNewGuide;
    public void SetCloseNewGuide(bool isClose)
    {
        mIsCloseNewGuide = isClose;
        App.Current.Prefs.Set(cClosedSetting, isClose ? 1 : 0);
    }

    // ---- from step to step
    /// <summary>Goes on where the save says; after a chain with the next one, as soon as its room stands.</summary>
    public void HandleNewGuideGuide(uint tarGuideData)
    {
        if (_Chain(tarGuideData) == null) return;
        uint chain = tarGuideData / cChainLength;
        bool isNext = tarGuideData % cChainLength == 0 && chain < cChainRooms.Length
            && (chain == 0 || MainSceneSystem.Instance.GetRoomsListByType(cChainRooms[chain])?.Exists(room => room.RoomLevel > 0) == true);
        uint target = isNext ? tarGuideData + 1 : tarGuideData;
        if (target > cChainLength && !IsEnd(target) && UIMorningSystem.Instance.IsTelling) return;
        if (target != mCurGuideID) _Excute(target);
    }

    /// <summary>Everything is stored before the step is shown: one that is done already leads to the next within the same call.</summary>
    void _Excute(uint guideID)
    {
        mCurGuideID = guideID;
        if (mIsCloseNewGuide || _GetCurGuideRecord() is not { } row) { EndGuide(); return; }
        mIsInGuideScene = true;
        if (_IsFoughtAlready(row) || _IsAboutNothing(row)) { _LeaveOut(guideID); return; }
        MainDataManager.Instance.SetNewUserGuideID(row.SaveStepID);
        TrackEventManager.Instance.TrackNewGuide(guideID);
        UINewUserGuideSystem.Instance.ShowGuideByID(guideID);
    }

    /// <summary>The game was closed between the victory and the way home: the steps that lead into that fight have nothing left to ask for.</summary>
    bool _IsFoughtAlready(RecordNewUserGuide row) => row.GuideID == row.SaveStepID && _Chain(row.GuideID)!.Exists(step =>
        step.SaveStepID == row.SaveStepID && (EUserGuideType)step.GuideType == eGuideType_Fight && uint.TryParse(step.GuideTypeParam, out uint map)
            && MainDataManager.Instance.GetExploreMapIdList().Contains(map));

    /// <param name="curGuideID">the step that was done; one that is no longer the current one changes nothing</param>
    public void NextStep(uint curGuideID)
    {
        if (!mIsInGuideScene || curGuideID != mCurGuideID) return;
        var chain = _Chain(curGuideID)!;
        int next = chain.FindIndex(row => row.GuideID == curGuideID) + 1;
        if (next < chain.Count) _Excute(chain[next].GuideID); else EndGuide();
    }

    /// <summary>The step that follows; nothing after the last of a chain.</summary>
    public RecordNewUserGuide? StepAfter(uint guideID) =>
        _Chain(guideID) is { } chain ? chain.ElementAtOrDefault(chain.FindIndex(row => row.GuideID == guideID) + 1) : null;
    /// <summary>The step after this one asks the player to carry them.</summary>
    public bool IsCarriedNext(uint guideID, uint role) => StepAfter(guideID) is { } next
        && (EUserGuideType)next.GuideType == eGuideType_3DUI_Drag && next.GuideTypeParam.StartsWith(role + "-", StringComparison.Ordinal);

    /// <summary>Leaves out the rest of this chain.</summary>
    public void SkipGuide()
    {
        if (_GetCurGuideRecord() != null) MainDataManager.Instance.SetNewUserGuideID(mCurGuideID = ((mCurGuideID - 1) / cChainLength + 1) * cChainLength);
        EndGuide();
    }

    public void EndGuide()
    {
        mIsInGuideScene = IsWaitingForSkill = false;
        (mDwellerId, mTargetId) = (0, 0);
        UINewUserGuideSystem.Instance.CloseUI();
    }

    // ---- when the player stands elsewhere than the step believes
    /// <summary>The steps since the last safe place begin anew; when that has not helped, they are left out.</summary>
    public void RestartBlock(uint guideID)
    {
        if (!mIsInGuideScene || guideID != mCurGuideID || _GetCurGuideRecord() is not { } row) return;
        if (row.SaveStepID >= guideID || row.SaveStepID == mRestartedAt) { SkipBlock(guideID); return; }
        mRestartedAt = row.SaveStepID;
        BeginBlock();
    }
    /// <summary>Goes back to the last safe place.</summary>
    public void BeginBlock()
    {
        if (_GetCurGuideRecord() is not { } row) return;
        _CloseScreens();
        _Excute(row.SaveStepID);
    }

    /// <summary>Something new begins: a safe place, but not where only work is waited for that may have been left out. The first chain's last words are for everybody.</summary>
    static bool _IsBeginning(RecordNewUserGuide row) => row.SaveStepID == row.GuideID && !UINewUserGuideSystem.IsWait(row) || row.SaveStepID == cChainLength;
    static bool _IsTalk(RecordNewUserGuide row) => (EUserGuideType)row.GuideType == eGuideType_NPC_Dialog;

    /// <summary>Leaves out the steps up to the next beginning. What is free to finish is finished instead, and leads on by itself.</summary>
    public void SkipBlock(uint guideID)
    {
        if (!mIsInGuideScene || guideID != mCurGuideID || UINewUserGuideSystem.Instance.EndWait()) return;
        _LeaveOut(guideID);
    }
    void _LeaveOut(uint guideID)
    {
        _CloseScreens();
        if (_Chain(guideID)!.SkipWhile(row => row.GuideID != guideID).Skip(1).FirstOrDefault(_IsBeginning) is { } next) _Excute(next.GuideID);
        else SkipGuide();
    }

    /// <summary>Something begins, or is spoken of, that can't be done: what should have come before it was left out.</summary>
    bool _IsAboutNothing(RecordNewUserGuide row)
    {
        if (!_IsTalk(row) && !_IsBeginning(row)) return false;
        var steps = _Chain(row.GuideID)!.SkipWhile(step => step != row).Skip(_IsTalk(row) ? 1 : 0);
        return steps.TakeWhile((step, i) => i == 0 || !_IsTalk(step) && !_IsBeginning(step)).Any(UINewUserGuideSystem.IsOutOfReach);
    }

    static void _CloseScreens()
    {
        UIConstrctListSystem.Instance.CancelBuild();
        MainSceneSystem.Instance.GetCurHomeScene()?.SetCurSelectedRoom(null);
        UIManagerSystem.Instance.ShowShip();
    }

    /// <summary>The player is on board again, or has heard the news of the night. A fight that was asked for and not won is asked for again.</summary>
    public void OnEnterHome()
    {
        if (!mIsInGuideScene) HandleNewGuideGuide(MainDataManager.Instance.NewUserGuideID);
        else if (_IsStep(eGuideType_Fight)) _Excute(MainDataManager.Instance.NewUserGuideID);
    }

    // ---- what a running step allows
    bool _IsStep(EUserGuideType type) => mIsInGuideScene && (EUserGuideType?)_GetCurGuideRecord()?.GuideType == type;
    bool _IsDragStep => _IsStep(eGuideType_2DUI_Drag) || _IsStep(eGuideType_3DUI_Drag);

    public bool IsCanClickBtn() => !_IsDragStep;

    /// <param name="targetid">a place counted from 1, or a room</param>
    public void SetDragDwellerInfo(uint roleid, uint targetid) { if (mIsInGuideScene) (mDwellerId, mTargetId) = (roleid, targetid); }
    public bool IsCanDragDweller(uint roleid) => _IsDragStep && roleid == mDwellerId || _RoomToFill != null;
    public bool IsCanReleaseDweller(uint targetid) => _IsDragStep && targetid == mTargetId || _RoomToFill?.PropTempID == targetid;
    /// <summary>Somebody on the ship may be carried to where the guide points.</summary>
    public bool IsCarryStep => _IsDragStep || _RoomToFill != null;
    Room? _RoomToFill => mIsInGuideScene ? UINewUserGuideSystem.Instance.RoomToFill : null;
    public void DragDwellerFinish()
    {
        if (!mIsInGuideScene) return;
        (mDwellerId, mTargetId) = (0, 0);
        if (IsCarryStep) NextStep(mCurGuideID);
    }

    // ---- fights
    bool _IsFirstFight => _FightMap is 101 or 102 or 103;
    uint _FightMap => _IsStep(eGuideType_Fight) && uint.TryParse(_GetCurGuideRecord()!.GuideTypeParam, out uint map) ? map : 0;

    public void OnExploreMapFinish(uint mapId) { if (_FightMap == mapId) NextStep(mCurGuideID); }

    // The first skill is the player's own: it is loaded early, and the fight waits for the click.
    bool mIsSkillKnown;
    public bool IsWaitingForSkill { get; private set; }
    public void PrepareFirstSkill(FighterActor fighter)
    {
        if (_IsFirstFight && !mIsSkillKnown) fighter.AddAngerValue(fighter.PropAttrContainer.GetAttrFloatValue(EAttribute.MaxAnger) * 0.75f);
    }

    /// <summary>Points at the button of a skill that can be used now; in the first fights only.</summary>
    public void ShowGuideForAngerSkill(Node obj)
    {
        if (!_IsFirstFight) return;
        UINewUserGuideSystem.Instance.ShowArrowForFightSkill(obj);
        IsWaitingForSkill = !mIsSkillKnown;
    }
    public void HideGuideForAngerSkill()
    {
        if (_IsFirstFight) UINewUserGuideSystem.Instance.HideArrowForFightSkill();
        if (IsWaitingForSkill) (mIsSkillKnown, IsWaitingForSkill) = (true, false);
    }
}
