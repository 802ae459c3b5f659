using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Shows one person as a turning figure in a place of their own, for the screens that tell about people.
/// A <see cref="Pane"/> shows the picture: <c>pane.Image = ShowModelSystem.Instance.Picture</c>.
/// </summary>
public sealed class ShowModelSystem : GameSystemBase
{
    public static ShowModelSystem Instance => App.Current.Single<ShowModelSystem>();

    const string sShowModelTemplatePath = "Character:ShowRoleModel";
    const int cLayer = 5;                                                // only the camera there sees it
    static readonly Vector3 cPlace = new(500);
    const float cHeight = 2.6f;                                          // what is taller is shown smaller

    Node? mShowAvatarObj;
    Figure? mFigure;
    float mTime;
    int mRequest;                                                        // what arrives for an older one is dropped

    public Target Picture { get; } = new(1);

    public void CreateShowModel(string toShowRoleRes)
    {
        DestroyShowModel();
        int request = mRequest;
        ResourceSystem.Instance.LoadUIPrefabAndInstantiate(sShowModelTemplatePath, room =>
        {
            if (request != mRequest || room == null) { room?.Destroy(); return; }
            mShowAvatarObj = room;
            room.Position = cPlace;
            room.Find<Camera>()!.Target = Picture;
            ResourceSystem.Instance.LoadRole(toShowRoleRes, model => _OnModel(request, model));
        });
    }

    void _OnModel(int request, Node? model)
    {
        if (request != mRequest || model?.Get<Figure>() is not { } figure) { model?.Destroy(); return; }
        model.SetParent(mShowAvatarObj);
        model.Layer = cLayer;
        model.LocalScale = new(MathF.Min(1, cHeight / figure.Height));
        (mFigure, mTime, figure.Switch) = (figure, 0, 100);
        mShowAvatarObj!.Layer = cLayer;
        mShowAvatarObj.Add<Shadows>().Add(figure);
        figure.Play("Cheer");
    }

    /// <summary>Turns to and fro, and shows itself from time to time.</summary>
    public override void SysUpdate()
    {
        if (mFigure == null) return;
        float before = mTime;
        mTime += App.Current.Clock.RealStep;
        mFigure.Node.LocalAngles = new(0, 180 + 50 * MathF.Sin(mTime * 0.7f), 0);
        if ((int)(mTime / 7) != (int)(before / 7)) mFigure.Play("ShowStand");
    }

    /// <summary>The figure cheers, for the player has touched it. A cheer that still plays goes on.</summary>
    public void PlayShowModelAnim() => mFigure?.Play("Cheer");

    public void DestroyShowModel()
    {
        mRequest++;
        mShowAvatarObj?.Destroy();
        (mShowAvatarObj, mFigure) = (null, null);
    }
}
