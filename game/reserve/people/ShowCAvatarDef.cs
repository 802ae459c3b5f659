using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets a figure on show stand, answer a click, change its clothes and get up again, and hangs things on it.</summary>
public sealed class ShowCAvatarDef : Component
{
    const string cStand = "Stand", cShow = "ShowStand", cClick = "Cheer";

    public Node? mBe_attackTF, mRightHandTF, mLeftHandTF, mHeadTF, mBuffTF, mWingTF;       // nothing: the figure's own bones
    public string isStand = "";                            // "show_stand" or "show": how it begins
    Figure? mCurShowAnimCtrl;
    float mShowAnimTime = 5;                               // seconds
    double mNextCanShowAnimTimePos;

    protected override void OnStart()
    {
        if (mCurShowAnimCtrl == null) InitAnimator();
        if (isStand == "show_stand") PlayStandModelAnim(); else if (isStand == "show") PlayChangeModelAnim();
        (mNextCanShowAnimTimePos, mShowAnimTime) = (0, GetAnimTime(cClick));
    }
    public void InitAnimator() => mCurShowAnimCtrl = Node.Get<Figure>();
    public void setStand(string stand) => isStand = stand;

    /// <summary>With a moment of rest; 5 seconds when there is no such clip.</summary>
    public float GetAnimTime(string clip) => mCurShowAnimCtrl?.Model.Clips?.All.GetValueOrDefault(clip) is { } found ? found.Length + 0.2f : 5;

    /// <summary>Answers a click on the figure, unless it still moves after the last one.</summary>
    public void PlayShowModelAnim()
    {
        if (mCurShowAnimCtrl?.Plays(cStand) != true || App.Clock.Now < mNextCanShowAnimTimePos) return;
        mCurShowAnimCtrl.Play(cClick);
        mNextCanShowAnimTimePos = App.Clock.Now + mShowAnimTime;
    }
    public void PlayChangeModelAnim() => mCurShowAnimCtrl?.Play(cShow, restart: true);
    public void PlayStandModelAnim() => mCurShowAnimCtrl?.Play(cStand);
    public void PlayReliveModelAnim() => mCurShowAnimCtrl?.Play(cStand, restart: true);

    public void _CreatePendantLua(Node pendant, uint slot, Vector3 scale) => _CreatePendant(pendant, (EEffectSlotType)slot, scale);
    public void _CreatePendant(Node pendant, EEffectSlotType slot, Vector3 scale)
    {
        foreach (var child in pendant.Children) (child.LocalPosition, child.LocalRotation, child.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        var place = slot switch
        {
            EEffectSlotType.EEST_Head => mHeadTF ?? _Bone(EAvatarSlot.Head),
            EEffectSlotType.EEST_Buff => mBuffTF ?? _Bone(EAvatarSlot.effect),
            EEffectSlotType.EEST_LeftHand => mLeftHandTF ?? _Bone(EAvatarSlot.Lhand),
            EEffectSlotType.EEST_RightHand => mRightHandTF ?? _Bone(EAvatarSlot.Rhand),
            EEffectSlotType.EEST_HitPoint => mBe_attackTF ?? _Bone(EAvatarSlot.C),
            _ => null
        };
        if (place == null) return;
        pendant.SetParent(place);
        pendant.LocalScale = scale;
    }
    Node? _Bone(EAvatarSlot slot) => AvatarSlotManager.GetSlotBySlotType(slot, Node);
}
