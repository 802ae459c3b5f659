/*
 * Shows the signs, marks and sounds of a room and the popup of collected goods. The signs live in
 * mRoomUIMono; without it the setters do nothing and the queries answer false. Changes to the
 * produce, build and alarm signs end in _RefreshLastingEffect, which picks the one lasting effect
 * from the signs as they then stand. The popup arrives in a callback and goes by a timer, and
 * _RemoveResGetAnim clears both. Visibility on fight maps is kept in a flag of its own and passed
 * on when it changes.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// What the player sees of a room and does with it.
public abstract partial class Room
{
    protected UIRoomMono? mRoomUIMono;                     // comes with the model
    UIRoomGetResMono? mRoomGetResMono;
    /// <summary>
    /// 0 means that no timer is waiting to remove the popup.
    /// </summary>
    uint mAnimResGetTimerId;
    bool mIsVisible = true;

    // ---- choosing
    /// <summary>Before the room is chosen: a tap ends an upgrade that costs nothing any more.</summary>
    public virtual void OnRoomClick() { if (IsRoomInState(ERoomState.Upgrading) && IsBuildFreeIconShow()) SetUpgradeFinish(); }

    public virtual void OnRoomSelected()
    {
        mRoomUIMono?.SetRoomSelected(true);
        if (!MainSceneSystem.Instance.IsInHomeScene()) return;
        bool rearranging = GameViewSystem.Instance.CurrentState.State == EViewState.ReConstruct;
        if (!rearranging || !ConstructionSystem.Instance.IsSeparating) SoundHelper.PlaySound_UIRoomTap();
        if (!rearranging) UIRoomStateSystem.Instance.OpenUIbyRoom(this, false);
    }
    public virtual void OnRoomUnselected()
    {
        mRoomUIMono?.SetRoomSelected(false);
        // The panel is not opened while rooms are rearranged, so there is none to close then.
        if (MainSceneSystem.Instance.IsInHomeScene() && GameViewSystem.Instance.CurrentState.State != EViewState.ReConstruct)
            UIRoomStateSystem.Instance.AnimCloseUI();
    }
    public void OnRoomTipAddDwellerShow() => mRoomUIMono?.SetRoomSelected(true);
    public void OnRoomTipAddDwellerHide() => mRoomUIMono?.SetRoomSelected(false);
    public override void OnWidgetDoubleTap() => LoggerHelper.Info("双击房子，名字: " + mRoomRecord.RoomName);
    public void PlayRoomShowSound() { if (mRoomRecord.RoomMusicID != 0) SoundSystem.Instance.PlaySFXSoundByTableID(mRoomRecord.RoomMusicID); }

    // ---- signs over the room
    public void SetRoomProduceFullIcon(bool full) => mRoomUIMono?.SetProduceFullIcon(full);
    /// <summary>
    /// Empty for rooms without goods; ProductionRoom sets its signs here from its buffer and the
    /// store.
    /// </summary>
    public virtual void InitRoomProduceIcon() { }
    public void OnRoomProduceIconShow()
    {
        mRoomUIMono?.SetProduceIcon(true);
        _RefreshLastingEffect();
    }
    public void OnRoomProduceIconHide()
    {
        mRoomUIMono?.SetProduceIcon(false);
        _RefreshLastingEffect();
    }
    /// <summary>
    /// Without the model this is false, so ProductionRoom.OnRoomClick collects nothing until the
    /// sign can be seen.
    /// </summary>
    public bool IsRoomProduceIconShow() => mRoomUIMono?.IsProduceIconShow() ?? false;
    /// <param name="point">of the screen, in units from the upper left</param>
    public bool IsProduceIconAt(Vector2 point) => mRoomUIMono?.IsProduceIconAt(point) == true;

    public bool IsBuildFreeIconAt(Vector2 point) => mRoomUIMono?.IsBuildFreeIconAt(point) == true;
    public bool IsAlarmAt(Vector2 point) => mRoomUIMono?.IsAlarmAt(point) == true;

    public void OnRoomBuildIconShow()
    {
        mRoomUIMono?.SetBuildIcon(true);
        OnRoomBuildIconUpdate();
    }
    public void OnRoomBuildIconUpdate()
    {
        if (mRoomUIMono == null) return;
        int left = GetUpgradeLastTime();
        mRoomUIMono.SetBuildTime(left, GetUpgradeTime());
        // Free means that skipping the seconds left costs 0. OnRoomClick asks for this sign before
        // a tap ends the upgrade, so it must be kept up to date while the time runs down.
        mRoomUIMono.SetBuildFree(SpeedUp.CalculateRoomSpeedUpCost(left) == 0);
        _RefreshLastingEffect();
    }
    public void OnRoomBuildIconHide()
    {
        mRoomUIMono?.SetBuildIcon(false);
        _RefreshLastingEffect();
    }
    public bool IsBuildFreeIconShow() => mRoomUIMono?.IsBuildFreeIconShow() ?? false;
    /// <summary>
    /// Needs no refresh of the lasting effect, whose choice does not look at this sign.
    /// </summary>
    public void OnRoomSpeedupIconShow() => mRoomUIMono?.SetSpeedupIcon(true);
    public void OnRoomSpeedupIconHide() => mRoomUIMono?.SetSpeedupIcon(false);
    public void ShowCanNotReachToEnteranceTip() => mRoomUIMono?.SetCanNotReachEnterance(true);
    public void HideCanNotReachToEnteranceTip() => mRoomUIMono?.SetCanNotReachEnterance(false);
    public void SetRoomAlarmVisible(bool visible)
    {
        mRoomUIMono?.SetAlarmVisible(visible);
        _RefreshLastingEffect();
    }

    // ---- what is collected flies to its store
    public void OnRoomShowResGetAnim(uint value)
    {
        // Takes away the popup of an earlier tap. If that one is still loading there is nothing to
        // remove yet, so the callback has to do it again.
        _RemoveResGetAnim();
        ResourceSystem.Instance.LoadUIPrefabAndInstantiate(UIRoomGetResMono.cTemplate, popup =>
        {
            if (!_Accept(popup, UIRoomGetResMono.cTemplate)) return;
            _RemoveResGetAnim();                           // two taps in one frame
            mRoomGetResMono = popup.Get<UIRoomGetResMono>();
            // Without its component the popup could not be kept in the field, and nothing would
            // remove it later, so it is destroyed here and no timer starts.
            if (mRoomGetResMono == null)
            {
                popup.Destroy();
                LoggerHelper.Error("角色对象的UIRoomGetResMono组件加载失败： " + UIRoomGetResMono.cTemplate);
                return;
            }
            // Starts at the produce sign, or at the room's own position when there is no UI.
            mRoomGetResMono.Init(this, mRoomUIMono?.ProducePosition ?? PropPosition, value);
            mAnimResGetTimerId = TimerManager.AddTimer(1000, 0, _RemoveResGetAnim);
        });
    }
    void _RemoveResGetAnim()
    {
        // The timer goes first: left running, it would later take away the next popup too early.
        if (mAnimResGetTimerId != 0) TimerManager.DelTimer(mAnimResGetTimerId);
        mAnimResGetTimerId = 0;
        // The field may be empty, or its popup already gone, so only a living one is destroyed.
        if (mRoomGetResMono.Alive()) mRoomGetResMono.Node.Destroy();
        mRoomGetResMono = null;
    }

    // ---- rooms of fight maps lie in the dark until somebody comes near
    public bool IsRoomVisible() => mIsVisible;
    public void SetRoomVisible(bool visible)
    {
        // The hook below runs only on a real change, so overrides need not guard against repeats.
        if (mIsVisible == visible) return;
        mIsVisible = visible;
        _OnSetRoomVisible();
    }
    protected virtual void _OnSetRoomVisible() => mRoomUIMono?.SetRoomVisible(mIsVisible);
    /// <summary>A frame and an arrow, for a team that looks for its way.</summary>
    public void SetWayOnVisible(bool show, float x = 0) => mRoomUIMono?.SetWayOnVisible(show, x);
    /// <summary>
    /// Called when somebody enters a room in a fight scene. It lights that room and its direct
    /// neighbours, not the rooms behind them, and darkens nothing. CalculateRoomNeighbors gives
    /// only elevators an upper and a lower neighbour, so from other rooms the view opens just to
    /// the left and right.
    /// </summary>
    public void SetToFightVisible()
    {
        SetRoomVisible(true);
        mLeftRoom?.SetRoomVisible(true);
        mRightRoom?.SetRoomVisible(true);
        mUpRoom?.SetRoomVisible(true);
        mDownRoom?.SetRoomVisible(true);
    }
}
