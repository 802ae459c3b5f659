using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>A new captain who does what the guide shows, and nothing else.</summary>
static class Beginner
{
    public static uint Step => NewGuideSystem.Instance is { PropIsInGuideScene: true } guide ? guide.PropCurGuideID : 0;
    public static UINewUserGuideCtrl? Guide => UIManagerSystem.Instance.sUIRoot.Find<UINewUserGuideCtrl>();

    static UINpcDialogCtrl? Talk => UINpcDialogSystem.Instance.State == EUIState.Open ? UIManagerSystem.Instance.sUIRoot.Find<UINpcDialogCtrl>() : null;
    /// <summary>Tells the pages of a talk apart.</summary>
    public static string Page => Talk is { } talk ? "_" + talk.LabelNpcDescribe.Words.Length : "";

    /// <param name="reads">waits until a text is complete</param>
    /// <returns>whether the player sees something to do</returns>
    public static bool HasTask(bool reads = false)
    {
        if (UIMessageBoxSystem.Instance.GetComfirmBtn() != null) return true;            // full stores ask
        if (Talk is { } talk) return !reads || talk.SpriteArrow.Active;
        if (Guide is not { Node.ActiveInTree: true } ui) return false;
        if (ui.WidgetGameStart.Active) return !reads || !ui.LabelGameStartDesc.Node.Get<Typewriter>()!.Writing;
        return ui.WidgetRealClick.Node.Active || ui.WidgetDrag.Active;
    }

    /// <summary>Does what the guide shows.</summary>
    public static void Obey(App app)
    {
        if (UIMessageBoxSystem.Instance.GetComfirmBtn() is { } yes) { app.Tap(yes); return; }
        if (Talk is { } talk) { app.Tap(talk.EvtNpcDialogClose); return; }
        var ui = Guide!;
        if (ui.WidgetDrag.Active) app.Carry(ui.SpriteDragCircle, ui.WidgetDragTarget);
        else app.Tap(ui.WidgetGameStart.Active ? ui.EvtCommonMaskClick : ui.WidgetRealClick);
    }

    /// <param name="until">else as long as the guide has something to show</param>
    public static void Play(App app, Func<bool>? until = null)
    {
        until ??= () => Step == 0;
        for (int i = 0; !until(); i++)
        {
            Assert.True(i < 60 * 300, $"stuck at {Step}");
            if (HasTask()) Obey(app); else app.Step();
        }
    }
    /// <summary>Until it is the captain's turn in a step.</summary>
    public static void PlayTo(App app, uint step) => Play(app, () => Step == step && HasTask());

    /// <summary>A full ship whose workshop and reading room have just been built.</summary>
    public static void Later(DBAccountData account, uint saved)
    {
        Voyage.Late(account);
        foreach (var room in account.RoomData) if (room.RoomType is (uint)ERoomType.Research or (uint)ERoomType.Library) room.HasRoleList = [0, 0];
        account.MainData.NewUserGuideID = saved;
    }
}
