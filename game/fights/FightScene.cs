using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The scene of every fight. On a stage two sides meet at once; in drowned rooms the team goes from room to room.
/// Screens start one with <c>MainSceneSystem.Instance.GotoScene(map)</c> and find it with <c>GetCurFightScene()</c>.
/// </summary>
public sealed partial class FightScene : SceneBase
{
    public FightScene() => mSceneType = ESceneType.Fight;

    /// <summary>On a stage, not in drowned rooms.</summary>
    public bool IsSimpleFight => mCurSceneRecord?.MapType == (uint)EMapType.FightMapSimple;

    public FightTeam? SelfTeam => (FightTeam?)SimpleMainTeam ?? MainTeam;

    /// <summary>Whom the player leads, whatever kind of fight it is: one skill button for each, in this order.</summary>
    public List<FighterActor> GetSelfFighters() => SelfTeam is { } team ? [.. team.GetAllFighter().OrderBy(static member => member.PropNodePosOffset.X)] : [];

    /// <summary>Won: nobody is left to fight, or the way out of drowned rooms is found. From this moment on the ship owns what there was to gain.</summary>
    public bool IsFightSucess
    {
        get;
        set
        {
            if (value && !field) Awards = FightAward.Bring(mCurSceneRecord!, mFinds);
            field = value;
        }
    }
    public List<FightAward> Awards { get; private set; } = [];

    readonly List<ItemReward> mFinds = [];
    /// <summary>The team has found something on the way. It counts with the victory, or at once after it.</summary>
    public void AddFind(ItemReward found)
    {
        if (IsFightSucess) FightAward.Add(Awards, found); else ItemManager.AddItemRewardMerge(mFinds, new(found.itemId, found.num));
    }

    /// <summary>Decided once. The screen of the result may follow some seconds later.</summary>
    public EFightResult Result { get; private set; }
    public bool IsGivenUp { get; private set; }                          // the player has turned back
    /// <summary>Somebody was ready for the power skill, and the player has never used one in this fight.</summary>
    public bool IsPowerWasted => GetAllCharacters().OfType<FighterActor>().Where(static one => one.IsSelfMainRole).ToArray() is var team
        && Array.Exists(team, static one => one.IsPowerFull()) && !Array.Exists(team, static one => one.HasUsedPower);
    /// <summary>Less than a tenth of the strays' health is left, all of them together.</summary>
    public bool IsNearlyWon => SimpleEnemyTeam is { } strays
        && strays.SavedAllMembers.Sum(static stray => stray.GetHpPercent() * _MostHp(stray)) < 0.1f * strays.SavedAllMembers.Sum(_MostHp);
    static float _MostHp(FighterActor one) => one.PropAttrContainer.GetAttrFloatValue(EAttribute.MaxHp);
    bool _Decide(EFightResult result)
    {
        if (Result != EFightResult.None) return false;
        Result = result;
        if (result == EFightResult.Victory) IsFightSucess = true;
        UIMainFightSystem.Instance.EndFightShow();
        return true;
    }

    public override void DoStarting()
    {
        mSteps = new(App.Current.Clock);                   // however long it has loaded
        base.DoStarting();
        GameViewSystem.Instance.SwitchToNoView();
        if (mSceneCfgData == null) MainSceneSystem.Instance.LeaveBrokenScene();
        else if (IsSimpleFight) _StartLoadSceneData_Simple();
        else _Run(_StartLoadSceneData_Explore());
    }

    /// <summary>The player leaves, by the exit question or after the way out was found: opens the screen of the result, once.</summary>
    public void LeaveFight()
    {
        if (!_Decide(IsFightSucess ? EFightResult.Victory : EFightResult.Defeat)) return;
        IsGivenUp = Result == EFightResult.Defeat;
        SavedRoleHp();
        foreach (var one in GetAllCharacters()) if (!one.IsDead()) one.ChangeState(ECharacterState.Idle);
        _ShowResult();
    }
    void _ShowResult()
    {
        UIMainFightSystem.Instance.CloseUI();
        foreach (var one in GetAllCharacters()) one.GetAvatarObj.GetCharacterHeadUI()?._DestroyAllLabelHp(); // the last numbers would hang before the result
        if (Result == EFightResult.Victory) UIFightClearingSystem.Instance.OpenUI(); else UIFightDefeatSystem.Instance.OpenUI();
    }

    /// <summary>Fights on a stage wear the team out; what happens in drowned rooms stays there.</summary>
    public void SavedRoleHp() { foreach (var fighter in SimpleMainTeam?.SavedAllMembers ?? []) fighter.SaveRoleCurHp(); }

    // ---- time: a fight goes on in even steps, so that who wins is no matter of pictures a second
    EvenSteps mSteps = new(App.Current.Clock);
    Action? mFightOn;
    readonly Routines mCourse = new(App.Current.Clock);
    /// <summary>What happens one after the other. It ends with the scene.</summary>
    Routine _Run(IEnumerator<Wait> steps) => mCourse.Start(steps, mSceneCfgData);

    const double cSaveTime = 1;                            // seconds
    double mNextSave;
    /// <summary>Saves the wounds every second, so that closing the window heals nobody.</summary>
    public override void SceneUpdate()
    {
        _ShowAhead(0);
        _ShowAhead(mSteps.Run(mFightOn ??= _FightOn));
        if (Result != EFightResult.None || App.Current.Clock.RealNow < mNextSave) return;
        mNextSave = App.Current.Clock.RealNow + cSaveTime;
        SavedRoleHp();
    }

    void _FightOn()
    {
        TimerManager.TickUpdate();
        base.SceneUpdate();
        MovieSystem.Instance.Guard(static movies => ((MovieSystem)movies).Run());
        mCourse.Step();
        EffectSystem.Instance.Guard(static effects => ((EffectSystem)effects).Run());
    }
    /// <summary>A picture lies between two steps: whoever runs and whatever flies is seen where it will be by then, or it would seem to tremble.</summary>
    void _ShowAhead(float seconds)
    {
        foreach (var one in GetAllCharacters()) one.ShowAhead(seconds);
        MovieSystem.Instance.ShowAhead(seconds);
        EffectSystem.Instance.ShowAhead(seconds);
    }

    public override void FinalizeScene()
    {
        GameViewSystem.Instance.SwitchToNoView();
        base.FinalizeScene();
        UIMainFightSystem.Instance.CloseUI();
        ConstructionSystem.Instance.ReleaseAllData();
    }

    // ---- who fights
    public bool IsTeamTired { get; private set; }                        // somebody set out without a good rest
    /// <summary>The chosen team, as it left the ship.</summary>
    void _LoadSelfTeam(Action<FighterActor> join)
    {
        foreach (var roleID in MainDataManager.Instance.GetFightRoleData())
        {
            if (MainDataManager.Instance.GetRoleDataByID(roleID) is not { } saved) { LoggerHelper.Error("出战角色数据有错误！"); continue; }
            var fighter = RoleFactory.CreateFighterActor();
            fighter.InitDBSaveData(saved);
            fighter.InitFighterRoleData(roleID, true);
            AddNewCharacter(fighter);
            IsTeamTired |= fighter.IsTired;
            join(fighter);
        }
    }

    /// <summary>One stray; nothing for a number that nobody has.</summary>
    internal FighterActor? CreateEnemy(uint roleID)
    {
        if (TableHelper.GetRoleInfoRecord(roleID) == null) { LoggerHelper.Error($"敌方角色不存在： {roleID}"); return null; }
        var fighter = RoleFactory.CreateFighterActor();
        fighter.InitFighterRoleData(roleID, false);
        AddNewCharacter(fighter);
        return fighter;
    }
}
