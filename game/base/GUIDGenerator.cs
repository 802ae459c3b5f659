using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Running ids, valid until the game ends.</summary>
public sealed class GUIDGenerator
{
    static GUIDGenerator Current => App.Current.Single<GUIDGenerator>();

    uint mCurStartID = 10000, mCurItemUseID = 100000, mStateUseID = 1;

    public static uint SimpleGUID() => Current.mCurStartID++;            // rooms, zones, characters
    public static uint ItemSimpleGUID() => Current.mCurItemUseID++;
    public static uint StateSimpleGUID() => Current.mStateUseID++;
    /// <summary>The bag raises it above the ids of its saved items.</summary>
    public static uint sCurItemUseID { get => Current.mCurItemUseID; set => Current.mCurItemUseID = value; }
}
