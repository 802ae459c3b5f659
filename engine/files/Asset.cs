namespace Orvelund.Engine;

/// <summary>Loaded data. The window keeps its own copy of it in <see cref="Device"/>.</summary>
public abstract class Asset
{
    public string Name = "";
    public object? Device;
    public Bundle? Home { get; internal set; }             // nothing for what the game makes itself
}
