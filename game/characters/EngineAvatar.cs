using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The figure of a character in the scene: its model, its clips, the points where things hang or start.</summary>
public sealed class EngineAvatar : EngineBase
{
    public bool Armed { get; set; }
    public Node? GetLeftHand() => default;
    public Node? GetRightHand() => default;
    public Node? GetGunTrans() => default;
    public Node? GetHitTrans() => default;
    public Vector3 GetGunPos() => default;
    public Vector3 GetShouLeiPos() => default;
    public UICharacterMono? GetCharacterHeadUI() => default;
    public void HideShadow() { }
}
