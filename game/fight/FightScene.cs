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

    public FightTeamData? MainTeam { get; private set; }                 // drowned rooms
    public SimpleFightTeamData? SimpleMainTeam { get; private set; }     // on a stage
    public SimpleFightTeamData? SimpleEnemyTeam { get; private set; }

    /// <summary>Whom the player leads, whatever kind of fight it is: one skill button for each, in this order.</summary>
    public List<FighterActor> GetSelfFighters() => SimpleMainTeam?.GetAllFighterByPosX() ?? MainTeam?.GetAllFighter() ?? [];

    /// <summary>The way out of the drowned rooms has been found. Leaving now is a victory.</summary>
    public bool IsFightSucess { get; set; }
    public EFightResult Result { get; private set; }

    /// <summary>The player leaves, by the exit question or after the way out was found: opens the screen of the result, once.</summary>
    public void LeaveFight() { }

    public Node? GetMovieTrans(int index) => App.Current.Scene.Find<MoviePosConfigMono>()?.MoviePosTrans.ElementAtOrDefault(index);
}
