/*
 * Checks the geometry and bookkeeping under the ship without playing it: path nodes and standing
 * places, the construction grid, the change of views and the touch areas. Each test opens an empty
 * stage and builds by hand the few objects that it asks. Many expected values are worked out from
 * positions, so the numbers chosen for nodes, cells and bounds belong together with the results
 * below them.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The places of a room, the cells of a grid and the views of a scene, asked one by one.</summary>
public class PlaceTests
{
    /// <summary>
    /// Makes a place whose nodes lie one unit apart from x onwards. The node's name counts the
    /// other way, 9 - x, so that sorting by position and sorting by name give opposite orders. With
    /// 0 nodes the path is empty but not null.
    /// </summary>
    static DwellerPosition Place(float x, int nodes, EDwellerPositionType type = EDwellerPositionType.WorkingSpot) => new Node($"{9 - x}").Add<DwellerPosition>(place =>
    {
        place.PathNodeArray = [.. Enumerable.Range(0, nodes).Select(i => new PathNode { LocalPostion = new(x + i, 0, 0), NodePosition = new(x + i, 0, 0) })];
        place.PositionType = type;
    });

    [Fact]
    public void A_way_knows_its_nodes()
    {
        using var app = Stage.Empty();
        var (way, none) = (Place(0, 5), Place(0, 0));
        PathNode Node(int index) => way.PathNodeArray[index];
        // The number is a distance from the middle, index 2 of five, and is held within the ends:
        // 2 + 7 becomes 4 and 2 - 9 becomes 0.
        Assert.Equal([Node(2), Node(4), Node(0)], new[] { 0, 7, -9 }.Select(way.GetMiddlePathNode));
        // GetNode wraps round instead: 6 of five nodes is index 1.
        Assert.Equal([Node(1), Node(4), Node(4)], [way.GetNode(6), way.GetLastNode(), way.GetDestination()]);
        Assert.Equal((Node(1), Node(0)), (way.GetClosestPathNode(new(1.5f, 0, 0)), way.GetFarthestPathNode(new(2, 0, 0))));        // the earlier of two
        Assert.Equal([null, null, null, null], [none.GetNode(3), none.GetMiddlePathNode(0), none.GetClosestPathNode(default), none.GetDestination()]);
        Assert.Equal(Vector3.Zero, none.GetDwellerLocationPosition());
    }

    [Fact]
    public void A_node_knows_who_stands_there_and_where_it_leads()
    {
        using var app = Stage.Empty();
        var room = new Node("Room") { Position = new(5, 0, 0) }.Add<EngineRoomSectionMono>();
        var (node, dweller, fighter) = (new PathNode(room, default) { LocalPostion = new(1, 2, 3) }, new DwellerActor(), new FighterActor());
        Assert.False(node.Valid || node.IsAssigned());
        // The dweller is added twice and still stands there once; dwellers and fighters are kept
        // in separate lists.
        foreach (var who in (Character[])[fighter, dweller, dweller]) node.AddTargetable(who);
        Assert.True(node.IsAssigned());
        Assert.Equal((dweller, fighter), (Assert.Single(node.Dwellers), Assert.Single(node.Fighters)));
        node.ClearUsers();
        Assert.True(node.IsEmptyEverything());
        node.TransformPath();
        node.AddRoomSection(room);
        Assert.True(node.Valid && node.HasConnectionToNode(room.PathNode));
        // The room's position is added to the local one: 5 + 1 gives 6, the other two stay 2 and
        // 3.
        Assert.Equal((new Vector3(6, 2, 3), Vector3.Zero), (node.NodePosition, node.GetOffset(ENodeOffsetType.LeftOrRight, EObjectType.FighterActor)));
    }

    [Fact]
    public void A_room_finds_its_places_by_kind_and_by_who_stands_there()
    {
        using var app = Stage.Empty();
        var (work, queue, fight, other) = (Place(3, 1), Place(2, 1, EDwellerPositionType.BiglandQueue), Place(1, 2, EDwellerPositionType.QuestFightPath), Place(0, 2, EDwellerPositionType.QuestFightPath));
        var pack = new DwellerPositionPack { DwellerPositionList = [null, work, queue, fight, other] };
        var room = new Node("Room").Add<EngineRoomSectionMono>(section => section.DwellerPositionPack = pack);
        var (dweller, fighter) = (new DwellerActor(), new FighterActor());
        work.CurDwellerActor = queue.CurDwellerActor = dweller;
        // Work and queue are taken, so the first free place is fight. GetFirstPointOfType does not
        // ask whether somebody stands there, its Available counterpart does and finds none.
        Assert.Equal((fight, queue, null), (room.GetFirstAvailableAssignPoint(), room.GetFirstPointOfType(EDwellerPositionType.BiglandQueue), room.GetFirstAvailablePointOfType(EDwellerPositionType.BiglandQueue)));
        Assert.Equal([fight, other], room.GetAllAvailablePoints());
        Assert.Equal([fight, other], room.GetAllAvailablePointsOfType(EDwellerPositionType.QuestFightPath));
        Assert.Empty(room.GetAllAvailablePointsOfType(EDwellerPositionType.WorkingSpot));
        room.ResetAssignPointsOfType(EDwellerPositionType.BiglandQueue);
        Assert.Equal((dweller, queue), (work.CurDwellerActor, room.GetFirstAvailableAssignPoint()));
        room.ResetAssignPoints();
        // The number 7 wraps round the list of five, whose empty first slot counts as well: index
        // 2 is the queue.
        Assert.Equal((work, queue), (room.GetFirstAvailableAssignPoint(), room.GetAvailablePoint(7)));

        fight.PathNodeArray[1].AddTargetable(fighter);
        // A fighter alone leaves fight open to a dweller but not to another creature. The random
        // choice is certain here, since other is the only fight path with nobody on it; work and
        // queue are of another type and do not count.
        Assert.Equal((fight, other, other), (pack.GetCombatPositionForDweller(), pack.GetCombatPositionForCreature(), pack.GetRandomEmptyCombatPosition()));
        fight.PathNodeArray[0].AddTargetable(dweller);
        other.PathNodeArray[0].AddTargetable(dweller);
        Assert.Equal((null, null), (pack.GetCombatPositionForDweller(), pack.GetRandomEmptyCombatPosition()));
        // Fight now holds a dweller beside the fighter, so no place has a fighter and nobody else.
        Assert.Null(pack.GetRandomCombatPositionWith(EObjectType.FighterActor, EObjectType.None));

        // Sort goes by position and puts the empty slot last; SortByName goes by the names 6 to 9
        // and puts it first.
        pack.Sort();
        Assert.Equal([other, fight, queue, work, null], pack.DwellerPositionList);
        pack.SortByName();
        Assert.Equal([null, work, queue, fight, other], pack.DwellerPositionList);
    }

    sealed class Piece : GridElement { public Piece(int cols) => mGridElementShape = new(1, cols); }

    [Fact]
    public void A_grid_gives_places_and_takes_them_back()
    {
        using var app = Stage.Empty();
        var grid = new ConstructionGrid(3, 8, default);
        var piece = new Piece(3);
        Assert.False(grid.SetGridObject(piece, 1, 6));     // reaches beyond the edge
        Assert.True(grid.SetGridObject(piece, 1, 4));
        // A cell is 6 wide and 4 high, and rows go downwards. Columns 4 to 6 reach from 24 to 42,
        // middle 33; row 1 reaches from -4 to -8, middle -6.
        Assert.Equal((new Vector3(33, -6, 0), new Vector2(18, 4), 3), (piece.GetEffectiveCenter(), piece.GetEffectiveSize(), piece.GetCellGridRef().Count));
        Assert.All(piece.GetCellGridRef(), cell => Assert.Equal((3, 7), (cell.LeftWholeGridCell!.Col, cell.RightWholeGridCell!.Col)));
        Assert.Equal((3, -6.51255f), (piece.GetEffectiveCellCount(), piece.GetEffectiveCenterBelowFloor().Y));
        var told = Stage.Told();
        grid.DebugLogData();
        Assert.EndsWith("X X X X X X X X \nX X X X _ _ _ X \nX X X X X X X X ", told[^1]);
        // A negative width reaches to the left: from column 5 it needs 5, 4 and 3, of which two
        // are taken; from column 2 it needs 2, 1 and 0, which are free until the lock.
        Assert.False(grid.GetSpaceByShape(new(1, -3), 1, 5));
        Assert.True(grid.CanGetSpaceByShape(new(1, -3), 1, 2));
        grid.LockGridCellsAtRange(1, 0, 1);
        Assert.False(grid.CanGetSpaceByShape(new(1, -3), 1, 2));
        grid.UnsetGridElementAt(1, 6);                     // any of its cells
        Assert.Null(piece.GetMainCellGridRef());
        Assert.True(grid.GetSpaceByElement(piece, 1, 4));
        grid.SetGridObject(piece, 2, 0);
        grid.UnsetAllGridElements();
        Assert.Empty(piece.GetCellGridRef());
    }

    [Fact]
    public void One_view_follows_another_unless_it_holds_on()
    {
        using var app = Stage.Empty();
        var (views, seen) = (GameViewSystem.Instance, new List<(EViewState, EViewState)>());
        views.OnChangeViewEvent += (before, now) => seen.Add((before.State, now.State));
        var (pause, section) = (new ViewState(EViewState.Pause), new ViewState(EViewState.Section));
        Assert.True(views.ChangeView(pause));
        Assert.False(views.ChangeView(pause));
        // A view that may not be left refuses the next one, and a refused change raises no event:
        // only two are seen for four tries.
        pause.CanBeChangedFromState = false;
        Assert.False(views.ChangeView(section));
        pause.CanBeChangedFromState = true;
        Assert.True(views.ChangeView(section));
        Assert.Equal([(EViewState.None, EViewState.Pause), (EViewState.Pause, EViewState.Section)], seen);
        Assert.Same(pause, views.PreviousState);
        views.OverridePreviousState(section);
        Assert.Same(section, views.PreviousState);
    }

    [Fact]
    public void What_can_be_touched_grows_from_its_corner()
    {
        using var app = Stage.Empty();
        var touch = new Node("Room", app.Scene) { Position = new(10, 5, 0) }.Add<WidgetReference>(widget => widget.Bounds = new(-1, 0, 2, 3));
        touch.SetEnabled(true);
        // Bounds are an offset and a size, so the area reaches from 9 to 11 and from 5 to 8. The
        // lower edges belong to it, the upper ones do not.
        Assert.Equal((true, false, true, false), (touch.Contains(new(10, 7.9f, 0)), touch.Contains(new(11, 5, 0)), touch.Contains(new(9, 5, 0)), touch.Contains(new(10, 8, 0))));
        touch.ScaleArea(2);
        touch.ScaleArea(2);                                // of its own size, not of the last one
        Assert.Equal(new Vector4(-1, 0, 4, 6), touch.Bounds);
        // New bounds become the size that scaling starts from: 1 times 3 reaches from 10 to 13.
        // ResetBounds still returns to those from the beginning.
        touch.SetBounds(new(0, 0, 1, 1));
        touch.ScaleArea(3);
        Assert.True(touch.Contains(new(12.9f, 7.9f, 0)));
        touch.ResetBounds();
        Assert.Equal(new Vector4(-1, 0, 2, 3), touch.Bounds);
    }
}
