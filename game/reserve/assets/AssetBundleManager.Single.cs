using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>How far the loads have come that are under way together.</summary>
public sealed record AssetBundleLoadProgress(int complete, int total) { public float percent => (float)complete / total; }

// Single bundles, by their names in any case.
partial class AssetBundleManager
{
    /// <summary>Loads are under way.</summary>
    public bool isCurrentLoading => App.Current.Assets.IsLoading;

    Action<AssetBundleLoadProgress>? mOnProgress;
    /// <summary>Called after each load.</summary>
    public Action<AssetBundleLoadProgress>? onProgress
    {
        get => mOnProgress;
        set
        {
            mOnProgress = value;
            App.Current.Assets.Progress = value == null ? null : (complete, total) => value(new(complete, total));
        }
    }

    /// <param name="prority">higher ones are served first, with all that they need</param>
    public void Load(string path, int prority, Action<Bundle?>? handler)
    {
        var assets = App.Current.Assets;            // the worker's thread has no app
        assets.Load(() => assets.Open(path.ToLowerInvariant()), handler, prority);
    }
    public void Load(string path, Action<Bundle?>? handler) => Load(path, 0, handler);

    /// <summary>The bundle when it is open; else nothing.</summary>
    public Bundle? GetBundleInfo(string key) => App.Current.Assets.Opened(key.ToLowerInvariant());
    public void RemoveBundle(string key) => App.Current.Assets.Close(key.ToLowerInvariant());
    public void RemoveAll()
    {
        foreach (var bundle in App.Current.Assets.Bundles.ToArray()) App.Current.Assets.Close(bundle.Name);
        Log.Info("释放所有");
    }
}
