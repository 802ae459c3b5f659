/*
 * Covers the tools around effects, portraits, motions, the role stage, the command panel and
 * ribbons. Most tests build a small tree from text with Stage.Tree or open a prepared stage, let
 * the app run for a while, and compare what is on the scene. Play goes through
 * EffectManager.Instance, so a test has to call Manager before it. The times in the tests follow
 * from the life, delay or length written in the tree.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The tools of those who make effects and portraits.</summary>
public class MakerTests
{
    static Template Make(string text) => new(Stage.Tree(text));
    static EffectInstance? Play(string? id, Vector3 at = default) => EffectManager.Instance!.PlayEffect(id, at, Quaternion.Identity, Vector3.One, null);

    /// <summary>"Blow" lasts half a second, "Smoke" as long and half a second more.</summary>
    static EffectManager Manager(App app)
    {
        // Three effects are listed but only the first two get a prefab below; "Lost" stays without
        // one, for the test of effects that cannot be played.
        var list = Stage.Tree("particleprefablist\n  particleprefab _id=Blow _type=World\n  particleprefab _id=Smoke\n  particleprefab _id=Lost");
        var known = list.Get<ParticlePrefabList>()!._particlePrefab;
        (known[0]._prefab, known[1]._prefab) = (Make("particlesysteminstance _lifetime=0.5\n  paper"), Make("modelaniminstance _lifetime=0.5 _deadtime=0.5"));
        return new Node("Effects", app.Scene).Add<EffectManager>(manager => manager.ParticlePrefabList = new(list));
    }

    [Fact]
    public void Effects_are_played_by_name_and_used_again()
    {
        using var app = Stage.Empty();
        var manager = Manager(app);
        var first = Play("Blow", new(1, 2, 3))!;
        // Names are found whatever their case.
        var second = Play("blow")!;                        // the first is still in use
        var smoke = Play("Smoke", new(1, 2, 3))!;
        Assert.NotSame(first, second);
        // Only the effect of type World takes the place it was given. "Smoke" has no type in the
        // list and stays at zero, although it was played with the same position.
        Assert.Equal((new Vector3(1, 2, 3), Vector3.Zero, app.Scene), (first.Node.Position, smoke.Node.Position, first.Node.Parent));
        app.Wait(0.4);
        // Count gives those in use and those at rest. Both "Blow" end at 0.5 and "Smoke" at 0.5 +
        // 0.5 = 1, so it reads (3, 0) at 0.4, (1, 2) at 0.6 and (0, 3) at 1.1 seconds.
        Assert.Equal((3, 0), manager.Count);
        app.Wait(0.2);
        Assert.Equal((1, 2), manager.Count);
        Assert.False(first.Node.Active || first.effectStarted);
        app.Wait(0.5);
        Assert.Equal((0, 3), manager.Count);
        // Of the two "Blow" at rest, the one played first is taken again.
        Assert.Same(first, Play("Blow"));
        Assert.True(first.effectStarted);

        manager.Clear();
        var fresh = Play("Blow")!;
        Assert.NotSame(second, fresh);                     // that one went with the rest
        app.Wait(0.6);
        // By now the time of "first" is over as well, yet "fresh" is the one that comes back:
        // nothing played before Clear is handed out again.
        Assert.Same(fresh, Play("Blow"));

        // A second manager does not take the place of the first while that one lives.
        new Node("Another", app.Scene).Add<EffectManager>();
        Assert.Same(manager, EffectManager.Instance);
        manager.Node.Destroy();
        Assert.Null(EffectManager.Instance);
        Assert.True(first.Destroyed);
    }

    [Fact]
    public void An_effect_that_cannot_be_played_is_told()
    {
        using var app = Stage.Empty();
        Manager(app);
        var told = Stage.Told();
        // Null and empty names are told in the same words, without a search. "Else" is missing
        // from the list, while "Lost" is found there but has no prefab.
        Assert.All([null, "", "Else", "Lost"], id => Assert.Null(Play(id)));
        Assert.Equal(["PlayEffect []", "PlayEffect []", "GetParticlePrefab can't find particle:[Else]", "particlePrefab._prefab is null:[Lost]"], told);
    }

    [Fact]
    public void Who_has_a_higher_place_in_the_queue_is_drawn_later()
    {
        using var app = Stage.Empty();
        var near = new Material { Name = "near" };
        var far = new Material { Name = "far", Queue = 4000 };
        var picture = new Picture();
        picture.Begin(null, null, Matrix4x4.Identity, sort: true);
        // The names speak of the queue and not of the depth: "far" has depth 1 and "near" 50.
        // Sorting by depth alone would not put "far" behind "glass", as both have 1, and "far" was
        // added first. Its queue of 4000 does that.
        foreach (var (material, depth) in new[] { (far, 1f), (near, 50f), (new Material { Name = "glass", Blend = Blend.Alpha }, 1f) }) picture.Add(new Mesh<FlatVertex>(), material, Matrix4x4.Identity, Vector4.One, depth);
        picture.End();
        var order = new List<string>();
        foreach (int i in picture.Order(picture.Passes[0])) order.Add(picture[i].Material.Name);
        Assert.Equal(["near", "glass", "far"], order);

        // The flag is a request that is served once: after one step the paper below has the queue
        // 3500 and the flag is off again.
        var stars = Stage.Tree("particlerqmodifiermono resetrenderqueue=yes particlerenderqueue=3500\n  paper", app.Scene);
        app.Step();
        Assert.Equal((3500, false), (stars.Find<Paper>()!.Queue, stars.Get<ParticleRQModifierMono>()!.ResetRenderQueue));
    }

    [Fact]
    public void A_preview_steps_stands_still_goes_on_and_begins_anew()
    {
        using var app = Stage.Empty();
        // "Own" starts with the tool, while "Late" sits below a helper that holds it back for 0.5
        // seconds. That is why it still counts as finished right after Play and plays after a wait
        // of 0.6.
        var stage = Stage.Tree("fxptoolmono timescale=1.5\n  fxpmain Own\n    paper life=0.2\n  delayactivehelper delay=0.5\n    fxpmain Late\n      paper", app.Scene);
        var tool = stage.Get<FXPToolMono>()!;
        var (own, late) = (stage.Below("Own")!.Get<FxPMain>()!, stage.Below("Late")!.Get<FxPMain>()!);
        app.Step();
        own.FinishStrong();                                // has ended by itself
        tool.Play();
        Assert.Equal((FxState.FS_Playing, FxState.FS_Finshed), (own.State, late.State));
        app.Wait(0.6);
        Assert.Equal(FxState.FS_Playing, late.State);
        // A step lets time crawl at 0.1 for a moment and then stops it at 0. The timer keeps its
        // value meanwhile.
        tool.Step();
        Assert.Equal(0.1f, app.Clock.Scale);
        app.Wait(0.3);
        Assert.Equal(0, app.Clock.Scale);
        float held = tool.PropTimer;
        // Play has two meanings. While time stands still it goes on from the held timer at the
        // tool's own scale of 1.5; while the preview runs it begins anew with the timer at 0, as
        // the next call shows.
        tool.Play();
        Assert.Equal((1.5f, held), (app.Clock.Scale, tool.PropTimer));
        app.Wait(0.1);
        tool.Play();
        Assert.Equal(0, tool.PropTimer);
        // Added while the preview runs, it shoots once by itself and once more when the tool
        // starts everything anew, so a restart also reaches what joined the stage later.
        var counter = Stage.Tree("counttool +oneshot lasttime=9", stage).Get<EffectTests.CountTool>()!;
        app.Wait(0.1);
        tool._PlayFXPToolMain();
        app.Wait(0.1);
        Assert.Equal(2, counter.Shots);
        // The tool is destroyed in the middle of a step, while the scale is still 0.1, and has to
        // put 1.5 back on its way out.
        tool.Step();
        stage.Destroy();
        Assert.Equal(1.5f, app.Clock.Scale);               // the rest of the game doesn't stay behind
    }

    [Fact]
    public void Pictures_are_numbered_and_one_that_cannot_be_written_is_told()
    {
        using var app = Stage.Workshop();
        var workshop = app.Scene.Get<Workshop>()!;
        // Sorted, because the order in which a folder lists its files is not fixed.
        string[] Files(string folder) => [.. Directory.GetFiles(Path.Combine(app.Host.SavedFolder, folder)).Select(Path.GetFileName).Order()!];
        workshop.Show("PortraitStand");
        app.Wait(0.5);
        var photos = app.Scene.Find<RenderRole>()!;
        // The words are text keys. The first button takes the picture and the second changes what
        // is shown.
        var buttons = workshop.Current!.Widgets.All<Button>().FindAll(button => button.Node.Find<Text>()?.Words is "@85400" or "@85401");
        app.Tap(buttons[0]);
        app.Tap(buttons[0]);
        Assert.Equal(["Role_101@0.png", "Role_101@1.png"], Files("角色渲染"));
        app.Tap(buttons[1]);
        app.Wait(0.5);
        Assert.Contains(workshop.Current.Node.All<Figure>(), figure => figure.Model.Name == "BottleGear" || figure.Node.Above<EquipModel>() != null);

        workshop.Show("EffectStand");
        app.Wait(0.2);
        var effects = app.Scene.Find<rendertttt>()!;
        // A file with the name of the folder makes the save fail.
        File.WriteAllText(Path.Combine(app.Host.SavedFolder, "SaveFX"), "in the way");
        effects.OnUserSave();
        Assert.Equal(0, effects.index);
        // The message names the picture that could not be written, and it may take some frames
        // until it is on the screen.
        app.Until(() => app.Keep.All<Text>().Exists(text => text.Words.Contains("SaveFX/EFX0.png")));
        File.Delete(Path.Combine(app.Host.SavedFolder, "SaveFX"));
        effects.OnUserSave();
        // The failed attempt has used up no number, so the first picture that succeeds is still
        // number 0.
        Assert.Equal(["EFX0.png"], Files("SaveFX"));
    }

    [Fact]
    public void Motions_are_gone_through_both_ways()
    {
        using var app = Stage.Empty();
        var stand = new Node("Stand", app.Scene);
        var figure = new Node("Who", stand).Add<Figure>(f => f.Model = app.Assets.Need<Model>("Role_101"));
        var buttons = stand.Add<AnimButtonInputMono>();
        app.Step();
        // Five letters are enough to tell the two motions apart.
        string Next() { buttons.PlayNextAnim(); return figure.Current[..5]; }
        string Before() { buttons.PlayPreAnim(); return figure.Current[..5]; }
        Assert.Equal(["Attac", "Skill", "Attac"], [Next(), Next(), Next()]);
        buttons.curIdx = 0;
        // Going back from index 0 comes round to the last motion. The tuple is filled from left to
        // right, so the index is read after the call.
        Assert.Equal(("Skill", 0), (Before(), buttons.curIdx));
        // Going back right after going on shows the same motion again: the second Next gives
        // "Skill", and so does Before.
        Assert.Equal(["Attac", "Skill", "Skill"], [Next(), Next(), Before()]);
    }

    [Fact]
    public void Each_duty_has_its_own_place_on_the_stage()
    {
        using var app = Stage.Login();
        var stage = CreateRoleModelSystem.Instance;
        // Null both when no duty has a place yet and when its figure has not been loaded, so
        // callers wait before they look.
        Figure? Shown() => stage.GetCurRoleModelParent()?.Find<Figure>();
        stage.ShowRoleByDuty(1);
        app.Wait(0.3);
        var first = Shown()!;
        // Asking for the duty that is already shown keeps its figure and does not load another.
        stage.ShowRoleByDuty(1);
        app.Wait(0.3);
        Assert.Same(first, Shown());
        stage.ShowRoleByDuty(2);
        stage.ShowRoleByDuty(3);                           // the second arrives too late
        app.Wait(0.3);
        Assert.True(first.Destroyed);
        // Only one figure may stand below the common parent. Had the model of duty 2 been placed
        // when it came, there would be two.
        Assert.Equal(("QSPos", "QS:QS", 1), (Shown()!.Node.Parent!.Name, stage.ModelKey, Shown()!.Node.Parent!.Parent!.All<Figure>().Count));
        // The system is a single instance that outlives the scene, so it must notice that its
        // figure is gone and make a new one, even for the same duty.
        Shown()!.Node.Parent!.Parent!.Destroy();           // the scene of the stage is left
        stage.ShowRoleByDuty(3);
        app.Wait(0.3);
        Assert.False(Shown()!.Destroyed);
        stage.DestroyShowMDuty();
        Assert.Null(stage.GetCurRoleModelParent());
        stage.ShowRoleByDuty(1);
        app.Wait(0.3);
        Assert.NotNull(Shown());
    }

    [Fact]
    public void The_panel_gives_orders_and_finds_items()
    {
        using var app = Stage.Ship();
        DevCommands.Run("open UIGMPanel");
        app.Wait(1);                                       // the loading picture has gone
        var panel = app.Keep.Find<UIGMPanelCtrl>()!;
        var buttons = panel.gridCommand.Node.All<GmCommandItemCtrl>();
        // The buttons stand in the order of their ids, 0 to 25. Click relies on that when it uses
        // a command's number as the index.
        Assert.Equal(Enumerable.Range(0, 26).Select(i => (uint)i), buttons.Select(button => button.commandid));
        void Click(enumGmCommand command) => Touches.Click(buttons[(int)command].evtClick);
        // This command only fills the input line and waits for the confirm button, whereas the
        // shadow commands act at once.
        Click(enumGmCommand.eGmCommandGetObj);
        Assert.Equal("//fetch id=0 num=1000", panel.inputCommand.Words);
        Click(enumGmCommand.eGmCommandCloseShadow);
        Assert.False(Shadows.Of(app).Enabled);
        Click(enumGmCommand.eGmCommandOpenShadow);
        Assert.True(Shadows.Of(app).Enabled);

        var rows = () => panel.bagGrid.Node.All<GmBagItemCtrl>().ConvertAll(row => row.labelitemid.Words);
        // The grid has rows for only a part of its entries, so Total and not the number of rows
        // tells how many there are.
        Assert.True(panel.bagGrid.Total > rows().Count);
        panel.inputSearch.Words = "1002";
        app.Tap("evtSearch");
        Assert.Equal(["1002"], rows());
        // A click on a row prepares the command for that item; the confirm button then carries it
        // out and 1000 pieces arrive.
        Touches.Click(panel.bagGrid.Node.Find<GmBagItemCtrl>()!.evtItemClick);
        app.Tap("evtConfirm");
        Assert.Equal(1000u, BagSystem.Instance.GetItemCountById(1002));
        panel.inputSearch.Words = "nothing like this";
        app.Tap("evtSearch");
        Assert.Empty(rows());
        app.Tap("evtReset");
        Assert.NotEmpty(rows());
        // Nothing is compared here: an empty line, a missing or unreadable number and a mixture of
        // arguments just must not throw.
        foreach (var words in (string[])["", "//mat=5", "//mat=x", "//test flag=12 id=101"])
        {
            panel.inputCommand.Words = words;
            app.Tap("evtConfirm");
        }
        app.Tap("evtClose");
        Assert.False(UIGMPanelSystem.Instance.IsVisible());
    }

    [Fact]
    public void A_ribbon_carries_along_what_hangs_on_it()
    {
        using var app = Stage.Empty();
        new Node("Eye", app.Scene) { Position = new(0, 0, -10) }.Add<Camera>();
        // The curve runs from 0 to 3 along X within one second. A binding with t=1 rides on the
        // front end and one with t=0 stays at the start.
        var node = Stage.Tree("hypertrailrenderer curve=\"0,0,0 1,0,0 2,0,0 3,0,0\" +oneshot lasttime=1\n  trailbinding Head t=1\n  trailbinding Tail t=0", app.Scene);
        var ribbon = node.Get<HyperTrailRenderer>()!;
        (ribbon.PropMeshCount, ribbon.PropDuration) = (1, -2);
        // Values out of range are moved to the nearest one allowed: at least 2 meshes and no
        // duration below 0.
        Assert.Equal((2, 0), (ribbon.PropMeshCount, ribbon.PropDuration));
        app.Wait(0.5);
        // Half the time makes half the way, 3 * 0.5 = 1.5. The tail has to match exactly, while
        // the head may be off by a frame or so.
        Assert.Equal((1.5f, 0), (node.Below("Head")!.Position.X, node.Below("Tail")!.Position.X), (a, b) => MathF.Abs(a.Item1 - b.Item1) < 0.1f && a.Item2 == b.Item2);
        ribbon.Stop();
        app.Wait(1);
        Assert.InRange(node.Below("Head")!.Position.X, 1.4f, 1.6f);      // stays where it was
        ribbon.PropLength = 2;
        // A new length does not show at once: 3 is still read here, and the 2 takes hold with the
        // next Play, where the head ends at X = 2.
        Assert.Equal(3, ribbon.PropLength);
        ribbon.Play();
        app.Wait(1.1);
        Assert.Equal(2, node.Below("Head")!.Position.X, 0.01f);          // the path ends sooner
    }

    [Fact]
    public void Notes_of_its_maker_stay_with_an_effect()
    {
        using var app = Stage.Empty();
        var notes = Stage.Tree("fxpeditorsetting +fxpsetting type=vector proprityname=_Wind vec=1,2,3,4 +fxpsetting val=0.5", app.Scene).Get<FXPEditorSetting>()!.Settings;
        // A setting without a type counts as FLOAT and has an empty name instead of null.
        Assert.Equal([(FXPSetting.PropType.VECTOR, "_Wind", 4, 0), (FXPSetting.PropType.FLOAT, "", 0, 0.5f)], notes.Select(note => (note.Type, note.ProprityName, note.Vec.W, note.Val)));
    }
}
