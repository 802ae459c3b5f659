using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays the short scenes before and after a fight: people walk in and talk. Nobody can touch anything meanwhile.</summary>
public class MovieSystem : GameSystemBase
{
    public static MovieSystem Instance => App.Current.Single<MovieSystem>();

    uint mCurShowMovieID;
    readonly List<MovieDataBase> mCurShowMovieList = [];
    readonly Dictionary<uint, MovieShowRole> mMovieShowRoleDic = [];
    Action? mMovieFinishCb;
    int mCurShowIndex = -1;

    public bool IsPlaying => mCurShowMovieID != 0;

    /// <param name="finish">is always called, also for a movie that does not exist</param>
    public void StartShowMovie(uint movieId, Action? finish)
    {
        if (TableHelper.GetMovieScriptList(movieId) is not { Count: > 0 } rows) { finish?.Invoke(); return; }
        foreach (var row in rows)
        {
            MovieDataBase? clip = (EMovieType)row.MovieType switch
            {
                EMovieType.RoleMove => new MovieDataRoleMove(),
                EMovieType.Dialog => new MovieDataDialog(),
                _ => null
            };
            if (clip == null) continue;
            clip.InitMovieClip(row);
            mCurShowMovieList.Add(clip);
        }
        (mMovieFinishCb, mCurShowMovieID) = (finish, movieId);
        UIFloatTextSystem.Instance.OpenCannotTouch();
        PlayNextMovieClip();
    }

    /// <summary>A fight takes it along in its own steps.</summary>
    public override void SysUpdate() { if (!MainSceneSystem.Instance.IsInFightScene()) Run(); }
    public void Run()
    {
        if (mCurShowMovieID == 0 || !mCurShowMovieList[mCurShowIndex].UpdateClip()) return;
        mCurShowMovieList[mCurShowIndex].EndClip();
        PlayNextMovieClip();
    }

    public void ShowAhead(float seconds) { foreach (var role in mMovieShowRoleDic.Values) role.ShowAhead(seconds); }

    /// <summary>Ends the movie now, so that whatever waits for its end begins.</summary>
    public void SkipMovie()
    {
        if (mCurShowMovieID == 0) return;
        mCurShowMovieList[mCurShowIndex].EndClip();
        EndShowMovie();
    }

    void PlayNextMovieClip()
    {
        if (++mCurShowIndex < mCurShowMovieList.Count) mCurShowMovieList[mCurShowIndex].StartClip(); else EndShowMovie();
    }

    void EndShowMovie()
    {
        (mCurShowMovieID, mCurShowIndex) = (0, -1);
        mCurShowMovieList.Clear();
        foreach (var role in mMovieShowRoleDic.Values) role.ClearObjData();
        mMovieShowRoleDic.Clear();
        UIFloatTextSystem.Instance.CloseCannotTouch();
        var finish = mMovieFinishCb;
        mMovieFinishCb = null;
        finish?.Invoke();
    }

    public MovieShowRole? GetMovieShowRole(uint roleId) => mMovieShowRoleDic.GetValueOrDefault(roleId);

    /// <summary>A role keeps its place when it moves again.</summary>
    public MovieShowRole CreateMovieShowRole(uint roleId, Vector3 startPos, float startYAngle, Action moveFinish)
    {
        if (!mMovieShowRoleDic.TryGetValue(roleId, out var role))
        {
            mMovieShowRoleDic[roleId] = role = RoleFactory.CreateMovieShowRole();
            role.InitMovieShowRole(roleId);
            role.PropPosition = startPos;
            role.SetRotYImm(startYAngle);
        }
        role.MovieFinishCb += moveFinish;
        return role;
    }
}
