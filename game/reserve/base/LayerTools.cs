/*
 * Numbers the layers and joins them into bit masks, in which layer n is bit n. The constants are
 * bare numbers, while the fields built by Of are sets, so the two can't be exchanged.
 */
namespace Orvelund.Game;

/// <summary>Layers of nodes, and sets of them as older parts of the game ask for them when something is hit, seen or touched.</summary>
public static class LayerTools
{
    public const string cTagCameraDis = "Camera", cTagTankDeathCollider = "DeathCollider", cTagTankMainCollider = "TankMainCollider", cTagTerrain = "Terrain";

    public const int DefaultLayer = 0, TerrainLayer = 1, WallLayer = 2, BackgroundLayer = 3, PlayerLayer = 4, UILayer = 5, PlayerPick = 6, NPCLayer = 7, OtherPlayerLayer = 8,
        MainCharTankPartLayer = 9, TankCLayer = 10, SceneObjLayer = 11, AttackWallLayer = 12, TankShowLayer = 13, SceneInitObjLayer = 14, SceneRTLayer = 15, ShadowCastLayer = 16;

    /// <summary>
    /// Players are 4 and 8, so CanAttackLayer is 16 + 256 = 272. A set with ~ holds all 32 bits
    /// except those listed, also layers without a name. Fields are filled in the order written:
    /// BulletColLayer must stay before UIAimColLayer, which copies it.
    /// </summary>
    public static readonly int CanAttackLayer = Of(PlayerLayer, OtherPlayerLayer), ObstructionLayer = Of(SceneObjLayer, WallLayer),
        ChargeObstructionLayer = Of(SceneObjLayer, WallLayer, OtherPlayerLayer), BulletColLayer = ~Of(PlayerLayer, TankCLayer, OtherPlayerLayer, AttackWallLayer),
        BulletHitLayer = Of(TerrainLayer, SceneInitObjLayer, SceneObjLayer), SceneObjColLayer = Of(TerrainLayer, BackgroundLayer), TerrainColLayer = Of(TerrainLayer),
        AutoAimColLayer = Of(SceneObjLayer, DefaultLayer), CamHitOtherColLayer = ~Of(TankCLayer, OtherPlayerLayer, PlayerLayer), UIAimColLayer = BulletColLayer,
        UIAimPosColLayer = Of(TerrainLayer, DefaultLayer), SceneInitObjColLayer = Of(SceneInitObjLayer), ScreenTouchLayer = Of(NPCLayer, TerrainLayer, SceneInitObjLayer, OtherPlayerLayer);

    /// <summary>
    /// Layers must lie in 0 to 31, as a shift by 32 would wrap round to bit 0.
    /// </summary>
    static int Of(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers) mask |= 1 << layer;
        return mask;
    }
}
