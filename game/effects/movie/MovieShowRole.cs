namespace Orvelund.Game;

/// <summary>Somebody who is only there for a movie.</summary>
public class MovieShowRole : DymanicObj
{
    public Action? MovieFinishCb;
    public void InitMovieShowRole(uint roleId) { }
    public void ShowChatPop(string text) { }
    public void HideChatPop() { }
}
