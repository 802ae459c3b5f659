/*
 * Loads the marker's model through ResourceSystem and takes it as mEntityObj only when it carries
 * an EngineBuildZoneMono.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The marker of a place where a room can be built.</summary>
public sealed class EngineBuildZone : EngineBase
{
    public EngineBuildZoneMono? PropBuildZoneMono { get; private set; }

    public override void LoadEngineObj(string resPath)
    {
        base.LoadEngineObj(resPath);
        ResourceSystem.Instance.LoadRoomRes(resPath, zone => _OnLoaded(resPath, zone));
    }

    void _OnLoaded(string resPath, Node? zone)
    {
        if (!_Accept(zone)) return;
        PropBuildZoneMono = zone?.Get<EngineBuildZoneMono>();
        // A model without the component is destroyed here, since mEntityObj does not hold it yet;
        // the early return also keeps OnLoadEngineObjFinish from running.
        if (zone == null || PropBuildZoneMono == null) { LoggerHelper.Error("加载建筑区域，资源名： " + resPath); zone?.Destroy(); return; }
        mEntityObj = zone;
        OnLoadEngineObjFinish();
    }

    public override void ReleaseEngineRes()
    {
        PropBuildZoneMono = null;
        base.ReleaseEngineRes();
    }
}
