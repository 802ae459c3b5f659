namespace Orvelund.Game;

/// <summary>Everything that can lie in rooms, placed as the map of a server would have it. The chest opens and closes.</summary>
public sealed class ThingStand : Stand
{
    const double cTurn = 2;                                // seconds

    public override void OnFrame() { if (Node.Find<LidAnimMono>() is { } chest) chest.Open = (int)(App.Clock.Now / cTurn) % 2; }
}
