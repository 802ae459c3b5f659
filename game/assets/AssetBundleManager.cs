using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Decides when bundles that nobody uses are closed. Which ones that are the engine knows.</summary>
public sealed partial class AssetBundleManager
{
    public static AssetBundleManager Instance => App.Current.Single<AssetBundleManager>();

    const int cMostAtOnce = 20;
    const double cCheckTime = 5;                           // seconds
    public bool enableLog = true;

    /// <summary>Learns what lies in which bundle and begins to tidy up. What all screens and models share stays open for good.</summary>
    public void PreLoadManifest(Action callback)
    {
        _OpenShared(_ => callback());
        App.Current.Routines.Start(_CheckUnusedBundleTick());
    }
    static void _OpenShared(Action<Material> then)
    {
        var app = App.Current;
        app.Assets.Load<Material>(ResourcePath.strMiscABName + ":interface", app.Keep,
            shared => { if (shared != null) then(shared); else app.GiveUp(Launch.cMissingFiles); });
    }

    /// <summary>Learns it anew, after bundles have changed.</summary>
    public void Init(Action callback)
    {
        App.Current.Assets.Renew();
        _OpenShared(shared =>
        {
            App.Current.Keep.Find<Interface>()?.Material = shared;
            LoggerHelper.Debug("加载AB包minafest完成！");
            callback();
        });
    }

    IEnumerator<Wait> _CheckUnusedBundleTick()
    {
        while (true)
        {
            UnloadUnusedBundle();
            yield return Wait.Seconds(cCheckTime);
        }
    }

    /// <param name="force">also while loads are under way</param>
    public void UnloadUnusedBundle(bool force = false)
    {
        var closed = App.Current.Assets.CloseUnused(cMostAtOnce, force);
        if (closed.Count == 0) return;
        if (enableLog) foreach (var name in closed) Log.Info($"Unload : {name} >> ");
        GC.Collect(2, GCCollectionMode.Optimized, blocking: false);      // meshes and pictures go with the last one who holds them
    }
}
