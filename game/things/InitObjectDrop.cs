/*
 * Looks up a dropped item by its object ID, loads its model and adds a glow that depends on
 * quality. Using it only reports the pick-up; the flight begins when StartRemoveShow is called.
 * From then on RunFrame moves it towards the taker each frame, and the thing is marked for
 * deletion when the flight ends.
 */
using System.Numerics;
using Orvelund.Engine;
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>An item that lies about, and flies to whoever has taken it.</summary>
public sealed partial class InitObjectDrop() : InitObjectBase(EInitObjectType.DropItem)
{
    const float cFlyFinishDis = 0.2f, cFlyFinishTime = 1;  // nobody waits longer, however far it is
    const float cLift = 0.3f, cHands = 0.8f;               // above the floor, and above somebody's feet
    const uint cFlySound = 10024;
    static readonly uint[] mItemQualityEffectID = [0, 0, 14, 11, 15, 13];        // by quality: none, none, green, blue, purple, orange

    ItemDataTemplate? mDropItemRec;
    EffectObjectMount? mQualityEffectObj;
    Character? mPickupCharacter;
    float mCurFlySpeed = 10;                               // units a second
    bool mIsFlying;
    double mFlyStart;

    public override void InitInitObjectData(stMapObjectData data)
    {
        base.InitInitObjectData(data);
        mDropItemRec = ItemManager.Instance.GetItemById(data.dwObjectID);
        // Without a record no model is requested here, so _AddQulityEffect can rely on
        // mDropItemRec once loading has finished.
        if (mDropItemRec == null) { LoggerHelper.Error("掉落物件ID在表中没找到： " + data.dwObjectID); return; }
        PropName = mDropItemRec.GetName();
        if (mDropItemRec.GetDropResName() == "") LoggerHelper.Error("这个物品没有配置掉落模型,物品ID：" + data.dwObjectID);
        LoadObjResource(mDropItemRec.GetDropResName());
    }

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        _AddQulityEffect();
        // Added to the place that was set at creation, once the model is there.
        PropPosition += new Vector3(0, cLift, 0);
    }
    void _AddQulityEffect()
    {
        // Qualities past the end of the table use its last entry: 7 becomes index 5, effect 13.
        // Qualities 0 and 1 find 0 and get no effect.
        if (mItemQualityEffectID[Math.Min(mDropItemRec!.GetQuality(), mItemQualityEffectID.Length - 1)] is > 0 and var effect)
            mQualityEffectObj = EffectSystem.Instance.CreateMountEffect(effect, this);
    }

    public override void DealInteractive(uint charID)
    {
        base.DealInteractive(charID);
        _SendPickUpItemCmd();
    }

    /// <summary>
    /// Doesn't call the base, which would mark the thing for deletion at once and leave no time to
    /// fly.
    /// </summary>
    public override void StartRemoveShow(uint initCharID)
    {
        SoundSystem.Instance.PlaySFXSoundByTableID(cFlySound);
        var scene = MainSceneSystem.Instance;              // a server may call the taker by a number that only it knows
        // With 0 there is no taker, and the next RunFrame ends the flight.
        mPickupCharacter = initCharID == 0 ? null : scene.GetCharacterByID(initCharID) ?? scene.GetCharacterByID(mInteractivePlayerID);
        (mIsFlying, mFlyStart) = (true, App.Current.Clock.Now);
    }

    public override void RunFrame()
    {
        base.RunFrame();
        if (mIsFlying) _UpdatePickFly();
    }
    void _UpdatePickFly()
    {
        if (mPickupCharacter is { PropIsNeedDelete: false } taker && !taker.IsDead() && App.Current.Clock.Now < mFlyStart + cFlyFinishTime)
        {
            var way = taker.PropPosition + new Vector3(0, cHands, 0) - PropPosition;
            // At 10 units a second a frame of 0.05 s moves it 0.5, so the finish distance grows
            // from 0.2 to 0.5.
            float step = mCurFlySpeed * App.Current.Clock.Step, near = MathF.Max(cFlyFinishDis, step);       // in slow pictures it would fly past, again and again
            // Only the distance along the floor counts, not the height. Past this test the way is
            // longer than zero, so Normalize has a direction to work with.
            if (way.X * way.X + way.Z * way.Z > near * near)
            {
                PropPosition += Vector3.Normalize(way) * step;
                return;
            }
        }
        // Reached on arrival, after one second, or when the taker is missing, dead or about to be
        // deleted.
        _FinishRemoveShow();
    }

    public override void ClearObjData()
    {
        EffectSystem.Instance.RemoveEffect(mQualityEffectObj);
        (mQualityEffectObj, mPickupCharacter, mIsFlying) = (null, null, false);
        base.ClearObjData();
    }
}
