using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Shows a video on a camera of its own in place of the main one. It stands in a scene above both; whoever plays one calls
/// <see cref="ShowMovieGameObjActive"/> too, and hands over handlers that lead back, such as <see cref="LogoMovieFinished"/>.
/// </summary>
public sealed class VideoPlayerMono : Holder
{
    const uint cGrace = 300;                               // milliseconds after the end until nobody waits any longer

    public Node mMainCamera = null!, mMovieCamera = null!;
    uint mCurTimeOutID;

    protected override void OnCreate() => ShowMovieGameObjActive(false);

    public void ShowMovieGameObjActive(bool show) => (mMainCamera.Active, mMovieCamera.Active) = (!show, show);
    public void BeginGame() => ShowMovieGameObjActive(false);

    /// <param name="path">a packed video or a file; nothing for the one that the player already has</param>
    public VideoPlayer PlayMovieByPath(string path, Action<VideoPlayer> finish, Action<VideoPlayer, string> error)
    {
        var player = Node.Find<VideoPlayer>(inactive: true) ?? new Node("VideoPlayer", Node).Add<VideoPlayer>(added => added.PlayOnAwake = false);
        player.TargetCamera ??= mMovieCamera.Get<Camera>();
        (player.PlayOnAwake, player.WaitForFirstFrame) = (false, false);
        player.EndReached += finish;
        player.ErrorReceived += error;
        if (path != "") player.Load(path);
        player.Play();
        LoggerHelper.Warning($"播放视频： {player.Length}");
        _ForgetTimeOut();                                  // that of an earlier video would hide this one
        mCurTimeOutID = TimerManager.AddTimer((uint)(player.Length * 1000) + cGrace, 0, OnVideoTimeOut);
        return player;
    }
    void _ForgetTimeOut()
    {
        if (mCurTimeOutID != 0) TimerManager.DelTimer(mCurTimeOutID);
        mCurTimeOutID = 0;
    }
    protected override void OnDestroy() => _ForgetTimeOut();

    public void LogoMovieFinished(VideoPlayer player)
    {
        Log.Info("闪屏动画结束");
        ShowMovieGameObjActive(false);
        _ForgetTimeOut();
    }
    public void LogoMovieErrorReceived(VideoPlayer player, string message)
    {
        Log.Info("闪屏动画出错");
        ShowMovieGameObjActive(false);
    }
    public void OnVideoTimeOut()
    {
        Log.Info("动画超时");
        ShowMovieGameObjActive(false);
        mCurTimeOutID = 0;
    }
}
