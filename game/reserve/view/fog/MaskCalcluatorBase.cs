/*
 * Marks in the mask the cells that one viewer sees. Calculate does nothing when the map data was
 * made beforehand; otherwise the subclass turns the viewer's position into a cell and marks the
 * cells around it.
 */
namespace Orvelund.Game;

/// <summary>One way to find out which cells somebody sees.</summary>
public abstract class MaskCalcluatorBase
{
    public void Calculate(FOWFieldData field, FOWMap map) { if (!map.mapData.isPregeneration) RealtimeCalculate(field, map); }
    protected abstract void RealtimeCalculate(FOWFieldData field, FOWMap map);
    public abstract void Release();

    /// <summary>
    /// Floor puts -0.5 into cell -1, where a plain cast would give 0. The result may lie outside
    /// the grid.
    /// </summary>
    protected static (int X, int Z) _Cell(FOWFieldData field, FOWMap map) =>
        ((int)MathF.Floor((field.position.X - map.beginPosition.X) * map.invDeltaX),
            (int)MathF.Floor((field.position.Z - map.beginPosition.Z) * map.invDeltaZ));
}

/// <summary>A disc, whatever stands in the way.</summary>
public sealed class CircularMask : MaskCalcluatorBase
{
    protected override void RealtimeCalculate(FOWFieldData field, FOWMap map)
    {
        int rx = (int)(field.radius * map.invDeltaX), rz = (int)(field.radius * map.invDeltaZ);
        var (cx, cz) = _Cell(field, map);
        // Clipped to the grid because SetAsVisible does not check its indices: with cx 3 and rx 5,
        // x starts at 0 and not at -2.
        for (int x = Math.Max(0, cx - rx); x < Math.Min(map.texWidth, cx + rx); x++)
            for (int z = Math.Max(0, cz - rz); z < Math.Min(map.texHeight, cz + rz); z++)
                if ((x - cx) * (x - cx) + (z - cz) * (z - cz) <= rx * rx) map.maskTexture.SetAsVisible(x, z);
    }
    public override void Release() { }
}
