/*
 * Puts a role model into the scene and drives its figure. LoadEngineObj requests the model, and
 * _OnArrived receives it and fills the figure, the animation control and the head display. From
 * then on UpdateFrame sets speed and tint from the flags, the hold time and the light. Before
 * arrival and after ReleaseEngineRes those fields are null, so calls do nothing or give a
 * fallback.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The figure of a character in the scene: its model, its clips, the points where things hang or start.</summary>
public sealed class EngineAvatar : EngineBase
{
    const string cStandIn = "Role_301:Role_301";                         // nobody is invisible
    static readonly Vector4 cTouchArea = new(-0.6f, 0, 1.2f, 2), cPointed = new(1.5f, 1.45f, 1.35f, 1);

    Figure? mFigure;
    AnimCtrl? mEngModelAnimCtrl;
    UICharacterMono? mCharacterHeadMono;
    Vector4? mStageLight;                                                // on a stage it is the same everywhere
    /// <summary>
    /// Kept here and not only on the model, because either may be set before the model has arrived.
    /// </summary>
    bool mIsVisible = true, mIsAnimated = true;
    float mHold;                                                         // seconds that a blow still stops the figure

    public bool Armed { get; init; }                                     // carries the weapon, not the tool

    public override void LoadEngineObj(string resPath)
    {
        base.LoadEngineObj(resPath);
        ResourceSystem.Instance.LoadRole(resPath, model => _OnArrived(model, resPath));
    }

    void _OnArrived(Node? model, string resPath)
    {
        if (!_Accept(model)) return;
        if (model?.Get<Figure>() == null)
        {
            LoggerHelper.Error((model == null ? "加载角色资源失败，角色资源名： " : "角色对象的EngineAvatarMono组件加载失败： ") + resPath);
            model?.Destroy();
            if (resPath != cStandIn) { LoadEngineObj(cStandIn); return; }
            model = new Node(resPath, App.Current.Scene);
        }
        mEntityObj = model;
        mFigure = model.Get<Figure>();
        if (mFigure != null)
        {
            mFigure.Armed = Armed;
            mEngModelAnimCtrl = new AnimCtrl(mFigure);
        }
        // Read once on arrival. In the home scene it is not set here, and UpdateFrame asks
        // RoomLook for the light at the figure's position.
        if (!MainSceneSystem.Instance.IsInHomeScene()) mStageLight = App.Current.Scene.Find<Scenery>()?.Model.Figures ?? Vector4.One;
        model.Add<WidgetReference>(widget => widget.Bounds = cTouchArea);
        mCharacterHeadMono = UICharacterMono.Create(this);
        // Applies what SetObjActive was told while there was no model yet.
        model.Active = mIsVisible;
        OnLoadEngineObjFinish();
    }

    public override void ReleaseEngineRes()
    {
        // The head display is destroyed here and the references are cleared, so that later calls
        // find null instead of a released figure.
        mCharacterHeadMono?.Node.Destroy();
        (mCharacterHeadMono, mEngModelAnimCtrl, mFigure) = (null, null, null);
        base.ReleaseEngineRes();
    }

    /// <summary>Takes the light of the place.</summary>
    public override void UpdateFrame()
    {
        if (mFigure == null) return;
        // Counts down before the test: a hold of 0.05 at steps of 0.02 leaves 0.03, 0.01, then
        // -0.01, so two frames stand still and the third runs. It may sink far below zero, since
        // Hold overwrites it.
        mHold -= App.Current.Clock.Step;
        mFigure.Speed = mIsAnimated && mHold <= 0 ? 1 : 0;
        var light = mStageLight ?? RoomLook.LightAt(mFigure.Node.Position);
        if (mLogicObj?.IsPointed == true) light *= cPointed;
        // Covers a share of the remaining way per frame, 0.1 at a step of 1/60 s. The cap at 1
        // keeps a step longer than 1/6 s from overshooting the light.
        mFigure.Tint = Vector4.Lerp(mFigure.Tint, light, MathF.Min(1, App.Current.Clock.Step * 6));
    }

    /// <summary>Keeps a stunned figure reeling instead of standing.</summary>
    public override void PlayAnimation(EAnimState state)
    {
        if (state == EAnimState.IdleStand && mLogicObj is Character { IsStunned: true }) return;
        mEngModelAnimCtrl?.PlayAnim(state);
    }
    public void GetUp()
    {
        if (mFigure == null) return;
        mFigure.Shadow = true;
        mFigure.Play("Stand");
    }
    public bool IsPlayingAnim(EAnimState state) => mEngModelAnimCtrl?.IsPlayingAnim(state) ?? false;
    /// <summary>
    /// Takes effect at the next UpdateFrame, which turns it into speed 0 or 1.
    /// </summary>
    public override void EnableAnimator(bool enable) => mIsAnimated = enable;
    /// <summary>Stops the figure for a moment, so that a blow is felt.</summary>
    public void Hold(float seconds) => mHold = seconds;
    public void LookAside(float degrees) { if (mFigure != null) mFigure.Look = degrees; }
    public void HideShadow() { if (mFigure != null) mFigure.Shadow = false; }
    public override void SetObjActive(bool isActive)
    {
        mIsVisible = isActive;
        if (mEntityObj != null) mEntityObj.Active = isActive;
    }

    /// <summary>
    /// Answers 2 as long as there is no figure.
    /// </summary>
    public float Height => mFigure?.Height ?? 2;
    public UICharacterMono? GetCharacterHeadUI() => mCharacterHeadMono;
    public Node? GetLeftHand() => _Slot(EAvatarSlot.Lhand);
    public Node? GetRightHand() => _Slot(EAvatarSlot.Rhand);
    public Node? GetGunTrans() => _Slot(EAvatarSlot.A);
    public Node? GetHitTrans() => _Slot(EAvatarSlot.C);
    public Vector3 GetGunPos() => _Point(EAvatarSlot.A);
    public Vector3 GetShouLeiPos() => _Point(EAvatarSlot.B);
    Node? _Slot(EAvatarSlot slot) => AvatarSlotManager.GetSlotBySlotType(slot, mEntityObj);
    /// <summary>Zero when the figure has no such point.</summary>
    Vector3 _Point(EAvatarSlot slot) =>
        AvatarSlotManager.GetEquipmentSlotName(slot) is var bone && mFigure?.Model.Joint(bone) >= 0 ? mFigure.Mount(bone).Translation : default;
}
