using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Which cells of the fog nobody sees through.</summary>
public interface IFOWMapData
{
    bool isPregeneration { get; }                          // made before the game: the fog then leaves the map as it is
    /// <param name="begin">the corner of the area, in the plane of the map, as the walls</param>
    void GenerateMapData(Vector3 begin, float deltax, float deltaz, float heightRange, IReadOnlyList<FOWWall> walls);
    bool this[int i, int j] { get; }
}

public sealed class FOWMapData(int width, int height) : IFOWMapData
{
    readonly bool[,] m_MapData = new bool[width, height];

    public bool isPregeneration => false;
    public bool this[int i, int j] => m_MapData[i, j];
    public void GenerateMapData(Vector3 begin, float deltax, float deltaz, float heightRange, IReadOnlyList<FOWWall> walls)
    {
        for (int i = 0; i < width; i++)
            for (int j = 0; j < height; j++) m_MapData[i, j] = FOWUtils.IsObstacle(begin, deltax, deltaz, heightRange, i, j, walls);
    }
}

/// <summary>Stands beside the fog and brings its cells along.</summary>
public sealed class FOWPregenerationMapData : Component, IFOWMapData
{
    public int width, height;
    public bool[] m_MapData = [];                          // row by row

    public bool isPregeneration => true;
    public bool this[int i, int j] => m_MapData[j * width + i];
    public void GenerateMapData(Vector3 begin, float deltax, float deltaz, float heightRange, IReadOnlyList<FOWWall> walls)
    {
        m_MapData = new bool[width * height];
        for (int i = 0; i < width; i++)
            for (int j = 0; j < height; j++) m_MapData[j * width + i] = FOWUtils.IsObstacle(begin, deltax, deltaz, heightRange, i, j, walls);
    }
}
