using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>
/// The rules that all data keep, so that a wrong number fails the build with its row and the reason, and never the player.
/// They read the tables as the game reads them.
/// </summary>
static class DataChecks
{
    public static void Run(App app)
    {
        Finish(app, TableManager.Instance.LoadAllTableData());
        Finish(app, TextDataSystem.Instance.LoadAllTextData());
        ItemManager.Instance.InitAllItemData(new GameEvent(0));
        Rules(app);
    }

    internal static void Rules(App app)
    {
        TextChecks.Run();
        LevelChecks.Run();
        PeopleChecks.Run();
        SkillChecks.Run();
        EffectChecks.Run();
        ItemChecks.Run();
        RoomChecks.Run();
        MapChecks.Run();
        StoryChecks.Run();
        AssetChecks.Run(app);
    }

    static void Finish(App app, IEnumerator<Wait> steps)
    {
        var routine = app.Routines.Start(steps);
        while (!routine.Done) app.Step();
    }

    public static void Must(bool kept, string otherwise) { if (!kept) Log.Error(otherwise); }

    /// <summary>0 points at nothing on purpose.</summary>
    public static void Points<T>(uint id, IEnumerable<T> rows, Func<T, uint> key, string from) => Must(id == 0 || rows.Any(row => key(row) == id), $"{from} points at {typeof(T).Name[6..]} {id}, which does not exist");

    public static void NoGap(IEnumerable<int> values, int first, string what)
    {
        var sorted = values.Distinct().Order().ToList();
        Must(sorted.Count > 0 && sorted.SequenceEqual(Enumerable.Range(first, sorted.Count)), $"{what} must go on from {first} without a gap: {string.Join(" ", sorted.Take(30))}");
    }

    public static IEnumerable<uint> Numbers(string text, char separator = ';') => text.Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(uint.Parse);
}
