/*
 * Shows a trap that the server has placed and reports who crosses its edge. InitInitObjTrapData
 * stores the data and starts loading; once that is finished, the trigger state decides whether the
 * effect is shown, and RefreshTrapData brings later states. RunFrame compares each character's
 * place with the trap and sends a message only when somebody enters or leaves.
 */
using System.Numerics;
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>A place on the floor that the server watches: it hears who steps in and who leaves, and says when the trap snaps.</summary>
public sealed class InitObjectTrap() : InitObjectRow(EInitObjectType.Trap, "神符物件ID在表中没找到： ")
{
    /// <summary>
    /// Half the side of a square, edge excluded: 0.79 away is inside, 0.8 is not.
    /// </summary>
    const float cReach = 0.8f;

    stMapZoneDynData? mCurTrapData;
    EffectObjectMount? mTriggerEffect;
    /// <summary>
    /// Those who stood on it at the last check; without it each frame would report them anew.
    /// </summary>
    readonly HashSet<Character> mInside = [];

    public override uint GetObjectId() => mCurInitObjRec?.InitObjID ?? 0;

    public void InitInitObjTrapData(stMapZoneDynData data)
    {
        mTempID = data.zoneDynTempId;
        // Must be set before loading starts, as _CalCurStateEffect reads it without a check when
        // loading ends.
        mCurTrapData = data;
        InitObj();
        _LoadByRow(data.zoneDynDataId);
    }
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        _CalCurStateEffect();
    }
    public void RefreshTrapData(stMapZoneDynData data)
    {
        mCurTrapData = data;
        // While loading still runs the new data just wait; _OnObjResLoadFinish applies them.
        if (IsLoadInitObjFinish()) _CalCurStateEffect();
    }

    void _CalCurStateEffect()
    {
        // State 1 sent twice keeps the one effect, state 0 takes it away, and other values leave
        // things as they are.
        if (mCurTrapData!.trigger_state == 1) mTriggerEffect ??= EffectSystem.Instance.CreateMountEffect(mCurInitObjRec!.TrapTriggerEffectID, this);
        if (mCurTrapData.trigger_state == 0) _RemoveEffect();
    }
    void _RemoveEffect()
    {
        EffectSystem.Instance.RemoveEffect(mTriggerEffect);
        mTriggerEffect = null;
    }

    public override void RunFrame()
    {
        base.RunFrame();
        foreach (var one in MainSceneSystem.Instance.GetCurScene()?.GetAllCharacters() ?? [])
            if (_IsOn(one.PropPosition - PropPosition)) { if (mInside.Add(one)) EnterInitZone(one); }
            else if (mInside.Remove(one)) LeaveInitZone(one);
    }
    /// <summary>Whether somebody stands on it, however far back in the room.</summary>
    static bool _IsOn(Vector3 way) => MathF.Abs(way.X) < cReach && MathF.Abs(way.Y) < cReach;
    public override void EnterInitZone(Character who) => _Tell("进入区域", eZoneDynOperType.ZoneDynOperType_Enter);
    public override void LeaveInitZone(Character who) => _Tell("离开区域", eZoneDynOperType.ZoneDynOperType_Leave);
    void _Tell(string what, eZoneDynOperType step)
    {
        LoggerHelper.Warning(what);
        NetSystem.Instance.SendCmd(new stZoneDynOperClientCmd { zonedyntempid = PropTempID, opertype = (byte)step });
    }

    public override void ClearObjData()
    {
        _RemoveEffect();
        // Forgets who stood here without sending that they left.
        mInside.Clear();
        base.ClearObjData();
    }
}
