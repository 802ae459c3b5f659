using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Lets a room live. Machines turn and steam while somebody works there, and race during a fast-forward. Lamps burn low while builders
/// are in the room or the ship is out of power, and an alarm paints them red.
/// </summary>
public sealed class RoomLook : Component, IFrame
{
    const float cChange = 1.2f;                            // a second, of everything that fades
    Scenery[] mScenes = [];
    Paper[] mSteam = [];
    Room? mRoom;
    float mRun, mLamps = 1, mAlarm;
    int mHonours;                                          // of three
    Node? mSigns;

    protected override void OnStart()
    {
        mRoom = Node.Get<EngineRoomSectionMono>()?.GetAsRoom();
        _Collect();
        mSteam = [.. Node.All<Paper>(inactive: true)];                   // the room's own; effects that hang on it later live their own life
    }
    void _Collect() => mScenes = [.. Node.All<Scenery>(inactive: true)];

    public void OnFrame()
    {
        if (mRoom == null) return;
        if (_Honours() is var honours && honours != mHonours) _Honour(honours);
        float run = mRoom.IsRoomInState(ERoomState.FastForward) ? 8 : _IsWorking() ? 1 : 0;
        _Fade(ref mRun, run, run > mRun ? 4 : 1);
        _Fade(ref mLamps, _Lamps(), 1);
        _Fade(ref mAlarm, mRoom is ShipEngineRoom && RoomUpdateSystem.Instance.IsHasAlarm() ? 1 : 0, 1);

        float beat = mAlarm * (0.55f + 0.45f * MathF.Sin((float)(App.Clock.Now % 2) * MathF.PI));
        var tint = new Vector4(1 + 0.35f * beat, 1 - 0.62f * beat, 1 - 0.68f * beat, mLamps);
        foreach (var scene in mScenes) (scene.Tint, scene.Speed) = (tint, mRun);
        foreach (var steam in mSteam) if (mRun > 0.3f) { if (!steam.Playing) steam.Play(); } else if (steam.Playing) steam.Stop();
    }
    /// <summary>How many of the three honours the room has: none at level 1, all at the highest. Kinds with a level or two have none.</summary>
    int _Honours() => (int)TableHelper.GetRoomMaxLevel(mRoom!.RoomType) is >= 3 and var most ? 3 * Math.Max(0, (int)mRoom.RoomLevel - 1) / (most - 1) : 0;

    /// <summary>Hangs the honours over every cell.</summary>
    void _Honour(int honours)
    {
        mHonours = honours;
        mSigns?.Destroy();
        mSigns = new Node("Signs", Node);
        int cells = mRoom!.GridShape.EleColNum;
        for (int i = 0; i < cells; i++)
            new Node("Cell", mSigns) { LocalPosition = new((i - (cells - 1) / 2f) * ConstructionGrid.s_cellWidth, 0, 0) }
                .Add<Scenery>(s => s.Model = App.Assets.Need<Model>($"Level_{honours}"));
        _Collect();
    }

    void _Fade(ref float value, float target, float pace)
    {
        float step = cChange * pace * App.Clock.Step;
        value += Math.Clamp(target - value, -step, step);
    }

    bool _IsWorking()
    {
        if (mRoom!.IsUpgrading() || mRoom.GetInRoomDweller() is not { } people) return false;
        foreach (var dweller in people) if (dweller.IsAtHome) return true;
        return false;
    }
    float _Lamps()
    {
        if (mRoom!.IsRoomInState(ERoomState.FastForward)) return 1.35f;
        if (mRoom is ElevatorRoom { IsAwaited: true }) return 1.25f;     // somebody is on the way
        float full = mRoom.IsUpgrading() ? 0.55f : MainSceneSystem.Instance.GetCurHomeScene()?.GetCurSelectedRoom() == mRoom ? 1.2f : 1;
        if (mRoom.IsPointed) full += 0.45f;
        return mRoom.RoomType != ERoomType.Geothermal && MainDataManager.Instance.PowerNum == 0 ? full * 0.28f : full;
    }

    // ---- light on people
    static readonly Vector3 cAir = new(0.24f, 0.36f, 0.44f);             // from outside, as room.material has it
    static readonly Vector4 cOutside = new(0.6f, 0.75f, 0.85f, 1);

    /// <summary>What the place does to a figure's own colours.</summary>
    public static Vector4 LightAt(Vector3 place)
    {
        var room = ConstructionSystem.Instance.GetConstructionGrid()?.WorldPointToGridCell(place)?.GridElement as Room;
        return room?.GetRoomSectionMono()?.Node.Get<RoomLook>()?._LightAt(place.X) ?? cOutside;
    }
    Vector4 _LightAt(float x)
    {
        var light = Node.Get<Scenery>()!.Model.Light;      // on the walkway, one value a unit, without the two ends
        if (light.Length == 0) return cOutside;
        float k = Math.Clamp(x - Node.Position.X + (light.Length - 1) / 2f, 0, light.Length - 1.001f);
        var l = Vector4.Lerp(light[(int)k], light[(int)k + 1], k - (int)k);
        return new(_Film(l.X * mLamps + l.W * cAir.X), _Film(l.Y * mLamps + l.W * cAir.Y), _Film(l.Z * mLamps + l.W * cAir.Z), 1);
    }
    /// <summary>What the curve of room.material makes of a middle grey.</summary>
    static float _Film(float x)
    {
        x *= 0.46f;
        return MathF.Pow(Math.Clamp(x * (2.51f * x + 0.03f) / (x * (2.43f * x + 0.59f) + 0.14f), 0, 1), 1 / 2.2f) / 0.665f;
    }
}
