/*
 * Asks for assets by three ways: through ResourceSystem, which answers by callback, through
 * AssetBundleManager, which opens bundles by name, and straight from app.Assets. Each test makes
 * an app of its own first, then fetches the static instances, and disposes the app at the end.
 * Requests made with callbacks are answered while the app runs its frames, so a test has to call
 * Wait, Step or Until before it looks at what came. Some tests also damage, add or remove packs to
 * see what loading falls back on.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class ResourceTests
{
    [Fact]
    public void Every_kind_of_asset_comes_by_its_key_in_a_later_frame()
    {
        using var app = Stage.Ship();
        var got = new List<object?>();
        var resources = ResourceSystem.Instance;
        resources.LoadUIPrefabAndInstantiate("Task:UITask", got.Add);
        resources.LoadUIPrefabObj("Task:UITaskListBar", null, got.Add);
        resources.LoadRoomRes("Room_202:Room_202", got.Add);
        resources.LoadRole("Role_301:Role_301", got.Add);
        resources.LoadUITexture("TexHeroIcon", "Head_301.png", null, got.Add);
        resources.LoadAudio("Sound_1001:Sound_1001", null, got.Add);
        resources.LoadAudioMixerRes("AudioMixer:MainSoundMixer.mixer", null, got.Add);
        resources.LoadRoleEquip("Role_301:Role_301", got.Add);           // what people wear lies beside them
        resources.LoadRoomRes("Room_999:Room_999", got.Add);
        resources.LoadRoomRes("Room_202", got.Add);        // no key at all: an answer all the same, or somebody waits for ever
        // Nothing may have answered from inside its own call: callers rely on the callback coming
        // only once frames run.
        Assert.Empty(got);
        app.Wait(0.1);
        // Types are compared by position, so this holds the answers to the order of the requests
        // as well. The two nulls belong to the unknown room and to the key without a colon.
        Assert.Equal([typeof(Node), typeof(Template), typeof(Node), typeof(Node), typeof(Sprite), typeof(Sound), typeof(Mixer), typeof(Node), null, null], got.Select(o => o?.GetType()));
        Assert.NotNull(((Node)got[3]!).Get<Figure>());

        Pending? change = null;
        var before = app.Scene;
        // The callback hands over the running change, and the pattern in the loop also covers the
        // frames in which it is still null. The old scene is looked at only after Done.
        resources.LoadScene("Login:Login", c => change = c);
        while (change is not { Done: true }) app.Step();
        Assert.False(before.Alive());
        Assert.Equal("Login", app.Scene.Name);
    }

    /// <summary>
    /// Sorted, so that the expected lists do not depend on the order in which bundles were opened.
    /// </summary>
    static string[] Open(App app) => [.. app.Assets.Bundles.Select(b => b.Name).Order()];

    /// <summary>
    /// Only the role is asked for, yet its clips are open beside it after a wait of 30, because the
    /// living node uses them. Once the node is destroyed and a further 11 have passed, both bundles
    /// must be closed and the model must be free for the collector.
    /// </summary>
    [Fact]
    public void A_bundle_stays_open_with_all_it_needs_while_somebody_uses_it_and_leaves_nothing_behind()
    {
        using var app = Stage.Empty();
        AssetBundleManager.Instance.PreLoadManifest(() => { });
        var model = Tove(app);
        for (int i = 0; i < 50 && model.IsAlive; i++) { GC.Collect(); GC.WaitForPendingFinalizers(); Thread.Sleep(20); }      // others run beside it
        Assert.False(model.IsAlive);
        Assert.Equal(["misc"], Open(app));

        // A method of its own, so that the node and the closure holding it go out of reach when it
        // returns. Only the weak reference comes out; a strong one in the test's body could keep
        // the model alive and spoil the check.
        static WeakReference Tove(App app)
        {
            Node? tove = null;
            ResourceSystem.Instance.LoadRole("Role_301:Role_301", node => tove = node);
            app.Wait(30);
            Assert.Equal(["misc", "roles/clips_crew", "roles/role_301"], Open(app));
            var model = new WeakReference(tove!.Get<Figure>()!.Model);
            tove.Destroy();
            app.Wait(11);
            return model;
        }
    }

    [Fact]
    public void Few_bundles_close_at_a_time_and_only_when_they_have_rested()
    {
        using var app = Stage.Empty();
        // Opens 25 bundles: 24 others and sound_2, which is filtered out first so that it can't be
        // counted twice.
        foreach (var name in app.Assets.Names.Where(name => name.StartsWith("audio/") && name != "audio/sound_2").Take(24).Append("audio/sound_2")) app.Assets.Open(name);
        app.Wait(4);
        app.Assets.Open("audio/sound_2");                  // asked for again
        app.Wait(2);
        // By now 24 bundles have rested for 6 and sound_2, asked for again, for only 2. With at
        // most 20 closed per call, the first call takes 20, the second the remaining 4, and
        // sound_2 stays open.
        Assert.Equal(20, app.Assets.CloseUnused(20).Count);
        Assert.Equal(4, app.Assets.CloseUnused(20).Count);
        Assert.Equal(["audio/sound_2"], Open(app));
    }

    [Fact]
    public void A_damaged_own_copy_hides_nothing_and_what_was_missing_may_come_later()
    {
        using var app = Stage.Empty();
        var (packed, own) = (app.Host.PackedFolder + "/abandroid/allroomprefab/", app.Host.CacheFolder + "/allroomprefab/");
        // Three bytes are no readable pack, so the room can only come from the packed folder,
        // although a cached file of that name exists.
        ResourcePath.sCacheLocalFile(own + "room_201.ab", [1, 2, 3]);
        Assert.True(Loads("Room_201:Room_201"));
        Assert.False(Loads("New:Room_202"));
        // The same key failed a moment ago. Finding it now shows that a miss is not remembered;
        // the bytes are those of room_202, so the asset name in the key fits.
        ResourcePath.sCacheLocalFile(own + "new.ab", File.ReadAllBytes(packed + "room_202.ab"));
        Assert.True(Loads("New:Room_202"));

        // True only if a node came within one step and its scenery has something in Near. No
        // answer, a null node or missing scenery all make the comparison with null false.
        bool Loads(string key)
        {
            Node? room = null;
            ResourceSystem.Instance.LoadRoomRes(key, node => room = node);
            app.Step();
            return room?.Get<Scenery>()?.Model.Near.Length > 0;
        }
    }

    [Fact]
    public void A_picture_that_comes_again_takes_no_second_place_in_the_atlas()
    {
        using var app = Stage.Empty();
        var first = app.Assets.Need<Sprite>("Head_301");
        app.Wait(6);
        app.Assets.CloseUnused(20);
        var second = app.Assets.Need<Sprite>("Head_301");
        // Proves that the picture really was loaded anew; were it the same object, the equal Id
        // below would say nothing about the atlas.
        Assert.NotSame(first, second);
        Assert.Equal(first.Id, second.Id);
    }

    /// <summary>
    /// A host whose packed folder is a copy inside its saved folder. The copy must be complete
    /// before the damage is done, and the real packs, which other tests read, stay untouched.
    /// </summary>
    sealed class Wreck : Host
    {
        public override string PackedFolder => Path.Combine(SavedFolder, "packed");
        public Wreck(string whole, Action<string> damage)
        {
            OwnFiles.Copy(whole, PackedFolder);
            damage(PackedFolder);
        }
    }

    [Fact]
    public void The_game_goes_on_without_some_of_its_pictures_and_sounds()
    {
        // Listens before the ship starts, so that complaints made during the start are caught too.
        var told = Stage.Told(kind => kind != LogKind.Info);
        using var app = Stage.Ship(new Wreck(new Host().PackedFolder, packed =>
        {
            foreach (var gone in (string[])["abandroid/uidata/uitexture/texheroicon.ab", "abandroid/allroomprefab/room_102.ab"]) File.Delete($"{packed}/{gone}");
            // Cut to the first 50 bytes: the file exists and opens but ends too early, which is
            // another case than the deleted ones above.
            foreach (var cut in (string[])["abandroid/audio/sound_2.ab", "abandroid/roles/role_301.ab"]) File.WriteAllBytes($"{packed}/{cut}", File.ReadAllBytes($"{packed}/{cut}")[..50]);
        }));
        app.Wait(5);
        Assert.True(MainSceneSystem.Instance.IsInHomeScene());
        Assert.Contains(told, line => line.Contains("room_102"));
        Assert.Contains(told, line => line.Contains("role_301"));
        app.Tap("EvtTaskBtn");
        app.Wait(1);
        Assert.NotNull(app.Keep.Find<UITaskCtrl>());
    }

    sealed class Hasty : Host { public override bool Patient => false; }
    /// <summary>
    /// Steps until the condition holds and fails after 5000 rounds instead of hanging. The sleep
    /// gives background loading real time, and the step delivers what is ready.
    /// </summary>
    static void Until(App app, Func<bool> done) { for (int i = 0; !done(); i++) { Assert.True(i < 5000); app.Step(); Thread.Sleep(1); } }

    [Fact]
    public void Answers_come_as_they_are_ready_and_what_is_urgent_comes_first()
    {
        using var app = new App(new Hasty());
        using var gate = new ManualResetEventSlim();
        var told = new List<string>();
        var batch = new List<string>();
        AssetBundleManager.Instance.onProgress = progress => batch.Add($"{progress.complete}/{progress.total}");
        // This job blocks on the gate, so the quick one, asked for later, must be able to overtake
        // it. Both are in the batch before either is answered, hence 1/2 and then 2/2.
        app.Assets.Load(() => { gate.Wait(); return "slow"; }, told.Add!);
        app.Assets.Load(() => "quick", told.Add!);
        Until(app, () => told.Count == 1);
        Assert.Equal("quick", told[0]);
        gate.Set();
        Until(app, () => told.Count == 2);
        Assert.Equal(["1/2", "2/2"], batch);

        int done = 0, place = 0;
        for (int i = 0; i < 400; i++) app.Assets.Load(() => { Thread.Sleep(2); Interlocked.Increment(ref done); return ""; });
        // Asked for last but urgent, it notes how many of the 400 were done when its turn came. In
        // plain order that would be close to 400; the limit of 300 leaves room for jobs finished
        // before it was even queued.
        app.Assets.Load(() => { place = done; return ""; }, null, urgency: 5);
        Until(app, () => done == 400);
        Assert.InRange(place, 0, 300);
    }

    [Fact]
    public void A_box_shows_what_it_was_asked_for_last_whichever_comes_first()
    {
        using var app = new App(new Hasty());
        // Loads the hero's head beforehand, so that the second request below can be answered while
        // the first is still being read.
        Assert.NotNull(app.Assets.Get<Sprite>("Head_301"));
        var box = new Node("Icon", app.Keep).Add<Box>();
        int come = 0;
        UITextureManager.SetUITex(EUITexType.FightSceneIcon, "World_6", box, () => come++);        // still has to be read
        UITextureManager.SetUITex(EUITexType.HeroIcon, "Head_301", box, () => come++);
        // Both callbacks must run, even that of the overtaken request. Looking earlier would miss
        // a late World_6 that overwrites the newer picture.
        Until(app, () => come == 2);
        Assert.Equal("Head_301", box.Picture?.Name);
    }

    [Fact]
    public void Single_bundles_open_and_close_by_name()
    {
        using var app = Stage.Empty();
        var manager = AssetBundleManager.Instance;
        Bundle? tove = null;
        var progress = new List<float>();
        manager.onProgress = now => progress.Add(now.percent);
        manager.Load("Roles/Role_301", 3, bundle => tove = bundle);
        // A bundle that doesn't exist answers null and still counts as finished: two requests give
        // 0.5 and then 1.
        manager.Load("Roles/Nobody", bundle => Assert.Null(bundle));
        Assert.True(manager.isCurrentLoading);
        app.Wait(0.1);
        Assert.False(manager.isCurrentLoading);
        Assert.Equal([0.5f, 1], progress);
        // The end of a batch leaves the listener in place; whoever set it has to take it away.
        Assert.NotNull(manager.onProgress);
        manager.onProgress = null;
        Assert.Equal("roles/role_301", tove?.Name);
        // Names are found whatever their case, and the same bundle object comes back.
        Assert.Same(tove, manager.GetBundleInfo("roles/ROLE_301"));
        manager.RemoveBundle("Roles/Role_301");
        Assert.Null(manager.GetBundleInfo("Roles/Role_301"));
        manager.RemoveAll();
        Assert.Empty(app.Assets.Bundles);
        Assert.NotNull(app.Assets.Get<Model>("Role_301"));               // and open again when somebody asks
    }

    [Fact]
    public void A_pack_may_lie_there_without_its_ending()
    {
        using var app = Stage.Empty();
        var roles = Directory.CreateDirectory(Path.Combine(app.Host.CacheFolder, "roles")).FullName;
        // The pack of role_302 is laid down under the name of role_301, without ".ab". Finding
        // Role_302.model inside proves that this copy was opened and not the packed role_301.ab.
        File.Copy(Path.Combine(app.Host.PackedFolder, "abandroid/roles/role_302.ab"), roles + "/role_301");
        Assert.Contains("Role_302.model", app.Assets.Open("roles/role_301")!.Names);
    }
}
