/*
 * Builds one large test screen from a template text and saves it in four window sizes. The test
 * closes the ship's main interface, hangs the tree under the UI root and then brings widgets into
 * states by hand: buttons held down, typed text, a scrolled list. The names in the text are the
 * link between the two, so a widget renamed there must be renamed in the test as well.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every kind of widget in all its states, in windows of all shapes, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class GalleryPictures
{
    /// <summary>
    /// Indentation puts a widget inside the one above it, and each repeats its content with the
    /// word in braces replaced, so the first look gives Normal_yellow, Normal_cream, Normal_red and
    /// Normal_blue. The values cover the ends as well as the middle: sliders at 0 and 0.4, bars at
    /// 0, 0.7 and 1, where 0.7 agrees with its caption of 840 out of 1,200.
    /// </summary>
    const string gallery = """
        box Gallery fill picture=white color=shoal
          table tl 20,16 columns=4 gap=14
            each look yellow cream red blue
              button Normal_{look} 150x54 {look} > c 0,-3 fit=126 @901
            each look yellow cream red blue
              button Down_{look} 150x54 {look} > c 0,-3 fit=126 @902
            each look yellow cream green card
              button Off_{look} 150x54 {look} off=yes > c 0,-3 fit=126 "A caption that is far too long"
          box tl 20,226 640x118 picture=sheet
            slider Slider l 16,-28 240x36 value=0.4
            slider Slider0 l 16,28 240x36 value=0 off=yes
            toggle ToggleOn l 280,-28 44x44 on=yes
              box c 0,0 30x30 picture=m_check color=starboard
            toggle ToggleOff l 280,28 44x44
              box c 0,0 30x30 picture=m_check color=starboard
            field Field l 350,-28 270x46 "Maren 玛伦" > l 14,0 size=18
            field Empty l 350,28 270x46 > l 14,0 size=18
          bar tl 20,360 200x24 value=0.7 color=water
            text number "840/1,200"
          bar tl 240,360 200x24 value=0 color=power
          bar tl 460,360 200x24 value=1 color=food
          box tl 20,400 300x210 window
            scroll List fill:12
              grid Grid tl 0,4 cell=270x60 columns=1
                each n 1 2 3 4 5 6
                  button Row{n} 262x52 card > l 16,-2 face=hull size=18 "Row {n}"
          box tl 340,400 320x210 picture=tip
            text Written tl 18,16 284x0 "The sea came up the stairs and [ffc532]stayed[-]. 海水漫上楼梯，[ffc532]再也没有退去[-]。" +typewriter speed=40
            text Most bl 18,60 most=200 size=15 color=foam "Short"
            text Most2 bl 18,14 most=280 size=15 color=foam "A longer text breaks at its greatest width, not before"
          box tr 20,16 320x300 picture=sheet
            table Table tl 14,14 columns=2 gap=10
              each size 40x40 120x24 90x70 60x30 30x80 140x50
                box {size} picture=cell_2
          box tr 20,330 320x280 picture=sheet
            tween wave
              box c 0,-80 60x60 picture=chest
            tween move=-60,0 moveTo=60,0 time=1 ease=wave loop=yes
              box c 0,0 60x60 picture=lifebuoy
            tween wide=40,260 time=1.6 ease=both loop=yes
              bar Wide c 0,80 100x24 color=metal
        """;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(800, 500)]
    [InlineData(1920, 1080)]
    public void All_widgets(int width, int height)
    {
        using var app = Stage.Ship(Stage.Window(width, height));
        app.Wait(2);
        UIMainInterfaceSystem.Instance.CloseUI();
        var root = UIManagerSystem.Instance.sUIRoot;
        new Templates(app.Assets.Words).Read("Gallery", gallery, app.Assets.Find)!.SetParent(root, Keep.Local);
        Button Get(string name) => root.Below(name)!.Get<Button>()!;
        app.Wait(0.6);
        foreach (var look in (string[])["yellow", "cream", "red", "blue"]) Get("Down_" + look).Down = true;
        // The tap comes first, so that the characters typed next go into this field.
        app.Tap("Field");
        app.Type("!?");
        // Three cells of 60 and the grid's offset of 4 put Row4 at 184 to 244, past the end of a
        // window 210 high, so the list has to move to show it.
        root.Below("List")!.Get<Scroll>()!.Show(root.Below("Row4")!);
        app.Wait(1);
        app.Save($"widgets_{width}x{height}");
    }
}
