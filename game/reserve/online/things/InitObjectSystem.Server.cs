using System.Numerics;
using static Orvelund.Net.MapScreenClientCmd;
using static Orvelund.Net.PropertyClientCmd;

namespace Orvelund.Game;

// Things that a server puts on the map. Whoever reaches for one asks the server, which then says who has it.
partial class InitObjectSystem
{
    const float cDepth = 2.45f;                            // behind those who walk

    public void HandleAddInitObjectCmd(stAddMapObjectMapScreenClientCmd cmd)
    {
        foreach (var thing in cmd.data) _CreateInitObj(thing, _Place(thing.x, thing.y), _AskServer);
    }
    public void HandleRemoveInitObjectCmd(stRemoveMapObjectMapScreenUserCmd cmd) => _RemoveInitObj(cmd.dwMapObjectTempID, cmd.pickupTempID);
    public void HandleUpdatenitObjectCmd(stUpdateMapObjectMapScreenClientCmd cmd) => GetInitObjectById(cmd.data.dwMapObjectTempID)?.RefreshObjData(cmd.data);
    public void HandleBatchRemoveInitObjectCmd(stBatchRemoveSceneObjMapScreenClientCmd cmd) { foreach (uint id in cmd.id) _RemoveInitObj(id, 0); }

    public void HandleAddTrapObjCmd(stAddMapZoneDynClientCmd cmd) { foreach (var trap in cmd.data) _CreateInitTrapObj(trap); }
    public void HandleRemoveTrapObjectCmd(stRemoveMapZoneDynClientCmd cmd) { foreach (uint id in cmd.ids) _RemoveInitObj(id, 0); }
    public void HandleUpdateTrapObjectCmd(stUpdateZoneDynClientCmd cmd) =>
        (GetInitObjectById(cmd.data.zoneDynTempId) as InitObjectTrap)?.RefreshTrapData(cmd.data);

    void _CreateInitTrapObj(stMapZoneDynData data)
    {
        if (_IsHasObj(data.zoneDynTempId)) return;
        var trap = new InitObjectTrap { PropPosition = _Place(data.x, data.y) with { Z = MainSceneSystem.Instance.GetCurSceneDepth() } }; // under their feet
        trap.InitInitObjTrapData(data);
        mAllInitObjInstDic.Add(trap);
    }

    /// <summary>
    /// Servers look at a map from above.
    /// Ours stand upright, so what runs away from the viewer there runs down here, from the ship's upper left corner.
    /// </summary>
    static Vector3 _Place(uint x, uint y)
    {
        var at = LogicTools.ConvertPosToClient(x, y);
        return (ConstructionSystem.Instance.GetConstructionGrid()?.TopLeftPosition ?? default) + new Vector3(at.X, at.Z, cDepth);
    }

    static void _AskServer(InitObjectBase thing) => NetSystem.Instance.SendCmd(new stPickUpItemPropertyClientCmd { num = 1, info = [thing.PropTempID] });
}
