/*
 * Walks through the workshop's stands in one app, uses each as a maker would by clicks, drags and
 * typed words, and saves pictures between. Show changes the stand and lets it settle, Choose
 * clicks an entry in a list, and Save adds the window height to the name, which tells the two runs
 * apart. The waits are short where something moving has to be caught.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The makers' tools while somebody works with them.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class MakerPictures
{
    /// <summary>
    /// Entry 0 is therefore Children[1], and entry 2 is Children[3]; a list that is too short
    /// throws.
    /// </summary>
    static void Choose(App app, string list, int entry) => Touches.Click(app.Keep.Below(list)!.Children[entry + 1].Get<Button>()!);          // the first one is the pattern

    [Theory]
    [InlineData(ELanguageType.Lan_English, 1280, 720)]
    [InlineData(ELanguageType.Lan_Chinese, 1024, 700)]
    public void Tools_at_work(ELanguageType language, int width, int height)
    {
        using var app = Stage.Workshop(Stage.Window(width, height), language);
        var workshop = app.Scene.Get<Workshop>()!;
        void Show(string stand) { workshop.Show(stand); app.Wait(1); }
        void Save(string name) => app.Save($"makers_{name}_{height}");

        Show("EffectStand");
        Choose(app, "Effects", 2);
        app.Wait(0.05);
        app.Tap("BtnPlay");
        app.Wait(0.1);
        app.Tap("BtnStep");
        app.Wait(0.4);
        app.Scene.Find<rendertttt>()!.OnUserSave();
        Save("effect");

        Show("PortraitStand");
        // The button is found by the words on it; if no button shows them, the test stops here.
        Touches.Click(workshop.Current!.Widgets.All<Button>().Find(button => button.Node.Find<Text>()?.Words == "@85401")!);
        app.Wait(0.2);
        app.Tap("BtnNext");
        app.Wait(0.35);
        app.Save($"makers_portrait_{height}");
        app.Scene.Find<RenderRole>()!.OnUserSave();
        Save("portrait");
        var folder = Environment.GetEnvironmentVariable("ORVELUND_PICTURES");
        // When the variable names a folder, each PNG below the app's saved folder is copied there
        // under its bare name with "photo_" in front, replacing an older copy.
        if (folder != null) foreach (var photo in Directory.GetFiles(app.Host.SavedFolder, "*.png", SearchOption.AllDirectories)) File.Copy(photo, Path.Combine(folder, "photo_" + Path.GetFileName(photo)), true);

        Show("ShakeStand");
        var slider = app.Keep.Below("Value6")!.Get<Slider>()!;
        app.Tap(slider);
        // Draws a stroke of twelve points across the curve box. i / 11f runs from 0 to 1, and the
        // sine keeps the height between 0.1 and 0.9 of the box, so the stroke stays inside: i = 0
        // gives (0, 0.5).
        app.Touch([.. Enumerable.Range(0, 12).Select(i => { var at = app.Keep.Below("Curve6")!.Get<Box>()!.Area.At(new(i / 11f, 0.5f + 0.4f * MathF.Sin(i))); return (at.X, at.Y); })]);
        app.Tap("BtnShake");
        app.Wait(0.05);
        Save("shake");
        app.Wait(1);
        app.Tap("BtnWrite");

        Show("NamedEffectStand");
        Save("named");
        Show("DutyStand");
        app.Tap("BtnDuty3");
        app.Wait(1);
        Save("duty");

        Show("LayoutStand");
        Choose(app, "Maps", 2);
        app.Wait(0.7);
        var tools = app.Scene.Find<FightRoomTools>()!;
        var room = tools.Rooms[1];
        // Aims two units above the room's position. Dividing by Unit brings pixels to the scale
        // that Touch takes, and the next line turns the height round by subtracting it from the
        // window's.
        var at = Stage.Pixel(room.Node.Position + new Vector3(0, 2, 0)) / app.Input.Unit;
        app.Touch((at.X, height / app.Input.Unit - at.Y));
        Choose(app, "Strays", 3);
        app.Wait(0.5);
        app.Tap("BtnEnter");
        app.Wait(0.2);
        Save("layout");

        Show("OrderStand");
        Save("panel");
        app.Keep.Find<UIGMPanelCtrl>()!.inputSearch.Words = "10";
        app.Tap("evtSearch");
        // The click goes to the first item found after the search, so the search has to come
        // first.
        Touches.Click(app.Keep.Find<GmBagItemCtrl>()!.evtItemClick);
        app.Wait(0.3);
        Save("panel2");
    }
}
