using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the camera shows; the numbers are those of <see cref="ESceneType"/>.</summary>
public enum ECameraState { None = 0, Login = 1, HomeScene = 2, FightScene = 3 }

/// <summary>Stands beside <see cref="SceneConfigData"/>: how far the camera may go on this map, and its overview.</summary>
public sealed class CameraConfigData : Component
{
    public float CamLimitUp, CamLimitDown, CamLimitLeft, CamLimitRight;
    public Vector2 BackPos;
    public float BackWidth = 5, MaxZ = -7, MinZ = -22;     // MaxZ is the closest
    public float WholeLeft, WholeRight;                    // the wheel leads beyond MinZ until all between them is in the picture; equal where it ends there
}
