/*
 * Loads the model of a role from its table row, lets it stand idle once loaded, and passes the end
 * of a walk to MovieFinishCb. MovieSystem creates and places it, and clears it when the movie
 * ends.
 */
namespace Orvelund.Game;

/// <summary>Somebody who is only there for a movie.</summary>
public class MovieShowRole : DymanicObj
{
    /// <summary>
    /// Handlers are added with +=, so one stays until it is taken off with -=.
    /// </summary>
    public Action? MovieFinishCb;

    public MovieShowRole() => mObjType = EObjectType.MovieShowRole;

    public override void InitObj()
    {
        base.InitObj();
        PropEngineObj = new EngineAvatar { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
    }
    public void InitMovieShowRole(uint roleId)
    {
        if (TableHelper.GetRoleInfoRecord(roleId) is { } row) LoadObjResource(row.ModelResPath);
    }
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        PlayAnim(EAnimState.IdleStand);
    }
    public override void OnSimpleMoveFinish()
    {
        base.OnSimpleMoveFinish();
        MovieFinishCb?.Invoke();
    }

    UICharacterMono? Head => (PropEngineObj as EngineAvatar)?.GetCharacterHeadUI();
    public void ShowChatPop(string text) => Head?.ShowChatPop(text, true);
    public void HideChatPop() => Head?.HideChatPop();
}
