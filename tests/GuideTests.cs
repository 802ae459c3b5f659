using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>A new captain does what the guide shows, and nothing else.</summary>
public class GuideTests
{
    internal static uint Step => NewGuideSystem.Instance is { PropIsInGuideScene: true } guide ? guide.PropCurGuideID : 0;
    static UINewUserGuideCtrl? Guide => UIManagerSystem.Instance.sUIRoot.Find<UINewUserGuideCtrl>();

    static Vector2 Pixel(App app, Box box)
    {
        var middle = box.Area.At(new(0.5f));
        return new(middle.X * app.Input.Unit, app.Input.Height - middle.Y * app.Input.Unit);
    }
    static void Tap(App app, Box box)
    {
        (app.Input.Pointer, app.Input.Down) = (Pixel(app, box), true);
        app.Step();
        app.Input.Down = false;
        app.Step();
    }

    static UINpcDialogCtrl? Talk => UIManagerSystem.Instance.sUIRoot.Find<UINpcDialogCtrl>();
    /// <summary>The end of what is being said, so that pages can be told apart.</summary>
    internal static string Page => Talk is { } talk ? "_" + talk.LabelNpcDescribe.Words.Length : "";

    /// <summary>The player sees something to do, and has read what there is to read.</summary>
    internal static bool HasTask => Talk is { } talk ? talk.SpriteArrow.Active
        : Guide is { Node.ActiveInTree: true } ui && (ui.WidgetGameStart.Active ? !ui.LabelGameStartDesc.Node.Get<Typewriter>()!.Writing : ui.WidgetRealClick.Node.Active && ui.EvtRealClick.Node.Active || ui.WidgetDrag.Active);

    /// <summary>Does what the guide shows.</summary>
    internal static void Obey(App app)
    {
        if (Talk is { } talk) { Tap(app, talk.EvtNpcDialogClose); return; }
        var ui = Guide!;
        if (!ui.WidgetDrag.Active) { Tap(app, ui.WidgetGameStart.Active ? ui.EvtCommonMaskClick : ui.EvtRealClick); return; }
        (app.Input.Pointer, app.Input.Down) = (Pixel(app, ui.SpriteDragCircle), true);
        app.Wait(0.6);
        var from = app.Input.Pointer;
        for (int i = 1; i <= 10; i++) { app.Input.Pointer = Vector2.Lerp(from, Pixel(app, ui.WidgetDragTarget), i / 10f); app.Step(); }
        app.Input.Down = false;
        app.Step();
    }

    [Fact]
    public void Led_by_the_hand()
    {
        using var app = Stage.Ship(guide: true);
        app.Until(() => Step == 0, each: () => { if (HasTask) Obey(app); });
    }
}
