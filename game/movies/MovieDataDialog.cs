/*
 * Shows a speech bubble over one speaker for a set time. StartClip notes the time, finds the
 * speaker and may add an effect; UpdateClip tells when the time is up, and EndClip hides the
 * bubble. The speaker is either a role made for the movie or a fighter of the scene, and with
 * nobody found the clip still runs its time.
 */
namespace Orvelund.Game;

/// <summary>Somebody says something.</summary>
public sealed class MovieDataDialog : MovieDataBase
{
    const int cDefaultTime = 2000;
    uint mShowPopTimePos;                                  // milliseconds
    Character? mCurShowPopChar;
    MovieShowRole? mCurMovieShowRole;

    public override void StartClip()
    {
        base.StartClip();
        mShowPopTimePos = TimeSystem.sGetTimeElapsed();
        DealTargetShowPop(mRecordMovie.DialogRoleID);
        mCurMovieShowRole?.ShowChatPop(mRecordMovie.DialogMsg);
        mCurShowPopChar?.ShowChatPop(mRecordMovie.DialogMsg);
        // The scene's GreatStray goes before the speaking fighter. If a movie role speaks and
        // there is no GreatStray, no effect is made.
        if (mRecordMovie.EffectID != 0 && (MainSceneSystem.Instance.GetCurFightScene()?.GreatStray ?? mCurShowPopChar) is { } about)
            EffectSystem.Instance.CreateMountEffect(mRecordMovie.EffectID, about);
    }

    /// <summary>
    /// A DialogTime of 0 in the table means the default of 2000 milliseconds.
    /// </summary>
    public override bool UpdateClip() =>
        TimeSystem.sGetTimeElapsed() - mShowPopTimePos > (mRecordMovie.DialogTime == 0 ? cDefaultTime : mRecordMovie.DialogTime);

    public override void EndClip()
    {
        base.EndClip();
        // At most one of the two is set. Both are cleared below because DealTargetShowPop does not
        // touch the field it has no use for, and a second start could otherwise bring back an old
        // speaker.
        mCurMovieShowRole?.HideChatPop();
        mCurShowPopChar?.HideChatPop();
        (mCurMovieShowRole, mCurShowPopChar) = (null, null);
    }

    /// <param name="who">0 our foremost fighter, 1 to 9 an enemy from the left, above it a role</param>
    void DealTargetShowPop(uint who)
    {
        var scene = MainSceneSystem.Instance.GetCurFightScene();
        if (who == 0) mCurShowPopChar = scene?.SimpleMainTeam?.GetAllFighterByPosX().LastOrDefault();
        else if (who < 10)
        {
            var enemies = scene?.SimpleEnemyTeam?.GetAllFighterByPosX() ?? [];
            // A number beyond the last enemy means the last one: 5 with three enemies gives index
            // 2. An empty team leaves nobody to speak.
            if (enemies.Count > 0) mCurShowPopChar = enemies[(int)Math.Min(who, enemies.Count) - 1];
        }
        else if ((mCurMovieShowRole = MovieSystem.Instance.GetMovieShowRole(who)) == null) mCurShowPopChar = scene?.GetCharacterByRoleID(who);
    }
}
