using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Shows who stands for a duty, for a choice at the beginning of a journey: each of the three has a place of its own on one stage.
/// A <see cref="Pane"/> shows the picture, as with the <see cref="ShowModelSystem"/>.
/// </summary>
public sealed class CreateRoleModelSystem : GameSystemBase
{
    public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>();

    const string cStage = "CreateRole:CreateRoleModel";
    const int cLayer = 6;                                  // only the camera of the stage sees it
    static readonly Vector3 cPlace = new(500);
    static readonly (string Model, string Place)[] cDuties = [("", ""), ("ZS:ZS", "ZSPos"), ("FS:FS", "FSPos"), ("QS:QS", "QSPos")];

    int mCurDutyID;                                        // 1 to 3; 0 for nobody
    Node? mShowAvatarObj, mZSPosTrans, mFSPosTrans, mQSPosTrans;
    Figure? mShowAvatar;
    AnimCtrl? mEngModelAnimCtrl;
    Camera? mTexCam;
    int mRequest;                                          // what arrives for an older one is dropped

    public Target Picture { get; } = new(1);
    public string ModelKey => cDuties.ElementAtOrDefault(mCurDutyID).Model ?? "";

    public void ShowRoleByDuty(int duty)
    {
        if (mShowAvatarObj is { Destroyed: true }) DestroyShowMDuty();   // the stage has gone with its scene
        if (duty == mCurDutyID) return;
        mCurDutyID = duty;
        if (mShowAvatarObj != null) { CreateModel(); return; }
        int request = ++mRequest;
        ResourceSystem.Instance.LoadUIPrefabAndInstantiate(cStage, stage =>
        {
            if (request != mRequest || stage == null) { stage?.Destroy(); return; }
            (mShowAvatarObj, stage.Position, stage.LocalScale) = (stage, cPlace, Vector3.One);
            (mZSPosTrans, mFSPosTrans, mQSPosTrans) = (stage.Child("ZSPos"), stage.Child("FSPos"), stage.Child("QSPos"));
            mTexCam = stage.Child("ModelCam")?.Get<Camera>();
            if (mTexCam != null) mTexCam.Target = Picture;
            _OnLoadShowFinish();
        });
    }
    void _OnLoadShowFinish() => CreateModel();

    public Node? GetCurRoleModelParent() => mCurDutyID switch { 1 => mZSPosTrans, 2 => mFSPosTrans, 3 => mQSPosTrans, _ => null };

    void CreateModel()
    {
        if (mShowAvatar.Alive()) mShowAvatar.Node.Destroy();
        mShowAvatar = null;
        int request = ++mRequest;
        ResourceSystem.Instance.LoadRole(ModelKey, model =>
        {
            if (request != mRequest || model?.Get<Figure>() is not { } figure || GetCurRoleModelParent() is not { } place) { model?.Destroy(); return; }
            model.SetParent(place);
            model.LocalAngles = place.LocalAngles;         // figures know only their own turn
            (model.Layer, figure.Switch, mShowAvatar) = (cLayer, 100, figure);
            mEngModelAnimCtrl = new(figure);
            mEngModelAnimCtrl.PlayAnim(EAnimState.Cheer);
        });
    }

    public void DestroyShowMDuty()
    {
        mRequest++;
        if (mTexCam.Alive()) (mTexCam.Enabled, mTexCam.Target) = (false, null);
        mShowAvatarObj?.Destroy();
        (mCurDutyID, mShowAvatar, mShowAvatarObj, mZSPosTrans, mFSPosTrans, mQSPosTrans, mEngModelAnimCtrl) = (0, null, null, null, null, null, null);
    }
}
