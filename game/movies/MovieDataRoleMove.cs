using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody runs from one marker of the stage to another.</summary>
public sealed class MovieDataRoleMove : MovieDataBase
{
    Node? EndTrans;
    MovieShowRole? mShowRole;                              // nobody when a marker or the role is missing: then the clip is over at once
    bool mIsMoveFinish, mIsWaitingResLoad;

    public override void InitMovieClip(RecordMovie record)
    {
        base.InitMovieClip(record);
        var scene = MainSceneSystem.Instance.GetCurFightScene();
        var start = scene?.GetMovieTrans(record.StartPos - 1);
        EndTrans = scene?.GetMovieTrans(record.EndPos - 1);
        if (start == null || EndTrans == null) LoggerHelper.Error("影片中角色位置没找到");
        else if (TableHelper.GetRoleInfoRecord(record.DialogRoleID) != null)
            mShowRole = MovieSystem.Instance.CreateMovieShowRole(record.DialogRoleID, start.Position, Space.Angles(start.Rotation).Y, _OnMoveFinish);
    }

    public override void StartClip()
    {
        base.StartClip();
        mIsWaitingResLoad = true;
        GameViewSystem.Instance.LookAtFighter(null);       // the whole stage is seen, also where somebody comes on
    }

    public override bool UpdateClip()
    {
        if (mShowRole == null) return true;
        if (mIsWaitingResLoad)
        {
            if (!mShowRole.IsLoadObjResFinish()) return false;
            mShowRole.StartSimpleMove(null, EndTrans!.Position, useWalking: false);
            mIsWaitingResLoad = false;
            return false;
        }
        mShowRole.RunFrame();
        return mIsMoveFinish;
    }

    void _OnMoveFinish()
    {
        if (!mIsPlaying) return;                           // another move of the same role
        mIsMoveFinish = true;
        mShowRole!.PlayAnim(EAnimState.IdleStand);
        mShowRole.SetRotYImm(EndTrans!.LocalAngles.Y);
    }
}
