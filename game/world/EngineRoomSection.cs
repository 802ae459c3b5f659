namespace Orvelund.Game;

/// <summary>The model of a room, at home or on a fight map.</summary>
public abstract class EngineRoomSection : EngineBase
{
    protected UIRoomMono? mRoomUIMono;

    /// <summary>Nothing until the model has loaded.</summary>
    public virtual EngineRoomSectionMono? GetRoomSectionMono() => null;
    public UIRoomMono? GetRoomUI() => mRoomUIMono;
}
