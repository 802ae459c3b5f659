/*
 * Tries out the fog of war with a figure that walks on three decks. OnStart opens the right side
 * of the door's section, wires a button for each mask type and begins with one of them. A tap only
 * sets mGoal and mIsLed, and lifts or lowers the figure if the deck differs; OnFrame then walks
 * her towards mGoal and shows the current mask as a map.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Three decks in the fog, somebody who walks there, and strays that wait.</summary>
public sealed class FogStand : Stand
{
    const float cSpeed = 2.2f, cEnd = 11, cDeck = 4;       // units a second; how far a deck reaches to both sides; from deck to deck

    public Figure Walker = null!;
    public Camera Eye = null!;
    public Node Door = null!;
    protected override bool _HasOwnCamera => true;
    FogCtrl mCtrl = null!;
    float mGoal = cEnd;
    bool mIsLed;                                           // until somebody clicks, she walks to and fro

    protected override void OnStart()
    {
        App.Touches.Gestures += _OnGesture;
        Door.Get<EngineRoomSectionMono>()!.RightSide!.Active = true;
        mCtrl = Widgets.Get<FogCtrl>()!;
        // The index is cast to the mask type, so the buttons must stand in the order of the enum's
        // values, counted from 0.
        for (int i = 0; i < mCtrl.EvtMask.Length; i++)
        {
            var mask = (FogMaskType)i;
            mCtrl.EvtMask[i].Click = _ => _Begin(mask);
        }
        _Begin(FogMaskType.AccurateFOV);
    }
    void _Begin(FogMaskType mask)
    {
        var fog = Eye.Node.Get<FogOfWarEffect>()!;
        fog.m_FogMaskType = mask;
        fog.InitFogOfWar();
        for (int i = 0; i < mCtrl.EvtMask.Length; i++) mCtrl.EvtMask[i].Off = i == (int)mask;
    }
    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The touches would otherwise go on calling a stand that is destroyed.
        App.Touches.Gestures -= _OnGesture;
    }

    void _OnGesture(Gesture gesture)
    {
        if (gesture is not { Kind: GestureKind.Tap, OnWidget: false }) return;
        var at = Walker.Node.LocalPosition;
        // Projects the tap onto the plane in which she walks; the second argument is its depth as
        // seen from the eye.
        var place = Eye.View.ToWorld(gesture.At, at.Z - Eye.Node.Position.Z);
        // A tap at height 5.3 gives floor(5.3 / 4) = 1, so the deck begins at 4, plus the walkway.
        // The clamp keeps taps above or below on decks 0 to 2.
        float deck = Math.Clamp(MathF.Floor(place.Y / cDeck), 0, 2) * cDeck + EngineRoomSectionMono.cWalkwayHeight;
        (mGoal, mIsLed) = (Math.Clamp(place.X, -cEnd, cEnd), true);
        // On another deck she is put straight at the goal, so the next frame finds no way left and
        // lets her stand.
        if (deck != at.Y) Walker.Node.LocalPosition = new(mGoal, deck, at.Z);
    }

    public override void OnFrame()
    {
        mCtrl.PaneMap.Image = FogOfWarEffect.instance?.minimapMask;
        var at = Walker.Node.LocalPosition;
        float way = mGoal - at.X, step = cSpeed * App.Clock.Step;
        // Less than a step is left, and a whole one would carry her past the goal and back again.
        // Unled, she turns round: 11 becomes -11.
        if (MathF.Abs(way) <= step)
        {
            if (mIsLed) Walker.Play("Stand"); else mGoal = -mGoal;
            return;
        }
        Walker.Node.LocalPosition = at with { X = at.X + MathF.CopySign(step, way) };
        Walker.Node.LocalAngles = new(0, way > 0 ? 90 : 270, 0);
        Walker.Play("Walk");
    }
}

public sealed class FogCtrl : Holder
{
    public Button[] EvtMask = [];
    public Pane PaneMap = null!;
}
