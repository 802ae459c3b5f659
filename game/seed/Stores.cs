using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Power, food, water and metal: every room adds what its table says for an hour.</summary>
public sealed class Stores : Component, IFrame
{
    public static readonly int[] Kinds = [400, 200, 300, 500];           // in the order of the main screen
    public readonly double[] Amount = [1240, 860, 1580, 315];
    public readonly int[] Limit = new int[4];
    readonly double[] rate = new double[4];                              // a second

    protected override void OnStart()
    {
        foreach (var room in App.Scene.Find<Ship>()!.Rooms)
            if (Array.IndexOf(Kinds, room.Data.RoomType) is >= 0 and var kind)
            {
                var level = Tables.Of<RoomLevel>($"Room{room.Data.RoomType}")[4];
                rate[kind] += level.Efficiency * room.Width / 3600.0;
                Limit[kind] += level.StockLimit * room.Width / 4;
            }
    }

    public void OnFrame() { for (int i = 0; i < 4; i++) Amount[i] = Math.Min(Limit[i], Amount[i] + rate[i] * App.Clock.Step); }
}
