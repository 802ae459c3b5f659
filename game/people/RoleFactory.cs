namespace Orvelund.Game;

/// <summary>Makes all who walk about. Each gets an id of its own; the rest is up to whoever asked.</summary>
public static class RoleFactory
{
    public static DwellerActor CreateDwellerActor() => _Create(new DwellerActor());
    public static FighterActor CreateFighterActor() => _Create(new FighterActor());
    public static DragDweller CreateDragDweller() => _Create(new DragDweller());
    public static MovieShowRole CreateMovieShowRole() => _Create(new MovieShowRole());

    static T _Create<T>(T role) where T : ObjectBase
    {
        role.PropTempID = GUIDGenerator.SimpleGUID();
        role.InitObj();
        return role;
    }
}
