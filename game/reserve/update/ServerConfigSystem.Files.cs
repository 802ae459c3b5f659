using System.Text;
using Orvelund.Engine;
using static Orvelund.Game.eVersionDataState;

namespace Orvelund.Game;

// From the lists of files to the files. The player's own list tells what each file shall be and how far it has come, so an update goes on where it stopped.
partial class ServerConfigSystem
{
    const string cVersionTxt = ResourcePath.strBaseResPath_TextData_Version;
    const uint cBigPack = 2000;                            // kilobytes

    readonly Dictionary<string, VersionDataStruct> mSelfResourcesDic = [];
    readonly Dictionary<string, (string Md5, int Size)> mDownLoadResourcesDic = [];
    CLoadReqList mloadReqList = new();

    /// <summary>Kilobytes of all that has to come down.</summary>
    public uint DownloadFileSize { get; private set; }

    static string _Own(string name) => ResourcePath.sGetLocalCacheCachePath() + name;
    static string _New(string name) => Path.Combine(ResourcePath.sUpdate().Folder, name);

    /// <summary>
    /// The list of what is there, and over it the one of an update that did not end:
    /// it gathers with the files and takes its place with them.
    /// </summary>
    public void _LoadLocalVersion()
    {
        mSelfResourcesDic.Clear();
        foreach (var list in (string[])[_Own(cVersionTxt), _New(cVersionTxt)])
            if (File.Exists(list))
                foreach (var line in VersionText.Lines(File.ReadAllText(list), 4))
                    mSelfResourcesDic[line[0]] = new(line[0], line[1], line[2], (eVersionDataState)ConvertTools.StrToInt(line[3]));
        _Begin(_VersionIE());
    }

    IEnumerator<Wait> _VersionIE()
    {
        yield return CGameRoot.Instance.StartRoutineSys(ResourceSystem.Instance.LoadTextDataVersionTxt());       // what came with the game need not come again
        for (var step = _Fetch(cVersionTxt, _ReadVersion); step.MoveNext();) yield return step.Current;
    }

    void _ReadVersion(byte[] file)
    {
        mDownLoadResourcesDic.Clear();
        foreach (var line in VersionText.Lines(Encoding.UTF8.GetString(file), 3)) mDownLoadResourcesDic[line[0]] = (line[1], ConvertTools.StrToInt(line[2]));
        if (mDownLoadResourcesDic.Count == 0) throw new InvalidDataException("the list names no file");      // else every update of before would go
        _ParseNeedDownloadFileList();
    }

    public void _ParseNeedDownloadFileList()
    {
        (DownloadFileSize, mloadReqList) = (0, new());
        foreach (var (name, (md5, size)) in mDownLoadResourcesDic)
        {
            bool isHere = ResourceSystem.FileInCache(_Own(name)) || ResourceSystem.FileInCache(_New(name));
            if (!mSelfResourcesDic.TryGetValue(name, out var own)) mSelfResourcesDic[name] = own = new(name, "", size.ToString());
            if (!isHere && ResourceSystem.Instance.FileHasPackIn(name, md5)) (own.mMd5Str, own.mState) = (md5, eVerState_UnPackOK); // it came with the game
            else if (!isHere || own.mMd5Str != md5 || own.mState == eVerState_Delete) (own.mMd5Str, own.mState) = (md5, eVerState_None);
        }
        RemoveLocalRes(true);
        _WriteVersionTxt();
        foreach (var file in mSelfResourcesDic.Values.Where(file => file.mState == eVerState_None))
        {
            _ForgetNew(file.mNameStr);
            mloadReqList.AddLoadRequest(new(file.mNameStr, _Address(file.mNameStr), _New(file.mNameStr), _LoadReqDoneCallBack) { ReqMd5 = file.mMd5Str });
            DownloadFileSize += ConvertTools.StrToUint(file.mSizeStr);
        }
        if (DownloadFileSize < cBigPack || !App.Current.Host.IsMetered) StartDownLoadAllRes();
        else
            UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eDownBigPack, sMsgCallBack_DLBigPack_OK,
                sMsgCallBack_DLBigPack_Cancel, DownloadFileSize / 1000 + " MB");
    }

    /// <summary>Files that the server no longer names go together with the coming of the new ones.</summary>
    public void RemoveLocalRes(bool needRemove)
    {
        if (!needRemove) return;
        foreach (var file in mSelfResourcesDic.Values.Where(file => !mDownLoadResourcesDic.ContainsKey(file.mNameStr)))
        {
            file.mState = eVerState_Delete;
            _ForgetNew(file.mNameStr);
        }
    }
    /// <summary>The file, and what came out of it when it was a pack. Neighbours that the server still names are not meant.</summary>
    IEnumerable<string> _Remains(string name) => name.Contains(ResourcePath.strManifestName) || !Path.HasExtension(name) ? [name]
        : [name, .. from ending in sRemains let other = Path.ChangeExtension(name, ending) where !mDownLoadResourcesDic.ContainsKey(other) select other];
    static readonly string[] sRemains = [".ab", ".tk"];
    void _ForgetNew(string name)
    {
        foreach (var path in _Remains(name).Select(_New)) if (File.Exists(path)) File.Delete(path); else if (Directory.Exists(path)) Directory.Delete(path);
    }

    public void _WriteVersionTxt()
    {
        // a full disk: the next update only fetches more than it needs
        try { _Write(ResourcePath.sUpdate().Folder, _List()); } catch (IOException e) { LoggerHelper.Except(e); }
    }
    string _List() => string.Concat(mSelfResourcesDic.Values.Select(file => $"{file.mNameStr}#{file.mMd5Str}#{file.mSizeStr}#{(int)file.mState}\n"));
    /// <summary>Writes the list, so that the file is either whole or as it was.</summary>
    static void _Write(string folder, string list)
    {
        var path = Path.Combine(folder, cVersionTxt);
        ResourcePath.sCacheLocalFile(path + ".new", Encoding.UTF8.GetBytes(list));
        File.Move(path + ".new", path, overwrite: true);
    }
    public void _ChangeVerionTxtState(string path, eVersionDataState verState)
    {
        if (!mSelfResourcesDic.TryGetValue(path, out var file)) { LoggerHelper.Info("切换version状态错误"); return; }
        file.mState = verState;
        _WriteVersionTxt();
    }

    // ---- they come
    public void StartDownLoadAllRes() => _Begin(_DLNeedResIE());

    IEnumerator<Wait> _DLNeedResIE()
    {
        DownloadSystem.Instance.AddLoadRequestList(mloadReqList);
        while (!mloadReqList.IsAllDone)
        {
            EventDispatcher.TriggerEvent(EventEnum.DownloadOneFileFinish, mloadReqList.DoneCount, mloadReqList.TotalReqCount);
            yield return default;
        }
        var packs = mSelfResourcesDic.Values.Where(file => file.mState == eVerState_DownLoad).Select(file => file.mNameStr);
        DownloadSystem.Instance.UnpackFileList(ResourcePath.sUpdate().Folder, packs, _UnpackFileInPackCB, _UnpackFileOkCB, _UnpackListOkCB);
    }

    public void _LoadReqDoneCallBack(CLoadReq loadReq)
    {
        if (!mSelfResourcesDic.ContainsKey(loadReq.ReqSubPath)) LoggerHelper.Error("下载资源，错误");
        else if (loadReq.IsDownloadOK)
            _ChangeVerionTxtState(loadReq.ReqSubPath, DownloadSystem.IsPack(loadReq.ReqSubPath) ? eVerState_DownLoad : eVerState_UnPackOK);
    }
    public void _UnpackFileInPackCB(string fileName, float percent) => EventDispatcher.TriggerEvent(EventEnum.UnpackOneFileFinish, fileName, percent);
    public void _UnpackFileOkCB(string filePath) => _ChangeVerionTxtState(filePath, eVerState_UnPackOK);

    /// <summary>All is there: now, and not before, the game takes it.</summary>
    public void _UnpackListOkCB()
    {
        var gone = mSelfResourcesDic.Values.Where(file => file.mState == eVerState_Delete).Select(file => file.mNameStr).ToList();
        var remains = gone.SelectMany(_Remains).ToList();
        foreach (var name in gone) mSelfResourcesDic.Remove(name);
        var (update, list) = (ResourcePath.sUpdate(), _List());
        App.Current.Assets.Load(() =>
        {
            _RefuseOthers(update.Folder);
            _Write(update.Folder, list);
            update.Commit(remains);
            return update;
        }, done =>
        {
            if (done != null) ResourceSystem.Instance.AllResourceFileDownloadFinish();
            else UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eUnpackFail, sMsgCallBack_DisConnect_Confirm);
        });
    }
    /// <summary>A pack may hold files that no list would be allowed to name.</summary>
    static void _RefuseOthers(string folder)
    {
        foreach (var file in Directory.CreateDirectory(folder).GetFiles("*", SearchOption.AllDirectories))
            if (Path.GetRelativePath(folder, file.FullName).Replace('\\', '/') is var name && name != cVersionTxt && !VersionText.IsResource(name))
            {
                LoggerHelper.Error("an update may not touch " + name);
                file.Delete();
            }
    }
}
