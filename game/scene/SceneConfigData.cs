using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stands in every map's scene: the grid on which its rooms are placed.</summary>
public sealed class SceneConfigData : Component
{
    public int RowNum = 3, ColNum = 11;
    public Vector3 TopLeftPos;
}
