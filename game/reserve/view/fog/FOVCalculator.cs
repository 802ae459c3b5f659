using System.Numerics;

namespace Orvelund.Game;

/// <summary>Spreads from the explorer's cell from neighbour to neighbour. Walls are seen and stop it; the shadow behind them is never reached.</summary>
public abstract class FOVCalculator : MaskCalcluatorBase
{
    const float cFlat = 0.414f, cSteep = 2.414f;           // slopes of 22.5 and 67.5 degrees

    readonly Queue<FOWMapPos> m_Queue = [];
    readonly HashSet<int> m_Arrives = [];                  // seen, or in the shadow

    /// <summary>Casts the shadow of a wall.</summary>
    protected abstract void RayCast(FOWMap map, FOWMapPos wall, int centX, int centZ, FOWFieldData field);

    protected override void RealtimeCalculate(FOWFieldData field, FOWMap map)
    {
        var (cx, cz) = _Cell(field, map);
        if (!IsVisible(map, cx, cz)) return;
        Release();
        SetVisibleAtPosition(map, cx, cz, cx, cz, field.radiusSquare);
        while (m_Queue.TryDequeue(out var cell))
        {
            var (x, z) = cell;
            if (!IsVisible(map, x, z))
            {
                if (!PreRayCast(map, cell, cx, cz)) RayCast(map, cell, cx, cz, field);
                continue;
            }
            SetVisibleAtPosition(map, x - 1, z, cx, cz, field.radiusSquare);
            SetVisibleAtPosition(map, x, z - 1, cx, cz, field.radiusSquare);
            SetVisibleAtPosition(map, x + 1, z, cx, cz, field.radiusSquare);
            SetVisibleAtPosition(map, x, z + 1, cx, cz, field.radiusSquare);
        }
    }

    static bool _IsInside(FOWMap map, int x, int z) => x >= 0 && x < map.texWidth && z >= 0 && z < map.texHeight;
    protected static bool IsInRange(FOWMap map, int x, int z, int centX, int centZ, float radiusSq)
    {
        float wayX = (x - centX) * map.deltaX, wayZ = (z - centZ) * map.deltaZ;
        return wayX * wayX + wayZ * wayZ <= radiusSq;
    }
    /// <summary>Whether it lets sight through.</summary>
    protected static bool IsVisible(FOWMap map, int x, int z) => _IsInside(map, x, z) && !map.mapData[x, z];

    protected void SetVisibleAtPosition(FOWMap map, int x, int z, int centX, int centZ, float radiusSq)
    {
        if (!_IsInside(map, x, z) || !IsInRange(map, x, z, centX, centZ, radiusSq) || !m_Arrives.Add(z * map.texWidth + x)) return;
        m_Queue.Enqueue(new(x, z));
        map.maskTexture.SetAsVisible(x, z);
    }
    protected void SetInvisibleAtPosition(FOWMap map, int x, int z) { if (_IsInside(map, x, z)) m_Arrives.Add(z * map.texWidth + x); }

    /// <summary>Part of a wall across the line of sight: its neighbours shade what lies behind it, so it need not.</summary>
    protected static bool PreRayCast(FOWMap map, FOWMapPos wall, int centX, int centZ)
    {
        var (x, z) = wall;
        float slope = (float)(z - centZ) / (x - centX);
        var (dx, dz) = MathF.Abs(slope) < cFlat ? (0, 1) : slope is >= cFlat and < cSteep ? (1, -1) : slope is >= -cSteep and < -cFlat ? (1, 1) : (1, 0);
        return !IsVisible(map, x + dx, z + dz) && !IsVisible(map, x - dx, z - dz);
    }

    /// <summary>A line of shadow, from the wall away to the end of sight.</summary>
    protected void SetInvisibleLine(FOWMap map, int x, int z, int endX, int endZ, int centX, int centZ, float radiusSq)
    {
        int wayX = Math.Abs(endX - x), wayZ = Math.Abs(endZ - z), stepX = endX < x ? -1 : 1, stepZ = endZ < z ? -1 : 1;
        bool across = wayZ < wayX;
        var (major, minor) = across ? (wayX, wayZ) : (wayZ, wayX);
        SetInvisibleAtPosition(map, x, z);
        for (int i = 0, error = 2 * minor - major; i < major; i++)
        {
            if (error >= 0)
            {
                if (across) z += stepZ; else x += stepX;
                error -= 2 * major;
            }
            error += 2 * minor;
            if (across) x += stepX; else z += stepZ;
            if (!IsInRange(map, x, z, centX, centZ, radiusSq)) return;
            SetInvisibleAtPosition(map, x, z);
        }
    }

    public override void Release()
    {
        m_Queue.Clear();
        m_Arrives.Clear();
    }
}

/// <summary>Every wall casts one line of shadow, straight away from the explorer.</summary>
public sealed class FOVSimple : FOVCalculator
{
    protected override void RayCast(FOWMap map, FOWMapPos wall, int centX, int centZ, FOWFieldData field)
    {
        var way = new Vector2(wall.x - centX, wall.y - centZ);
        float left = field.radius * map.invDeltaX - way.Length();
        if (left <= 0) return;
        way = Vector2.Normalize(way) * left;
        SetInvisibleLine(map, wall.x, wall.y, wall.x + (int)way.X, wall.y + (int)way.Y, centX, centZ, field.radiusSquare);
    }
}

/// <summary>Every wall casts two lines of shadow, past its two corners.</summary>
public sealed class FOVAccurate : FOVCalculator
{
    const float cFar = 10;                                 // times as far away as the corner

    protected override void RayCast(FOWMap map, FOWMapPos wall, int centX, int centZ, FOWFieldData field)
    {
        int dx = wall.x - centX, dz = wall.y - centZ;
        if (dx == 0 && dz == 0) return;
        var (one, other) = dx == 0 ? (new Vector2(-0.5f, _Near(dz)), new Vector2(0.5f, _Near(dz)))
            : dz == 0 ? (new(_Near(dx), -0.5f), new(_Near(dx), 0.5f))
            : dx < 0 == dz < 0 ? (new(dx - 0.5f, dz + 0.5f), new(dx + 0.5f, dz - 0.5f))
            : (new(dx - 0.5f, dz - 0.5f), new(dx + 0.5f, dz + 0.5f));
        foreach (var corner in (ReadOnlySpan<Vector2>)[one, other])
            SetInvisibleLine(map, wall.x, wall.y, centX + (int)(corner.X * cFar), centZ + (int)(corner.Y * cFar), centX, centZ, field.radiusSquare);
    }
    static float _Near(int way) => way < 0 ? way + 0.5f : way - 0.5f;
}
