using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Reads one data file: the player's own copy when there is a sound one, else the packaged one.</summary>
public abstract class StreamDataLoad(string resData, string cachePath, bool checkCache)
{
    public readonly string resDataPath = resData, cacheDataPath = cachePath;
    public readonly bool isCheckCache = checkCache;

    /// <summary>Ends one or more frames later, also when there is nothing to read.</summary>
    public IEnumerator<Wait> StartLoadData()
    {
        var (cached, packaged) = (ResourcePath.sGetResourceCachePath() + cacheDataPath, ResourcePath.GetStreamResPath() + resDataPath);
        var load = App.Current.Assets.Load(() => (isCheckCache ? _Read(cached, own: true) : null) ?? _Read(packaged, own: false));
        yield return load;
        if (load.Result != null) _Take(load.Result);
    }

    byte[]? _Read(string path, bool own)
    {
        if (own && !File.Exists(path)) return null;
        try
        {
            var data = File.ReadAllBytes(path);
            if (own) _Check(data);                         // a damaged copy must not hide the packaged one
            return data;
        }
        catch (Exception e) { LoggerHelper.Error("从StreamAssets中加载文件错误：" + e.Message); return null; }
    }

    protected abstract void _Take(byte[] data);
    protected virtual void _Check(byte[] data) { }
}

/// <summary>A packed file: a table or a text.</summary>
public sealed class StreamDataBytesLoad(string resData, string cachePath, bool checkCache) : StreamDataLoad(resData, cachePath, checkCache)
{
    public byte[]? dataBytes;
    protected override void _Take(byte[] data) => dataBytes = data;
    protected override void _Check(byte[] data) => UnpackTools.UnpackByLzmaBytes(data);
}

/// <summary>A plain text file.</summary>
public sealed class StreamDataTextLoad(string streamdataPath, string cachePath, bool checkCache) : StreamDataLoad(streamdataPath, cachePath, checkCache)
{
    public string dataStr = "";
    protected override void _Take(byte[] data) => dataStr = Encoding.UTF8.GetString(data);
}
