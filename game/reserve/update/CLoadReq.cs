using Orvelund.Engine;

namespace Orvelund.Game;

public enum ELoadReqState { None, WebInQueue, WebDownloading, WebDownLoadError, UserCancel, DownloadOK }
public enum ELoadReqError { None, NotFound, DownloadError, OutOfTime, UserCancel }
public delegate void DLoadReqDoneCallBack(CLoadReq loadReq);

/// <summary>One file to fetch: under which name the lists know it, from where, and where it shall lie.</summary>
public sealed class CLoadReq(string subPath = "", string urlPath = "", string cachePath = "", params DLoadReqDoneCallBack[] callbacks)
{
    readonly List<DLoadReqDoneCallBack> mCallbacks = [.. callbacks];

    public string ReqSubPath { get; } = subPath;
    public string ReqUrlPath { get; } = urlPath;
    public string ReqCachePath { get; } = cachePath;
    /// <summary>The mark that its content must have; without one anything will do.</summary>
    public string? ReqMd5 { get; init; }

    public double BeginTime { get; internal set; }         // seconds of the game
    public ELoadReqState ReqState { get; set; }
    public ELoadReqError ReqError { get; internal set; }
    public bool IsDownloadOK => ReqState == ELoadReqState.DownloadOK;
    /// <summary>The request while the file is on its way; else nothing.</summary>
    public Request? GetWebReq { get; private set; }

    public void StartDownload() => GetWebReq = App.Current.Web.Get(ReqUrlPath);
    public void FinishDownLoad()
    {
        CallBack();
        GetWebReq?.Cancel();
        GetWebReq = null;
    }
    public void CallBack() { foreach (var callback in mCallbacks.ToArray()) callback(this); }
    public void AddCallBack(DLoadReqDoneCallBack callback) => mCallbacks.Add(callback);
    public void SetTheFirstCallBack(DLoadReqDoneCallBack callback) => mCallbacks.Insert(0, callback);
}
