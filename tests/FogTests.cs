/*
 * Checks the fog at three levels: the cell map alone, the whole effect in a small scene, and the
 * matrix that leads from the world to the mask. The map tests turn a text drawing into walls and
 * an eye with Read, run CalculateFOV and compare the text from Show. The scene tests go through
 * Begin, which sets up the effect before it joins the scene, and through Await, because the
 * visible cells are worked out by a worker thread and arrive some frames later.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The fog that opens round people.</summary>
public class FogTests
{
    /// <summary>"#" blocks the view, "@" looks out, the first line lies farthest along.</summary>
    static (FOWMap Map, Vector3 Eye) Read(FogMaskType kind, string drawing)
    {
        // Trimming takes away a carriage return that line ends in a raw string may carry, which
        // would otherwise count as a cell. The reversal below makes the bottom line z 0.
        var lines = drawing.Split('\n', StringSplitOptions.TrimEntries);
        Array.Reverse(lines);
        var map = new FOWMap(kind, default, lines[0].Length, lines.Length, lines[0].Length, lines.Length);
        var walls = new List<FOWWall>();
        var eye = Vector3.Zero;
        // A wall keeps 0.1 away from the borders of its cell so that it cannot touch the
        // neighbours: "#" at x 2, z 3 fills 2.1 to 2.9 and 3.1 to 3.9.
        for (int z = 0; z < lines.Length; z++)
            for (int x = 0; x < lines[z].Length; x++)
                if (lines[z][x] == '#') walls.Add(new(new(x + 0.1f, 0, z + 0.1f), new(x + 0.9f, 1, z + 0.9f)));
                else if (lines[z][x] == '@') eye = new(x + 0.5f, 0, z + 0.5f);
        map.SetMapData(new FOWMapData(map.texWidth, map.texHeight));
        map.GenerateMapData(1, walls);
        return (map, eye);
    }
    /// <summary>
    /// Rows are written from the highest z down, which undoes the reversal in Read, so the result
    /// can be laid beside the drawing.
    /// </summary>
    static string Show(FOWMap map) => string.Join('\n', from z in Enumerable.Range(0, map.texHeight).Reverse()
                                                        select string.Concat(from x in Enumerable.Range(0, map.texWidth) select map.IsVisibleInMap(x, z) ? 'o' : '.'));

    [Theory]
    [InlineData(FogMaskType.Circular, "......\n.ooo..\noooo..\n.ooo..\n..o...")]       // the disc ends one cell sooner at the far sides
    [InlineData(FogMaskType.BasicFOV, "..o...\n.ooo..\nooooo.\n.ooo..\n..o...")]
    [InlineData(FogMaskType.AccurateFOV, "..o...\n.ooo..\nooooo.\n.ooo..\n..o...")]
    public void An_open_place_is_seen_as_far_as_the_eyes_reach(FogMaskType kind, string seen)
    {
        var (map, eye) = Read(kind, "......\n......\n..@...\n......\n......");
        // The eye stands at 2.5, 2.5 with a radius of 2. Both views with shadows reach two cells
        // in the four straight directions, while the plain disc reaches two cells to the left and
        // down but one to the right and up.
        map.CalculateFOV([new(eye, 2)]);
        Assert.Equal(seen, Show(map));
    }

    [Theory]
    [InlineData(FogMaskType.BasicFOV)]
    [InlineData(FogMaskType.AccurateFOV)]
    public void Nobody_sees_through_a_wall_to_either_side(FogMaskType kind)
    {
        var (map, eye) = Read(kind, """
            ###########
            ..#.....#..
            ..#..@..#..
            ..#.....#..
            ###########
            """);
        // A radius of 9 would reach past both ends of the row, so the walls alone set the limit.
        // The row shows x 2 to 8: the wall cells themselves are seen, and the two cells behind
        // them stay dark.
        map.CalculateFOV([new(eye, 9)]);
        Assert.Equal("..ooooooo..", Show(map).Split('\n')[2]);
    }

    [Theory]
    [InlineData(FogMaskType.BasicFOV)]
    [InlineData(FogMaskType.AccurateFOV)]
    public void A_post_hides_what_stands_behind_it_whichever_way_that_is(FogMaskType kind)
    {
        var (map, eye) = Read(kind, """
            .........
            .........
            .........
            ....#....
            .........
            ..#.@.#..
            .........
            ....#....
            .........
            .........
            .........
            """);
        map.CalculateFOV([new(eye, 6)]);
        var seen = Show(map).Split('\n');
        Assert.Equal("..ooooo..", seen[5]);
        Assert.Equal("...ooooo...", string.Concat(seen.Select(line => line[4])));
    }

    [Theory]
    [InlineData(FogMaskType.BasicFOV)]
    [InlineData(FogMaskType.AccurateFOV)]
    public void A_shadow_that_leaves_the_map_ends_there(FogMaskType kind)
    {
        var (map, eye) = Read(kind, """
            ............
            ............
            ......@..#..
            ............
            ............
            """);
        // The radius is far larger than the map, so the shadow of the post at x 9 runs out over
        // the right edge. If it went on at the start of another row, one of the six left columns
        // would turn dark.
        map.CalculateFOV([new(eye, 40)]);
        Assert.All(Show(map).Split('\n'), line => Assert.StartsWith("oooooo", line));
    }

    [Fact]
    public void Whoever_stands_in_a_wall_sees_nothing_and_what_was_seen_is_remembered()
    {
        var (map, eye) = Read(FogMaskType.AccurateFOV, "@.#");
        // This viewer is in the cell of the wall at x 2, so even its own cell stays dark.
        map.CalculateFOV([new(new(2.5f, 0, 0.5f), 3)]);
        Assert.Equal("...", Show(map));
        Assert.True(map.RefreshFOWTexture());              // somebody has looked, and there is nothing new
        Assert.Null(map.GetFOWTexture());
        string Cell() => string.Join(" ", map.GetFOWTexture()!.Pixels[..4]);
        map.CalculateFOV([new(eye, 1)]);
        Assert.True(map.RefreshFOWTexture());
        // These are the four bytes of cell 0. The second is 255 while the cell is in sight; once
        // it was seen and is out of sight again, the first and third are 255 instead.
        Assert.Equal("0 255 0 0", Cell());
        // From the middle cell a radius of 0.5 does not reach cell 0, which therefore goes from
        // seen to remembered.
        map.CalculateFOV([new(new(1.5f, 0, 0.5f), 0.5f)]);
        Assert.True(map.RefreshFOWTexture());
        Assert.Equal("255 0 255 0", Cell());
        // Without a new CalculateFOV in between, a second refresh has nothing to hand over.
        Assert.False(map.RefreshFOWTexture());
        map.CalculateFOV([new(new(2.5f, 0, 0.5f), 3)]);
        Assert.Equal("...", Show(map));
        map.Release();
        map.CalculateFOV([new(eye, 1)]);                   // a worker that comes too late
    }

    /// <summary>
    /// Ten cells over ten units around the origin make one cell per unit. The fog stands upright,
    /// so it is spread over x and y: the point 3, 0, 7 falls into cell 3 + 5 = 8 and 0 + 5 = 5,
    /// whatever its z.
    /// </summary>
    const string scene = """
        node Map
          camera Eye 0,0,-20 +fogofwareffect m_xsize=10 m_zsize=10 m_texwidth=10 m_texheight=10 m_centerposition=0,0,0 m_heightrange=1 upright=yes
          node Stray 4,0,0 +fogofwarstalker
            node Body
        """;

    /// <summary>
    /// The shader and the changes from set are applied while the tree is still outside the scene,
    /// so the effect finds them when it starts. The caller has to dispose the app.
    /// </summary>
    static (App App, FogOfWarEffect Fog, Node Body) Begin(Action<FogOfWarEffect>? set = null)
    {
        var app = Stage.Empty();
        var tree = Stage.Tree(scene);
        tree.Find<FogOfWarEffect>()!.effectShader = new Material();
        set?.Invoke(tree.Find<FogOfWarEffect>()!);
        tree.SetParent(app.Scene, Keep.Local);
        return (app, tree.Find<FogOfWarEffect>()!, tree.Below("Body")!);
    }
    static void Await(App app, Func<bool> done)            // a worker is at it, and other tests may keep it waiting
    {
        // The condition is tested before the first frame, then again after each pause of a
        // millisecond and one step. The limit of a minute is real time, not game time.
        for (long end = Environment.TickCount64 + 60_000; !done(); app.Step())
        {
            Assert.True(Environment.TickCount64 < end, "the fog stays as it is");
            Thread.Sleep(1);
        }
    }

    [Fact]
    public void A_stray_shows_as_long_as_somebody_sees_it()
    {
        var (app, fog, body) = Begin();
        using var _ = app;
        Await(app, () => !body.Active);
        app.Wait(2);                                       // nobody is there to look yet; the fog waits for the first one
        var explorer = new Node("Crew", app.Scene);        // at the very middle of the world
        // A radius of 2 around the origin does not reach the stray at x 4. From x 3 it is one unit
        // away, and its Body appears.
        explorer.Add<FogOfWarExplorer>(e => e.radius = 2);
        Await(app, () => FogOfWarEffect.IsVisibleInMap(default));
        Assert.False(body.Active);
        explorer.Position = new(3, 0, 0);
        Await(app, () => body.Active);
        Assert.Equal((new FOWMapPos(8, 5), new Vector2(0.8f, 0.5f)), (FogOfWarEffect.WorldPositionToFOW(new(3, 0, 7)), FogOfWarEffect.WorldPositionTo2DLocal(new(3, 0, 7))));
        explorer.Destroy();
        Await(app, () => !body.Active);
        int before = Lines.Of(app).Count;
        fog.DrawGuides(Lines.Of(app));
        Assert.Equal(before + 11 + 11 + 12, Lines.Of(app).Count);        // ten cells each way, and a box around all
        fog.Node.Destroy();
        Assert.True(FogOfWarEffect.IsVisibleInMap(new(-4, -4, 0)));      // no fog, no secrets
    }

    [Fact]
    public void Fog_without_cells_leaves_the_picture_alone()
    {
        // A mask of width 0 makes the effect switch itself off, so Body stays shown, every place
        // counts as visible and the picture is drawn in a single pass.
        var (app, fog, body) = Begin(fog => fog.m_TexWidth = 0);
        using var _ = app;
        app.Wait(1);
        Assert.True(!fog.Enabled && body.Active && FogOfWarEffect.IsVisibleInMap(default));
        Assert.Equal(1, app.Picture.Passes.Length);
    }

    [Fact]
    public void Cells_that_somebody_made_before_stay_as_they_are_and_the_fog_over_them_too()
    {
        var made = new FOWPregenerationMapData { width = 10, height = 10 };
        // The map begins at -5, so the wall from -1.9 to -1.1 and 2.1 to 2.9 lies in cell -1.9 + 5
        // = 3 and 2.1 + 5 = 7. That is the one cell expected at the end.
        made.GenerateMapData(new(-5, 0, -5), 1, 1, 1, [new(new(-1.9f, 0, 2.1f), new(-1.1f, 1, 2.9f))]);
        var (app, fog, body) = Begin(fog => fog.Node.Add<FOWPregenerationMapData>(cells => (cells.width, cells.height, cells.m_MapData) = (10, 10, made.m_MapData)));
        using var _ = app;
        // The explorer's radius of 9 would cover the stray, so the darkness checked below does not
        // come from distance.
        new Node("Crew", app.Scene).Add<FogOfWarExplorer>(e => e.radius = 9);
        Await(app, () => !body.Active);
        app.Wait(2);
        Thread.Sleep(50);
        Assert.False(body.Active || FogOfWarEffect.IsVisibleInMap(default));
        var cells = fog.Node.Get<FOWPregenerationMapData>()!;
        Assert.Equal([(3, 7)], from x in Enumerable.Range(0, 10) from z in Enumerable.Range(0, 10) where cells[x, z] select (x, z));
    }

    [Fact]
    public void The_mask_is_blurred_once_as_it_is_and_then_at_half_its_size()
    {
        var (app, fog, _) = Begin(fog => (fog.blurShader, fog.minimapRenderShader, fog.m_BlurOffset, fog.m_BlurInteration) = (new Material(), new Material(), 1, 2));
        using var game = app;
        new Node("Crew", app.Scene).Add<FogOfWarExplorer>(e => e.radius = 2);
        Await(app, () => fog.fowMaskTexture != null);
        app.Step();
        // A pass without a target counts as 0. Two rounds of blur make four passes, the first at
        // the mask's own width of 10 and three at 5; then come the minimap at 512 and the finished
        // picture.
        Assert.Equal([0, 10, 5, 5, 5, 512, 0], app.Picture.Passes.ToArray().Select(pass => pass.Target?.Width ?? 0));
        Assert.Equal(512, fog.minimapMask!.Width);
    }

    [Theory]
    [InlineData(30, 20, 1)]
    [InlineData(-10, -60, 0)]
    public void A_place_in_the_world_has_a_place_in_the_mask(float x, float z, float expected)
    {
        foreach (bool upright in (bool[])[false, true])
        {
            // The area is 40 wide and 80 deep around 10, -20, so it runs from -10 to 30 and from
            // -60 to 20. These corners must become 0 and 1. The 7 lies on the axis that the mask
            // ignores, which is y for flat fog and z for upright fog.
            var fog = new FOWRenderer(new Material(), null, null, upright ? new(10, -20, 5) : new(10, 5, -20), 40, 80, default, 0, 0, upright);
            var at = Vector4.Transform(upright ? new Vector3(x, z, 7) : new Vector3(x, 7, z), fog.m_WorldToProjector);
            Assert.Equal((expected, expected), (at.X, at.Y));
        }
    }
}
