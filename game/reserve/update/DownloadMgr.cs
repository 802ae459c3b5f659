/*
 * Requests wait in a queue, move to the running list when a slot is free, and leave it once their
 * state is no longer WebDownloading. UpdateAllList drives this and has to be called again and
 * again. It settles what has ended before it starts anything new, so a freed slot is filled in the
 * same call.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Fetches files, two at a time. A file that is not what the list promised never reaches its place.</summary>
public sealed class DownloadMgr
{
    public const int cDOWNLOAD_REQ_COUNT = 2;
    public const double cMAX_DOWNLOAD_CONNECT_TIME = 60;   // seconds without a byte

    readonly Queue<CLoadReq> mNeedDownloadReqList = [];
    readonly List<CLoadReq> mDownloadingReqList = [];

    public bool _IsDownloadingReqFull() => mDownloadingReqList.Count >= cDOWNLOAD_REQ_COUNT;

    /// <summary>
    /// Also the way back for a failed request: its state and error are reset, so it runs like a new
    /// one.
    /// </summary>
    public void AddLoadReq(CLoadReq? req)
    {
        if (req == null) return;
        (req.ReqState, req.ReqError) = (ELoadReqState.WebInQueue, ELoadReqError.None);
        mNeedDownloadReqList.Enqueue(req);
    }
    public void AddLoadReqList(CLoadReqList list) { foreach (var req in list.GetAllLoadReq()) AddLoadReq(req); }

    public void UpdateAllList() { _UpdateReqState(); _ScheduleLoadReq(); }

    public void _ScheduleLoadReq()
    {
        while (!_IsDownloadingReqFull() && mNeedDownloadReqList.TryDequeue(out var req))
        {
            (req.ReqState, req.BeginTime) = (ELoadReqState.WebDownloading, App.Current.Clock.Now);
            req.StartDownload();
            mDownloadingReqList.Add(req);
        }
    }

    public void _UpdateReqState()
    {
        for (int i = 0; i < mDownloadingReqList.Count; i++)
        {
            var (req, web) = (mDownloadingReqList[i], mDownloadingReqList[i].GetWebReq!);
            // The order decides: a cancel goes before an error, an error before Done. The time
            // limit applies only while nothing has been received.
            if (req.ReqState == ELoadReqState.UserCancel) _Fail(req, ELoadReqError.UserCancel);
            else if (web.Error != "") _Fail(req, web.Error.StartsWith("404") ? ELoadReqError.NotFound : ELoadReqError.DownloadError, web.Error);
            else if (web.Done) _Take(req, web.Content);
            else if (web.Received == 0 && App.Current.Clock.Now - req.BeginTime > cMAX_DOWNLOAD_CONNECT_TIME) _Fail(req, ELoadReqError.OutOfTime);
        }
        // Taken out after the loop, since removing inside it would shift the indexes.
        mDownloadingReqList.RemoveAll(static req => req.ReqState != ELoadReqState.WebDownloading);
    }

    static void _Take(CLoadReq req, byte[] data)
    {
        if (req.ReqMd5 != null && !VersionText.Mark(data).Equals(req.ReqMd5, StringComparison.OrdinalIgnoreCase))
        {
            _Fail(req, ELoadReqError.DownloadError, "MD5");
            return;
        }
        try { ResourcePath.sCacheLocalFile(req.ReqCachePath, data); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _Fail(req, ELoadReqError.DownloadError, e.Message);
            if (File.Exists(req.ReqCachePath)) File.Delete(req.ReqCachePath);            // a full disk needs the room of the half
            return;
        }
        // Must be set before FinishDownLoad, whose callbacks read IsDownloadOK.
        req.ReqState = ELoadReqState.DownloadOK;
        req.FinishDownLoad();
    }

    static void _Fail(CLoadReq req, ELoadReqError error, string reason = "")
    {
        req.ReqError = error;
        // A cancelled request keeps UserCancel, so sMsgCallBack_TryAgain, which looks for
        // WebDownLoadError, passes it over.
        if (error != ELoadReqError.UserCancel) req.ReqState = ELoadReqState.WebDownLoadError;
        req.FinishDownLoad();
        LoggerHelper.Error($"下载服务器资源失败： {req.ReqUrlPath} {reason}");
        // When two downloads fail together, the second question is dropped while the first is
        // open; trying again queues both.
        UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eDownLoadFail, ServerConfigSystem.sMsgCallBack_TryAgain,
            ServerConfigSystem.sMsgCallBack_DisConnect_Confirm);
    }

    public void ClearAllList()
    {
        // FinishDownLoad is not called here, so the callbacks of dropped requests do not run.
        foreach (var req in mDownloadingReqList) req.GetWebReq?.Cancel();
        mDownloadingReqList.Clear();
        mNeedDownloadReqList.Clear();
    }
}
