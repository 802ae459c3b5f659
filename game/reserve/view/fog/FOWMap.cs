/*
 * Lays a grid of fog cells over the world and works out which of them are seen. SetVisible queues
 * a snapshot on the thread pool, where CalculateFOV lets the calculator mark cells in the mask;
 * RefreshFOWTexture then has the mask refresh its texture. One lock keeps these steps apart.
 * SetMapData must come before GenerateMapData and before sight is calculated against walls.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The cells of the fog. A worker finds out who sees what; it touches nothing but this map and what it is handed.</summary>
public sealed class FOWMap
{
    readonly Lock m_Lock = new();                          // over mask and calculator
    readonly MaskCalcluatorBase m_CalculaterBase;
    bool mIsReleased;

    public IFOWMapData mapData { get; private set; } = null!;
    public FOWMaskTexture maskTexture { get; }
    public Vector3 beginPosition { get; }
    public float deltaX { get; }
    public float deltaZ { get; }
    /// <summary>
    /// Cells per world unit: 128 cells over 64 units give deltaX 0.5 and invDeltaX 2, so a radius
    /// of 10 spans 20 cells.
    /// </summary>
    public float invDeltaX { get; }
    public float invDeltaZ { get; }
    public int texWidth { get; }
    public int texHeight { get; }

    public FOWMap(FogMaskType maskType, Vector3 begin, float xSize, float zSize, int texWidth, int texHeight)
    {
        (beginPosition, this.texWidth, this.texHeight) = (begin, texWidth, texHeight);
        (deltaX, deltaZ, invDeltaX, invDeltaZ) = (xSize / texWidth, zSize / texHeight, texWidth / xSize, texHeight / zSize);
        maskTexture = new(texWidth, texHeight);
        m_CalculaterBase = CreateCalculator(maskType);
    }

    static MaskCalcluatorBase CreateCalculator(FogMaskType maskType) => maskType switch
    {
        FogMaskType.AccurateFOV => new FOVAccurate(),
        FogMaskType.BasicFOV => new FOVSimple(),
        _ => new CircularMask()
    };

    public void SetMapData(IFOWMapData data)
    {
        Log.Info(data.GetType().Name);
        mapData = data;
    }
    public void GenerateMapData(float heightRange, IReadOnlyList<FOWWall> walls) => mapData.GenerateMapData(beginPosition, deltaX, deltaZ, heightRange, walls);

    /// <summary>Goes on beside the game.</summary>
    /// <param name="snapshot">what everybody sees at this moment, in the plane of the map; it changes no more</param>
    public void SetVisible(List<FOWFieldData> snapshot)
    {
        ThreadPool.QueueUserWorkItem(_ =>
        {
            // An exception that escaped a pool thread would end the process.
            try { CalculateFOV(snapshot); } catch (Exception e) { Log.Error(e); }
        });
    }

    public void CalculateFOV(List<FOWFieldData> snapshot)
    {
        // The FOV calculators reuse one queue and one set, so two workers at once would mix their
        // cells.
        lock (m_Lock)
        {
            // A snapshot queued before Release may get its turn only afterwards.
            if (mIsReleased) return;
            foreach (var sight in snapshot) m_CalculaterBase.Calculate(sight, this);
            maskTexture.MarkAsUpdated();
        }
    }

    /// <summary>
    /// Waits while a worker goes through its whole snapshot.
    /// </summary>
    public bool RefreshFOWTexture() { lock (m_Lock) return maskTexture.RefreshTexture(); }
    public Texture? GetFOWTexture() => maskTexture.texture;
    public bool IsVisibleInMap(int x, int z) { lock (m_Lock) return maskTexture.IsVisible(x, z); }

    public void Release()
    {
        lock (m_Lock)
        {
            mIsReleased = true;
            maskTexture.Release();
            m_CalculaterBase.Release();
        }
    }
}
