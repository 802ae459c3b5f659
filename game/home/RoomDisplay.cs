/*
 * Holds the part of Room that deals with taps, icons, tips and visibility, kept apart from the
 * rest of the partial class. The virtual click and selection methods are the places where a kind
 * of room can put its own answer, while most icon and tip calls are shared by all rooms.
 */
namespace Orvelund.Game;

// What the player sees of a room and does with it.
public abstract partial class Room
{
    /// <summary>
    /// Null is allowed here, so derived rooms must test it before use.
    /// </summary>
    protected UIRoomMono? mRoomUIMono;

    public virtual void OnRoomClick() { }
    public virtual void OnProduceIconClick() { }
    public virtual void OnBuildUpgradeFreeClick() { }
    public virtual void OnRoomSelected() { }
    public virtual void OnRoomUnselected() { }
    public void OnRoomTipAddDwellerShow() { }
    public void OnRoomTipAddDwellerHide() { }
    public void PlayRoomShowSound() { }

    public void SetRoomProduceFullIcon(bool full) { }
    public virtual void InitRoomProduceIcon() { }
    public void OnRoomProduceIconShow() { }
    public void OnRoomProduceIconHide() { }
    public bool IsRoomProduceIconShow() => default;
    public void OnRoomBuildIconShow() { }
    public void OnRoomBuildIconUpdate() { }
    public void OnRoomBuildIconHide() { }
    public bool IsBuildFreeIconShow() => default;
    public void OnRoomSpeedupIconShow() { }
    public void OnRoomSpeedupIconHide() { }
    public void ShowCanNotReachToEnteranceTip() { }
    public void HideCanNotReachToEnteranceTip() { }
    public void SetRoomAlarmVisible(bool visible) { }
    public void OnRoomShowResGetAnim(uint value) { }

    public bool IsRoomVisible() => default;
    public void SetRoomVisible(bool visible) { }
    /// <summary>
    /// Open to derived rooms only; callers outside use SetRoomVisible, which can't be overridden.
    /// </summary>
    protected virtual void _OnSetRoomVisible() { }
    public void SetToFightVisible() { }
}
