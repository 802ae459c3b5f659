using Orvelund.Engine;

namespace Orvelund.Game;

public delegate void DUnpackFileInPack(string fileName, float percent);
public delegate void DUnpackFileOk(string filePath);
public delegate void DUnpackFileListOk();

/// <summary>Fetches files and unpacks those that are packs, a few entries a frame. It lives with the game from the first update on.</summary>
public sealed class DownloadSystem : GameSystemBase
{
    public static DownloadSystem Instance => App.Current.Single<DownloadSystem>();

    const int unzipFileNumPerFra = 10;
    readonly DownloadMgr mDownloadMgr = new();
    Routine? mUnpacking;

    public static bool IsPack(string name) => name.EndsWith(".tk") || name.EndsWith(".sh");

    public override void SysUpdate() => mDownloadMgr.UpdateAllList();
    public override void SysFinalize() { base.SysFinalize(); ClearAll(); }
    /// <summary>Gives up what is on its way.</summary>
    public void ClearAll()
    {
        mDownloadMgr.ClearAllList();
        mUnpacking?.Stop();
    }

    public void AddLoadRequest(CLoadReq req) => mDownloadMgr.AddLoadReq(req);
    public void AddLoadRequestList(CLoadReqList list) => mDownloadMgr.AddLoadReqList(list);

    /// <param name="folder">holds the packs; each unpacks beside itself</param>
    /// <param name="inPack">hears how much of a pack is out</param>
    public void UnpackFileList(string folder, IEnumerable<string> names, DUnpackFileInPack? inPack, DUnpackFileOk? packOk, DUnpackFileListOk? allOk)
    {
        mUnpacking?.Stop();
        mUnpacking = CGameRoot.Instance.StartRoutineSys(_UnpackFileList(folder, [.. names.Where(IsPack)], inPack, packOk, allOk));
    }

    static IEnumerator<Wait> _UnpackFileList(string folder, string[] names, DUnpackFileInPack? inPack, DUnpackFileOk? packOk, DUnpackFileListOk? allOk)
    {
        foreach (var name in names)
        {
            var pack = Path.Combine(folder, name);
            uint files = 0, all = 0;
            using (var zip = new ZipStepExtractor(_ => inPack?.Invoke(name, (float)++files / all)))
            {
                if (!zip.BeginExtractZipSelf(pack, Path.GetDirectoryName(pack)!)) { _Fail("开始解压错误" + pack); yield break; }
                all = zip.GetNumInZipFile();
                for (int i = 1; i <= all; i++)
                {
                    if (!zip.ExtractZipSelf()) { _Fail("解压错误" + pack); yield break; }
                    if (i % unzipFileNumPerFra == 0) yield return default;
                }
            }
            try
            {
                File.Delete(pack);
                var sign = Path.ChangeExtension(pack, ".tk");      // that its content is here
                if (!File.Exists(sign)) Directory.CreateDirectory(sign);     // else another pack has this name, and its turn comes
            }
            catch (IOException e) { _Fail($"解压错误{pack} {e.Message}"); yield break; }
            packOk?.Invoke(name);
            yield return default;
        }
        allOk?.Invoke();
    }

    static void _Fail(string why)
    {
        LoggerHelper.Error(why);
        UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eUnpackFail, ServerConfigSystem.sMsgCallBack_DisConnect_Confirm);
    }
}
