/*
 * Renders effects at chosen ages and saves them as pictures. For the sheets, Show sets up a scene
 * from rows of the table and starts an effect eight times at staggered frames, so that one final
 * frame holds eight ages of it. The picture of the rooms does the same with a countdown. The other
 * tests raise effects in the running game: on the home ship, in arena fights and around the end of
 * a great fight.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Eight moments of every effect, side by side in bright rooms: the sheets on which people judge them.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class EffectPictures
{
    /// <param name="Bone">where it hangs; nothing is the feet</param>
    /// <param name="Free">in the air at the height of the hands</param>
    readonly record struct Row(string Effect, string Who, string Clip, float Length, EAvatarSlot? Bone = null, bool Left = false, float Wait = 0, bool Free = false);

    /// <summary>
    /// An inner array is one picture, with its first row lowest. Length is the span in seconds over
    /// which the eight ages are spread, and Wait is how long the clip plays before the effect
    /// starts.
    /// </summary>
    static readonly Row[][] sheets =
    [
        [new("Fx_101", "Role_s2", "Hit", 0.36f, EAvatarSlot.C, true), new("Fx_102", "Role_s10", "Hit", 0.5f, EAvatarSlot.C, true)],
        [new("Fx_103", "Role_101", "Stand", 1.1f), new("Fx_104", "Role_s4", "Hit", 0.36f, EAvatarSlot.C, true)],
        [new("Fx_105", "Role_s7", "Hit", 0.7f, EAvatarSlot.C, true), new("Fx_110", "Role_301", "Attack", 0.36f, EAvatarSlot.A, Wait: 0.23f)],
        [new("Fx_120", "Role_s2", "Stand", 1.0f, Free: true), new("Fx_121", "Role_s4", "Stand", 1.15f, Free: true)],
        [new("Fx_130", "Role_101", "Skill", 0.7f, Wait: 0.6f), new("Fx_131", "Role_104", "Skill", 0.8f, Wait: 0.3f)],
        [new("Fx_132", "Role_202", "Skill", 1.2f, Wait: 0.2f), new("Fx_133", "Role_204", "Skill", 1.6f, Wait: 0.2f)],
        [new("Fx_134", "Role_203", "Skill", 1.1f, Wait: 0.4f), new("Fx_137", "Role_s10", "Skill", 2f, Left: true)],
        [new("Fx_135", "Role_s13", "Skill", 1f, Left: true), new("Fx_136", "Role_s15", "Skill", 1.2f, Left: true)],
        [new("Fx_138", "Role_305", "Attack", 0.55f, EAvatarSlot.weapon), new("Fx_20", "Role_205", "Cheer", 1.6f)],
        [new("Fx_140", "Role_s4", "Vertigo", 1.6f, Left: true), new("Fx_141", "Role_103", "Stand", 1.6f)],
        [new("Fx_142", "Role_302", "Stand", 1.6f), new("Fx_143", "Role_s7", "Stand", 1.6f, Left: true)],
        [new("Fx_144", "Role_s2", "Stand", 1.6f, Left: true), new("Fx_145", "Role_205", "Stand", 1.6f)],
        [new("Fx_146", "Role_s11", "Stand", 1.6f, Left: true)],
    ];

    [Fact]
    public void Sheets_of_all_effects()
    {
        using var app = new App(Stage.Window());
        for (int i = 0; i < sheets.Length; i++)
        {
            Show(app, sheets[i]);
            // The clock stands still while the sheet is saved and must run again afterwards,
            // because the next sheet is stepped in the same app.
            app.Clock.Scale = 0;
            app.Save($"effects_{i + 1:00}");
            app.Clock.Scale = 1;
        }
    }

    /// <summary>
    /// Works backwards from a common last frame: a column's effect starts as many frames before the
    /// end as its age requires, so all eight reach their moments together.
    /// </summary>
    static void Show(App app, Row[] rows)
    {
        app.Open(null);
        new Node("Eye", app.Scene) { Position = new(0, 4, -12.5f) }.Add<Camera>(c => (c.Clear, c.Near) = (new Color(18, 48, 61), 1));
        for (int y = 0; y < rows.Length; y++)
            foreach (var (room, x) in new[] { ("Room_203", -9f), ("Room_403", 9f) })
                new Node("Room", app.Scene) { Position = new(x, y * 4, 0) }.Add<Scenery>(s => s.Model = app.Assets.Need<Model>(room));
        const int fps = 60;
        // The longest row sets the length, with 2 frames to spare, so begin does not fall below 0.
        // For rows of 0.36 and 0.5 seconds without a wait it is 30 + 2 = 32.
        int all = rows.Max(r => (int)((r.Length + r.Wait) * fps)) + 2;
        var figures = new Figure?[rows.Length * 8];
        for (int frame = 0; frame <= all; frame++)
        {
            for (int i = 0; i < figures.Length; i++)
            {
                var row = rows[i / 8];
                // The power 1.3 packs the early ages closer together than the late ones. For a
                // length of 0.5 the first is about 0.013 seconds and the last about 0.487.
                float moment = MathF.Pow((i % 8 + 0.45f) / 7.6f, 1.3f) * row.Length;
                // With all = 32 and a length of 0.5, the last column is 29 frames old at the end,
                // so its effect starts at frame 3. The first column's age rounds down to 0 and is
                // raised to 1, which gives frame 31. A wait moves the figure's start earlier
                // still, 0.23 seconds by 13 frames.
                int effect = all - Math.Max(1, (int)(moment * fps)), begin = effect - (int)(row.Wait * fps);
                if (frame == begin)
                {
                    var node = new Node("Figure", app.Scene) { Position = new((i % 8 - 3.5f) * 1.95f, i / 8 * 4 + 0.2f, 1.3f), LocalAngles = new(0, row.Left ? 270 : 90, 0) };
                    figures[i] = node.Add<Figure>(f => (f.Model, f.Armed, f.Switch) = (app.Assets.Need<Model>(row.Who), true, 99));
                    figures[i]!.Play(row.Clip);
                }
                // The figure exists by now, because begin is never later than effect; without a
                // wait both are the same frame and the figure is made first.
                if (frame != effect) continue;
                var at = figures[i]!.Node;
                // A free effect hangs on a helper node 1 above the figure's origin. If a bone's
                // slot is not found, the figure's own node is used.
                if (row.Free) at = new Node("Air", at) { LocalPosition = new(0, 1, 0) };
                else if (row.Bone is { } bone) at = AvatarSlotManager.GetSlotBySlotType(bone, at) ?? at;
                app.Assets.Need<Template>(row.Effect).Spawn(at);
            }
            app.Step();
        }
    }

    /// <summary>What happens to rooms, each in a room of its own at its best moment.</summary>
    [Fact]
    public void Effects_of_rooms()
    {
        (string Room, string Effect, float Age)[] rooms =
        [
            ("Room_201", "BuildingEffect_1", 0.25f), ("Room_301", "BuildingModel1", 2), ("BuildingModel1", "Fx_204", 0.7f), ("Room_401", "Fx_201", 0.5f),
            ("Room_501", "Fx_202", 0.25f), ("Room_601", "Fx_203", 0.4f), ("Room_201", "Fx_211", 2), ("Room_301", "Fx_212", 2),
            ("Room_401", "Fx_213", 2), ("Room_501", "Fx_214", 2), ("Room_201", "Fx_221", 0.3f), ("Room_301", "Fx_222", 0.3f)
        ];
        using var app = new App(Stage.Window());
        app.Open(null);
        new Node("Eye", app.Scene) { Position = new(0, 2, -17.5f) }.Add<Camera>(c => c.Clear = new Color(18, 48, 61));
        // The counter is the number of frames left, so an age of 0.25 seconds starts its effect at
        // frame 15, and an age of 2 at frame 120, right after its room.
        for (int frame = 120; frame >= 0; frame--)
        {
            for (int i = 0; i < rooms.Length; i++)
            {
                var at = new Vector3(i % 4 * 6 - 9, 4 - i / 4 * 4, 0);
                // The else belongs to the inner if: a name for which there is no model is spawned
                // as a template instead.
                if (frame == 120)
                    if (app.Assets.Get<Model>(rooms[i].Room) is { } model) new Node("Room", app.Scene) { Position = at }.Add<Scenery>(s => s.Model = model);
                    else app.Assets.Need<Template>(rooms[i].Room).Spawn(app.Scene).Position = at;
                if (frame == (int)(rooms[i].Age * 60)) app.Assets.Need<Template>(rooms[i].Effect).Spawn(app.Scene).Position = at;
            }
            app.Step();
        }
        app.Clock.Scale = 0;
        app.Save("effects_rooms");
    }

    /// <summary>The home ship with everything at once, and behind a full screen.</summary>
    [Fact]
    public void Effects_of_the_ship()
    {
        using var app = Stage.Ship(Stage.Window());
        app.Wait(6);
        var rooms = MainSceneSystem.Instance.GetAllRoomsList()!;
        int i = 0;
        foreach (var room in rooms.OfType<ProductionRoom>()) room.OnRoomProduceIconShow();
        app.Wait(2);
        foreach (var room in rooms.OfType<HomeRoomBase>())
            if (i++ % 3 == 0) room.ShowEffect(ERoomEffect.Finished);
        foreach (var dweller in MainSceneSystem.Instance.GetAllDwellerActor()!) EffectSystem.Instance.CreateMountEffect(20, dweller);
        app.Wait(0.45);
        app.Clock.Scale = 0;
        app.Save("effects_ship");
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        app.Save("effects_blur");
    }

    /// <summary>Moments of real fights, with everything that flies.</summary>
    [Fact]
    public void Effects_of_fights()
    {
        using var arena = new Arena(Stage.Window(), "Stage_2", [104, 305, 203], [10101, 10302, 10201], level: 12);
        for (int i = 0, shown = 0; shown < 8 && !arena.IsOver; i++)
        {
            arena.Step();
            // Pictures fall on i = 60, 135, 210 and so on, up to eight; a fight that ends sooner
            // gives fewer.
            if (i % 75 != 60) continue;
            arena.App.Clock.Scale = 0;
            arena.App.Save($"effects_fight{++shown}");
            arena.App.Clock.Scale = 1;
        }
    }

    /// <summary>Somebody freed runs in after a great fight and has something to say.</summary>
    [Fact]
    public void A_movie()
    {
        using var app = Stage.Ship(Stage.Window(), Battle.Team(110));
        var scene = app.Goto(110);
        app.Until(() => scene.SimpleMainTeam!.IsReadyFinish);
        app.Wait(0.8);
        app.Save("movie_begin");
        app.UntilFirstBlow(scene);
        // The enemy team is felled by hand. The three seconds count only from the moment role 202
        // exists in the movie.
        scene.SimpleEnemyTeam!.Fall();
        app.Until(() => MovieSystem.Instance.GetMovieShowRole(202) != null);
        app.Wait(3);
        app.Save("movie_end");
    }
}
