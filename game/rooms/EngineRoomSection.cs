using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The model of a room, at home or on a fight map.</summary>
public abstract class EngineRoomSection : EngineBase
{
    protected UIRoomMono? mRoomUIMono;

    /// <summary>Nothing until the model has loaded.</summary>
    public virtual EngineRoomSectionMono? GetRoomSectionMono() => null;
    public UIRoomMono? GetRoomUI() => mRoomUIMono;
}

/// <typeparam name="T">the component that the template must have</typeparam>
public abstract class EngineRoomSection<T> : EngineRoomSection where T : EngineRoomSectionMono, new()
{
    T? mRoomMono;
    public override EngineRoomSectionMono? GetRoomSectionMono() => mRoomMono;

    public override void LoadEngineObj(string resPath)
    {
        base.LoadEngineObj(resPath);
        ResourceSystem.Instance.LoadRoomRes(resPath, room => _OnLoaded(resPath, room));
    }

    void _OnLoaded(string resPath, Node? room)
    {
        if (!_Accept(room)) return;
        if (room == null) LoggerHelper.Error("加载房间资源失败，房间资源名： " + resPath);
        else if (room.Get<T>() == null) LoggerHelper.Error($"角色对象的{typeof(T).Name}组件加载失败： " + resPath);
        mEntityObj = room ?? new Node(resPath, App.Current.Scene);       // people can walk through a room that nobody sees
        mRoomMono = mEntityObj.Get<T>() ?? mEntityObj.Add<T>();
        mRoomMono.Init(this);
        mRoomUIMono = mEntityObj.Find<UIRoomMono>();
        mRoomUIMono?.InitRoom(this);
        OnLoadEngineObjFinish();
    }

    public override void ReleaseEngineRes()
    {
        mRoomUIMono?.ClearRoomUIMono();
        (mRoomUIMono, mRoomMono) = (null, null);
        base.ReleaseEngineRes();
    }
}

/// <summary>The model of a room of the home ship.</summary>
public sealed class EngineHomeRoom : EngineRoomSection<EngineHomeRoomMono>;

/// <summary>The model of a room of a fight map.</summary>
public sealed class EngineFightRoom : EngineRoomSection<EngineFightRoomMono>;
