/*
 * Counts finished requests through a callback of its own that it hooks into each request added, so
 * that DoneCount follows the downloads as they report.
 */
namespace Orvelund.Game;

public delegate void DLoadReqListDoneCallBack(CLoadReqList list);

/// <summary>The files of one update, and how many of them are there.</summary>
public sealed class CLoadReqList(DLoadReqListDoneCallBack? allDone = null)
{
    readonly List<CLoadReq> mList = [];

    public int DoneCount { get; private set; }
    public int TotalReqCount => mList.Count;
    /// <summary>
    /// An empty list is done at once, as 0 &gt;= 0.
    /// </summary>
    public bool IsAllDone => DoneCount >= TotalReqCount;
    public bool IsHasError => mList.Exists(static req => req.ReqError != ELoadReqError.None);
    public IReadOnlyList<CLoadReq> GetAllLoadReq() => mList;

    public void AddLoadRequest(CLoadReq req)
    {
        // Goes in front, so that DoneCount is already right when the request's other callbacks
        // run.
        req.SetTheFirstCallBack(LoadReqDoneCallBack);
        mList.Add(req);
        UpdateDoneCnt();
    }
    public void LoadReqDoneCallBack(CLoadReq req) => UpdateDoneCnt();
    /// <summary>
    /// Counts anew instead of adding one, so a request that fails and later succeeds counts once.
    /// </summary>
    public void UpdateDoneCnt() => DoneCount = mList.Count(static req => req.IsDownloadOK);
    public void CheckAllDone() { if (IsAllDone) allDone?.Invoke(this); }
}
