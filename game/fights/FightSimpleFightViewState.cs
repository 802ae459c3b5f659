using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Looks at the whole stage of a simple fight, whatever shape the window takes, or for a while closer at somebody.</summary>
public sealed class FightSimpleFightViewState() : ViewState(EViewState.FightSimple)
{
    const float cShape = 16 / 9f;
    // middle, height, and width of what is seen; wider windows see more, for the skills need their room below
    static readonly Vector3 cWhole = new(0, 2.55f, 13);
    const float cClosest = 9, cRoom = 1.5f;                // the least width, and what is seen beside those who stand at its ends

    const uint cTheyChoose = 88288;

    public Character? CloseTo;
    bool mIsToldWho;                                       // the second click on a stray hopes for more than a name
    Vector3 mLook;

    protected override void OnEnter(BaseState? previousState)
    {
        UIMainFightSystem.Instance.OpenUI();
        (CloseTo, mLook, mIsToldWho) = (null, cWhole, false);
        OnUpdate();
    }
    protected override void OnUpdate()
    {
        var wanted = CloseTo is { } who ? _Closer(who) : cWhole;
        mLook = Vector3.Lerp(mLook, wanted, 1 - MathF.Exp(-2.4f * App.Current.Clock.RealStep));
        float shape = (float)App.Current.Input.Width / App.Current.Input.Height;
        CameraSystem.Instance.SetToPositionByWidth(new(mLook.X, mLook.Y, 0), mLook.Z * MathF.Max(1, shape / cShape));
    }

    /// <summary>From the last of the team to whom it faces, with the ground where it always is in the picture.</summary>
    static Vector3 _Closer(Character who)
    {
        float left = who.PropPosition.X, right = left + cRoom;
        foreach (var one in MainSceneSystem.Instance.GetCurFightScene()?.SimpleMainTeam?.SavedAllMembers ?? []) left = MathF.Min(left, one.PropPosition.X);
        left = MathF.Min(left - cRoom, right - cClosest);
        return new((left + right) / 2, cWhole.Y * (right - left) / cWhole.Z, right - left);
    }

    /// <summary>
    /// The first skill waits for its click; whoever tries elsewhere is told where.
    /// Else who is clicked tells the name; nobody can be made a target.
    /// </summary>
    public override void OnTapEmpty()
    {
        if (NewGuideSystem.Instance.IsWaitingForSkill) { UIFloatTextSystem.AddPopupTextYYBID(UINewUserGuideSystem.cThisFirst); return; }
        const float reach = 55;                            // units around the middle of a figure
        var (input, view) = (App.Current.Input, CameraSystem.Instance.PropMainCam.View);
        float Away(FighterActor one)
        {
            var at = view.ToScreen(one.PropPosition + new Vector3(0, one.GetAvatarObj.Height / 2, 0));
            return Vector2.Distance(new(at.X, at.Y), input.Pointer) / input.Unit;
        }
        if (MainSceneSystem.Instance.GetCurFightScene()?.GetAllCharacters().OfType<FighterActor>().MinBy(Away) is not { } who || Away(who) >= reach) return;
        who.ShowName();
        if (who.IsSelfMainRole) return;
        if (mIsToldWho) UIFloatTextSystem.AddPopupTextYYBID(cTheyChoose);
        mIsToldWho = true;
    }
    public override void OnTap(WidgetReference target) => OnTapEmpty();
}
